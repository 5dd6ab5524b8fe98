import type { Page } from '@playwright/test';
import type { Client } from './client';
import { expect, test } from './fixtures';
import { press, type } from './hands';

test.use({ user: '13800000002' });

const supplier = '豆野食品有限公司';
const peanuts = '豆野香脆花生';

async function chooseSupplier(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^供货商：/ }).click();
  await page.getByRole('dialog').getByRole('button').filter({ hasText: supplier }).click();
  await press(page, '确认');
  await press(page, '确定');
}

/** Boxes of 30 and single bags. */
async function pickPeanuts(page: Page, button: string, boxes: string, bags: string): Promise<void> {
  await press(page, button);
  await page.getByRole('dialog').getByText(peanuts).first().click();
  await press(page, '确定');
  const asked = page.getByRole('dialog').last();
  await asked.getByRole('textbox', { name: /^数量/ }).first().fill(boxes);
  await asked.getByRole('textbox', { name: /^数量/ }).last().fill(bags);
  await asked.getByRole('button', { name: '确定' }).click();
  await press(page, '确定');
}

/** What a buyer sees when he begins an order: the stock of the goods and what is owed to the supplier. */
async function stockAndDebt(client: Client, page: Page): Promise<[number, number]> {
  await client.open('新增采购单');
  await chooseSupplier(page);
  const bar = page.getByRole('button', { name: /欠款总额/ });
  const debt = Number((await bar.getAttribute('aria-label'))?.match(/[\d.]+$/)?.[0]);
  await press(page, '采');
  const row = page.getByRole('checkbox', { name: new RegExp(peanuts) }).first();
  const stock = Number((await row.innerText()).match(/(\d+)袋$/)?.[1]);
  return [stock, debt];
}

test('what comes in and what goes back shows in the stock and in the debt', async ({ client, page }) => {
  const [stock, debt] = await stockAndDebt(client, page);

  await client.open('修改采购入库单');
  await chooseSupplier(page);
  await pickPeanuts(page, '采', '2', '5');
  await type(page, '价格:', '2.5');
  await press(page, '下一步');
  await expect(page.getByText('162.5')).toHaveCount(4);
  await press(page, '审核');
  await expect.poll(() => client.sent('/inventory/inbound/purchase/approve')).toHaveLength(1);
  expect(await stockAndDebt(client, page)).toEqual([stock + 65, debt + 162.5]);

  await client.open('修改采购退货单');
  await chooseSupplier(page);
  await pickPeanuts(page, '添加商品', '', '2');
  await type(page, '价格:', '2.5');
  await press(page, '审核');
  await expect.poll(() => client.sent('/purchase/return/goods/check')).toHaveLength(1);
  expect(await stockAndDebt(client, page)).toEqual([stock + 63, debt + 157.5]);
});
