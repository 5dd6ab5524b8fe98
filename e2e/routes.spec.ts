import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from './fixtures';

const source = join(__dirname, '../src');

/** The names in the areas' routes.ts: a screen is tried from the day it is registered. */
const routes = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((file) => /^\w+.routes\.ts$/.test(file) && !file.startsWith('core'))
  .flatMap((file) => [...readFileSync(join(source, file), 'utf8').matchAll(/\bname: '([^']+)'/g)])
  .map(([, name = '']) => name);

/** A control without a name is a line that ends after its role. */
const nameless = /^\s*- (button|link|textbox|checkbox|switch|tab|radio|combobox|spinbutton)(?: \[.*\])?:?$/gm;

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
}
