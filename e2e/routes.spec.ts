import type { Page, Request } from '@playwright/test';
import { emptied } from './emptied';
import { everyRoute } from './everyRoute';
import { watchFilter } from './filters';
import { expect, test } from './fixtures';

/** A control without a name is a line that ends after its role. */
const nameless = /^\s*- (button|link|textbox|checkbox|switch|tab|radio|combobox|spinbutton)(?: \[.*\])?:?$/gm;

/**
 * Call it before a screen opens. What it returns waits until all that was asked for has come and is drawn, and nothing
 * more is asked for.
 */
function watchCalls(page: Page): () => Promise<void> {
  const waiting = new Set<Request>();
  const asked = new Set<string>();
  page.on('request', (request) => {
    asked.add(request.url());
    waiting.add(request);
  });
  const end = (request: Request) => waiting.delete(request);
  page.on('requestfinished', end);
  page.on('requestfailed', end);
  const stillAsked = async () => {
    asked.clear();
    // Idle only once it has drawn what came, however slow the machine is.
    await page.evaluate(() => new Promise((idle) => setTimeout(requestIdleCallback, 100, idle)));
    return [...asked, ...Array.from(waiting, (request) => request.url())];
  };
  return () => expect.poll(stillAsked, { intervals: [0], timeout: 30_000 }).toEqual([]);
}

async function expectNames(page: Page): Promise<void> {
  await expect(page.locator('#root')).not.toBeEmpty();
  const seen = await page.locator('#root').ariaSnapshot();
  expect(seen.match(nameless) ?? [], seen).toEqual([]);
  const withoutRole = page.locator('[tabindex="0"]:not([role], input, textarea, a, button, iframe)');
  expect(await withoutRole.evaluateAll((all) => all.map((one) => one.outerHTML.slice(0, 300)))).toEqual([]);
}

for (const { name, params } of [{ name: '', params: undefined }, ...everyRoute]) {
  test(`${name || '首页'} opens empty and filled, and its controls have names, its filter filters`, async ({
    client,
    page,
  }) => {
    const tryFilter = watchFilter(page);
    for (const given of params ? [undefined, params] : [undefined]) {
      const settled = watchCalls(page);
      await client.open(name, undefined, given);
      await settled();
      await expectNames(page);
    }
    // Those read what lies on the device, which has nothing yet.
    if (!name.startsWith('离线')) await tryFilter();
  });
}

// Its pictures wait for the size of the screen. The other screens are tried without a browser (`phones/emptyAnswers.test.tsx`).
test('首页 bears a service that leaves everything empty', async ({ client, page }) => {
  await page.route(/\/api\/(?!.*\/login\/)/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: emptied(await response.text()) });
  });
  const settled = watchCalls(page);
  await client.open();
  await settled();
  await expect(page.getByText('请稍等')).toHaveCount(0);
});
