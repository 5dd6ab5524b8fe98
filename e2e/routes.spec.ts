import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Route } from '@playwright/test';
import { expect, test } from './fixtures';

const source = join(__dirname, '../src');

/** The names in the areas' routes.ts: a screen is tried from the day it is registered. */
const routes = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((file) => /^\w+.routes\.ts$/.test(file) && !file.startsWith('core'))
  .flatMap((file) => [...readFileSync(join(source, file), 'utf8').matchAll(/\bname: '([^']+)'/g)])
  .map(([, name = '']) => name);

/** A control without a name is a line that ends after its role. */
const nameless = /^\s*- (button|link|textbox|checkbox|switch|tab|radio|combobox|spinbutton)(?: \[.*\])?:?$/gm;

/** Keeps the rows of a list, and of each record its numbers only. */
function hollow(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(hollow);
  if (typeof value !== 'object' || value === null) return value;
  const kept = (field: unknown, name: string) =>
    typeof field === 'number' ? field : name === 'list' ? hollow(field) : null;
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, kept(field, name)]));
}

async function answerHollow(route: Route): Promise<void> {
  if (route.request().url().includes('/login/')) return route.fallback();
  const response = await route.fetch();
  const result = await response.json();
  await route.fulfill({ response, json: { ...result, item: hollow(result.item) } });
}

for (const route of new Set(['', ...routes])) {
  test(`${route || '首页'} opens, and its controls have names`, async ({ client, page }) => {
    await client.open(route);
    await expect(page.locator('#root')).not.toBeEmpty();
    await page.waitForLoadState('networkidle');
    const seen = await page.locator('#root').ariaSnapshot();
    expect(seen.match(nameless) ?? [], seen).toEqual([]);
    const withoutRole = page.locator('[tabindex="0"]:not([role], input, textarea, a, button, iframe)');
    expect(await withoutRole.evaluateAll((all) => all.map((one) => one.outerHTML.slice(0, 300)))).toEqual([]);
  });

  test(`${route || '首页'} bears a service that leaves everything empty`, async ({ client, page }) => {
    await page.route('**/api/**', answerHollow);
    await client.open(route, { id: 1 });
    await page.waitForLoadState('networkidle');
    await expect(page.getByText('请稍等')).toHaveCount(0);
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    expect(client.faults).toEqual([]);
  });
}
