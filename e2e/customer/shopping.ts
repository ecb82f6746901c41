import type { Page } from '@playwright/test';

export const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
export const searchField = (page: Page) => page.getByRole('textbox', { name: 'Buscar accesorios…' });
