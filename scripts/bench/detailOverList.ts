import type { Browser, Page } from '@playwright/test';
import { Client } from '../../e2e/client';

const rounds = 7;
const grownRows = 250;

/** Milliseconds from the tap that opens a detail to its first content. */
async function openDetail(page: Page): Promise<number> {
  await page.getByText('成本价：').filter({ visible: true }).first().click();
  await page.getByRole('button', { name: '详情' }).waitFor();
  const time = await page.evaluate(async () => {
    const buttons = [...document.querySelectorAll<HTMLElement>('[role=button]')];
    const started = performance.now();
    buttons.find(({ textContent }) => textContent === '详情')?.click();
    while (!document.body.textContent.includes('最近采购价')) await new Promise(requestAnimationFrame);
    return performance.now() - started;
  });
  await page.getByRole('button', { name: '返回' }).filter({ visible: true }).click();
  return time;
}

async function quickest(page: Page): Promise<number> {
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) times.push(await openDetail(page));
  return Math.min(...times);
}

/** How many times as long a detail takes to open over a grown list as over a short one. */
export async function detailOverList(browser: Browser, url: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const client = new Client(page, url);
  await client.install();
  await client.signIn();
  await client.open('商品管理');
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // The first one also fetches its code.
  await openDetail(page);
  const short = await quickest(page);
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
  const grown = await quickest(page);
  await context.close();
  return grown / short;
}
