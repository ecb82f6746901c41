import type { Page } from '@playwright/test';

import { expect } from './app';

/** Ignores the same text on pages behind the open one. */
export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true });

export const composer = (page: Page) => page.getByRole('textbox', { name: 'Escribe un mensaje' });

/** A message in the conversation, and not the same text in the composer. */
export const lineOf = (page: Page, text: string | RegExp) => shown(page, text).and(page.locator('div'));

/** Sends a message, and waits until the backend has it. */
export async function say(page: Page, text: string) {
  await composer(page).fill(text);
  await composer(page).press('Enter');
  await expect(lineOf(page, text)).toBeInViewport();
  await expect(page.locator('[aria-busy="true"]', { hasText: text })).toHaveCount(0);
  await expect(composer(page)).toHaveValue('');
}
