import type { Page } from '@playwright/test';

import type { Db } from '../../backend/db';
import { fixedId } from '../../backend/fixedId';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
export const tab = (page: Page, name: string) => page.getByRole('tab', { name });
export const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
export const searchField = (page: Page) => page.getByRole('textbox', { name: 'Buscar accesorios…' });

/** On the page in front: those behind it keep their texts. */
export const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

export const productOf = (db: Db, slug: string) => db.products.get(fixedId(slug))!;
