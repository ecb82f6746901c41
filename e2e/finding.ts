import type { Locator, Page } from '@playwright/test';

type Within = Page | Locator;
type Name = string | RegExp;

export const button = (within: Within, name: Name) =>
  within.getByRole('button', { name, exact: true }).filter({ visible: true });
export const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });
export const inDialog = (page: Page, name: Name) => button(page.getByRole('dialog'), name);
export const field = (within: Within, name: string) => within.getByRole('textbox', { name, exact: true });
export const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** Finds a visible text. Pages in the background keep theirs, hidden. */
export const shown = (within: Within, text: Name) => within.getByText(text).filter({ visible: true });

/** The element that contains a label and the amount or fact beside it. */
export const figure = (within: Within, label: string) =>
  within.getByText(label, { exact: true }).filter({ visible: true }).first().locator('..');

/** Formats an amount as the app does. */
export const dollars = (cents: number) => `$${(cents / 100).toLocaleString('es-EC', { minimumFractionDigits: 2 })}`;
