import type { Browser } from '@playwright/test';
import { Client } from '../../e2e/client';
import type { GoodsLine } from '../../src/documents/rules';

const gus = [
  { unitName: '瓶', value: 1, unitPrice: 1.5 },
  { unitName: '箱', value: 24, unitPrice: 36 },
];

function line(index: number): GoodsLine {
  return {
    key: `line${index}`,
    goodsId: index + 1,
    goodsName: `溪澄天然饮用水 ${index}`,
    barcode: `21${String(index).padStart(11, '0')}`,
    gus,
    unit: '瓶',
    saleUnit: '瓶',
    saleUnitPrice: 1.5,
    price: 1.5,
    maxUnit: '箱',
    maxUnitNumber: 1,
    saleUnitNumber: 2,
    number: 26,
    basicNumber: 26,
    numberStr: '1箱2瓶',
    gift: 0,
  };
}

const keys = 20;

/** Milliseconds of script that one key costs while a quantity is typed into an order of 200 lines. */
export async function orderKeystroke(browser: Browser, url: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const client = new Client(page, url);
  await client.install();
  await client.signIn();
  const draft = { B: {}, MerId: 1, P1: Array.from({ length: 200 }, (_, index) => line(index)) };
  await page.addInitScript((text) => localStorage.setItem('xsbusinessStorage', text), JSON.stringify(draft));
  await client.open('新增销售单');
  await page.getByRole('button', { name: '继续订单' }).click();
  await page.getByRole('textbox', { name: '数量:瓶' }).first().click();
  await page.waitForLoadState('networkidle');

  const session = await context.newCDPSession(page);
  await session.send('Performance.enable');
  const scriptSeconds = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? Number.NaN;
  };
  const before = await scriptSeconds();
  for (let key = 0; key < keys; key++) {
    await page.keyboard.press(key % 2 ? 'Backspace' : '7');
    await page.waitForTimeout(50);
  }
  const spent = (await scriptSeconds()) - before;
  await context.close();
  return (spent * 1000) / keys;
}
