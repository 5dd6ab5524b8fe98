import type { Page } from '@playwright/test';

// Screens and sheets lie on one another: the topmost is meant.

export const press = (page: Page, name: string): Promise<void> =>
  page.getByRole('button', { name, exact: true }).last().click();

export const type = (page: Page, name: string, text: string): Promise<void> =>
  page.getByRole('textbox', { name, exact: true }).last().fill(text);
