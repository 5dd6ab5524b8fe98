import type { Browser, Page } from '@playwright/test';
import { Client } from '../../e2e/client';
import { median } from './median';
import { pageWork } from './pageWork';

/** Until what a screen asks for has come and is drawn. */
const settled = 1200;
/** Until the code of the next screens has been fetched ahead. */
const preloaded = 5000;
const lines = 200;
/** Of the sample orders. */
const undelivered = /XS\d{6}0038/;

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** Opens a screen and leaves it again, twice. */
async function openTwice(page: Page, open: () => Promise<void>): Promise<[first: number, second: number]> {
  const session = await page.context().newCDPSession(page);
  const once = () =>
    pageWork(session, async () => {
      await open();
      await page.waitForTimeout(settled);
    });
  const first = await once();
  await button(page, '返回').click();
  await page.waitForTimeout(settled);
  return [first, await once()];
}

async function deliveryEntry(browser: Browser, url: string): Promise<[number, number]> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const client = new Client(page, url);
  await client.install();
  await client.signIn();
  await page.route('**/inventory/outbound/sale/detail', async (route) => {
    const response = await route.fetch();
    const { item, ...answer } = (await response.json()) as { item: { items: object[] } };
    const items = Array.from({ length: lines }, (_, index) => ({
      ...item.items[index % item.items.length],
      id: index + 1,
      goodsId: index + 1,
    }));
    await route.fulfill({ response, json: { ...answer, item: { ...item, items } } });
  });
  await client.open('销售订单记录');
  const order = page.getByText(undelivered);
  await order.waitFor();
  await page.waitForTimeout(preloaded);
  const times = await openTwice(page, async () => {
    await order.click();
    await button(page, '审核').click();
    await page.getByRole('textbox', { name: '数量:' }).first().waitFor();
  });
  await page.close();
  return times;
}

/** Milliseconds of processor that a plain screen with 1,000 fields takes to open: what a machine needs for much to draw. */
export async function plainFields(browser: Browser, url: string): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(`${url}/fields`);
  await button(page, '打开').waitFor();
  await page.waitForTimeout(settled);
  const [, second] = await openTwice(page, () => button(page, '打开').click());
  await page.close();
  return second;
}

/** How many times the work of a plain screen with 1,000 fields the delivery entry costs, opened first and again. */
export async function entryOpening(
  browser: Browser,
  client: string,
  empty: string,
): Promise<[first: number, second: number]> {
  const entries: [number, number][] = [];
  const plain: number[] = [];
  for (let round = 0; round < 5; round++) {
    entries.push(await deliveryEntry(browser, client));
    plain.push(await plainFields(browser, empty));
  }
  const unit = median(plain);
  return [median(entries.map(([first]) => first)) / unit, median(entries.map(([, second]) => second)) / unit];
}
