import type { Page, Route } from '@playwright/test';
import { everyRoute } from './everyRoute';
import { watchFilter } from './filters';
import { expect, test } from './fixtures';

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

async function expectNames(page: Page): Promise<void> {
  await expect(page.locator('#root')).not.toBeEmpty();
  await page.waitForLoadState('networkidle');
  const seen = await page.locator('#root').ariaSnapshot();
  expect(seen.match(nameless) ?? [], seen).toEqual([]);
  const withoutRole = page.locator('[tabindex="0"]:not([role], input, textarea, a, button, iframe)');
  expect(await withoutRole.evaluateAll((all) => all.map((one) => one.outerHTML.slice(0, 300)))).toEqual([]);
}

for (const { name, params } of [{ name: '', params: {} }, ...everyRoute]) {
  test(`${name || '首页'} opens empty and filled, and its controls have names, its filter filters`, async ({
    client,
    page,
  }) => {
    const tryFilter = watchFilter(page);
    await client.open(name);
    await expectNames(page);
    await client.open(name, undefined, params);
    await expectNames(page);
    // Those read what lies on the device, which has nothing yet.
    if (!name.startsWith('离线')) await tryFilter();
  });

  test(`${name || '首页'} bears a service that leaves everything empty`, async ({ client, page }) => {
    await page.route('**/api/**', answerHollow);
    await client.open(name, undefined, params);
    await page.waitForLoadState('networkidle');
    await expect(page.getByText('请稍等')).toHaveCount(0);
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    expect(client.faults).toEqual([]);
  });
}
