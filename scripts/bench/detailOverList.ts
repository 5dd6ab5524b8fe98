import type { Browser, Page } from '@playwright/test';
import { Client } from '../../e2e/client';
import { median } from './median';
import { pageWork } from './pageWork';

const rounds = 7;
const grownRows = 250;

/** Milliseconds of processor from the tap that opens a detail to its first content. */
async function openDetail(page: Page): Promise<number> {
  await page.getByText('成本价：').filter({ visible: true }).first().click();
  const open = page.getByRole('button', { name: '详情' });
  await open.waitFor();
  // What the sheet of actions takes until it rests is not meant.
  await page.waitForTimeout(400);
  const session = await page.context().newCDPSession(page);
  const work = await pageWork(session, async () => {
    await open.click();
    await page.getByText('最近采购价').first().waitFor();
  });
  await session.detach();
  await page.getByRole('button', { name: '返回' }).filter({ visible: true }).click();
  return work;
}

async function usualWork(page: Page): Promise<number> {
  const works: number[] = [];
  for (let round = 0; round < rounds; round++) works.push(await openDetail(page));
  return median(works);
}

/** How many times the work of a detail over a short list one over a grown list costs. */
export async function detailOverList(browser: Browser, url: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const client = new Client(page, url);
  await client.install();
  await client.signIn();
  await client.open('商品管理');
  // The first one also fetches its code.
  await openDetail(page);
  const short = await usualWork(page);
  await page.mouse.move(200, 500);
  let asked = 0;
  while (asked < grownRows) {
    // Each scroll grows the list once, when it comes near the end.
    for (const way of [-1000, 50_000]) {
      await page.mouse.wheel(0, way);
      await page.waitForTimeout(300);
    }
    const bodies = (await client.sent('/company/goods/list')) as { pageSize: number }[];
    asked = bodies.at(-1)?.pageSize ?? 0;
  }
  await page.waitForLoadState('networkidle');
  const grown = await usualWork(page);
  await context.close();
  return grown / short;
}
