import type { Page } from '@playwright/test';
import type { Client } from './client';
import { expect, test } from './fixtures';
import {
  answered,
  auditByReceipt,
  choose,
  chooseSupplier,
  peanuts,
  pickGoods,
  press,
  pressTooSoon,
  supplier,
  type,
} from './hands';

test.use({ user: '13800000002' });

interface Receipt {
  fund: number;
  totalAmount: number;
  businessItemList?: { basicNumber: number; price: number }[];
}

/** Boxes of 30 and single bags. */
const pickPeanuts = (page: Page, button: string, large: string, small: string): Promise<void> =>
  pickGoods(page, button, [{ name: peanuts, large, small }]);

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

test('what is ordered, comes in and goes back shows in the stock and in the debt', async ({
  client,
  page,
}) => {
  const [stock, debt] = await stockAndDebt(client, page);

  await client.open('新增采购单');
  await press(page, '下一步');
  await press(page, '保存');
  await expect(page.getByText('请先选择采购员!')).toBeVisible();
  await press(page, '上一步');
  await chooseSupplier(page);
  expect(await client.sent('/common/supplier/get/one')).not.toContainEqual({ id: 0 });
  await pickPeanuts(page, '采', '2', '5');
  await type(page, '价格:', '2.5');
  await pickPeanuts(page, '赠', '', '1');
  await press(page, '下一步');
  await press(page, '保存');

  await page
    .getByRole('button', { name: new RegExp(supplier) })
    .first()
    .click();
  await auditByReceipt(page);
  await expect(page.getByText('已审核').first()).toBeVisible();
  expect(await stockAndDebt(client, page)).toEqual([stock + 66, debt + 162.5]);

  await client.open('修改采购退货单');
  await chooseSupplier(page);
  await pickPeanuts(page, '添加商品', '', '2');
  await type(page, '价格:', '2.5');
  await press(page, '审核');
  await expect.poll(() => client.sent('/purchase/return/goods/check')).toHaveLength(1);
  expect(await stockAndDebt(client, page)).toEqual([stock + 64, debt + 157.5]);
});

test('a stored document that did not load is never saved over', async ({ client, page }) => {
  await client.answerNext('/purchase/detail', { result: { code: 1, msg: '单据被占用' }, times: 2 });
  await client.open('修改采购订单', { id: 1 });
  await expect(page.getByText('单据被占用')).toBeVisible();
  await press(page, '下一步');
  await pressTooSoon(page, '保存');
  expect(await client.sent('/purchase/save')).toEqual([]);
});

test('a return waits for its new supplier instead of being saved for the former one', async ({
  client,
  page,
}) => {
  await page.route('**/api/purchase/return/goods/detail', async (route) => {
    const json = await (await route.fetch()).json();
    await route.fulfill({ json: { ...json, item: { ...json.item, warehouseId: null } } });
  });
  await client.open('采购退货单列表');
  const rows = page.getByRole('button', { name: /^供货商：/ });
  await rows.filter({ hasText: '待审核' }).first().click();
  await press(page, '修改(未审核)');
  await expect(page.getByRole('textbox', { name: '价格:' })).toBeVisible();
  await page
    .getByRole('button', { name: /^供货商：/ })
    .last()
    .click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /供货商/ })
    .click();
  await client.answerNext('/common/supplier/get/one', { delay: 4000 });
  await page.getByRole('dialog').last().getByRole('button').filter({ hasText: supplier }).click();
  await press(page, '确认');
  // Typed before the service has told who receives the goods.
  await type(page, '收货人：', '小李');
  await press(page, '确定');
  await pressTooSoon(page, '保存');
  await expect(page.getByText(supplier)).toBeVisible();
  await press(page, '保存');
  await press(page, '确定');
  await expect
    .poll(() => client.sent('/purchase/return/goods/save'))
    .toMatchObject([
      {
        merchantId: 4,
        merchantName: supplier,
        merchantWorker: '小李',
        merchantPhone: expect.stringMatching(/^1/),
      },
    ]);
  // Nobody has said from where the goods go back.
  expect((await client.sent('/purchase/return/goods/save'))[0]).not.toHaveProperty('warehouseId');
});

test('goods that go back are scanned among those that were bought', async ({ client, page }) => {
  await client.open('修改采购退货单');
  await chooseSupplier(page);
  await press(page, '扫码');
  const scanner = page.getByRole('dialog').first();
  await scanner.getByRole('textbox').fill('2100345000401');
  await page.keyboard.press('Enter');
  await scanner.getByRole('textbox', { name: /^数量/ }).last().fill('2');
  await press(page, '添加');
  await press(page, '返回');
  await expect(page.getByText(`品名：${peanuts}`)).toBeVisible();
  expect(await client.sent('/common/company/goods/list1t')).toHaveLength(1);
});

test('quantities stay as they are typed, and the price follows its unit', async ({ client, page }) => {
  await client.open('批量采购');
  await pickPeanuts(page, '添加产品', '1', '');
  const bags = page.getByRole('textbox', { name: '数量：袋' });
  await expect(bags).toHaveValue('');
  await bags.click();
  await bags.pressSequentially('300');
  await expect(bags).toHaveValue('300');
  await bags.blur();
  await expect(bags).toHaveValue('');
  await expect(page.getByRole('textbox', { name: '数量：', exact: true })).toHaveValue('11');
  await press(page, '保存');
  await expect
    .poll(() => client.sent('/batch/purchase/save'))
    .toMatchObject([[{ basicNumber: 330, numberStr: '11箱', merchantName: supplier }]]);
});

for (const [way, chosen] of [['as its supplier usually is'], ['as its user chose', '销结']]) {
  test(`a receipt that goes on after the client was closed is paid ${way}`, async ({ client, page }) => {
    await client.open('修改采购入库单');
    await client.answerNext('/common/supplier/get/one', { delay: 20_000 });
    await chooseSupplier(page);
    const header = page.getByRole('button', { name: /^供货商/ });
    if (chosen) {
      await header.click();
      await choose(page, '结算方式', chosen);
      await press(page, '确定');
    }
    await pickPeanuts(page, '采', '2', '');
    await page.waitForTimeout(500);
    await page.reload();
    const terms = answered(page, '/common/supplier/get/one');
    await press(page, '继续');
    await terms;
    await header.click();
    await expect(page.getByRole('button', { name: /^结算方式/ })).toContainText(chosen ?? '账期');
  });
}

test('who sees no prices counts and scans what has come, whatever was agreed and paid for it', async ({
  client,
  page,
}) => {
  await page.route('**/api/common/company/conf/one', async (route) => {
    const json = await (await route.fetch()).json();
    await route.fulfill({ json: { ...json, item: { ...json.item, stockViewPrice: 0 } } });
  });
  let barcode = '';
  await page.route('**/api/inventory/inbound/purchase/detail', async (route) => {
    const json = await (await route.fetch()).json();
    const [line, ...items] = json.item.items;
    barcode = line.barcode;
    const item = { ...json.item, fund: 50, totalAmount: 50, items: [{ ...line, price: 1.23 }, ...items] };
    await route.fulfill({ json: { ...json, item } });
  });
  await client.open('应用');
  await page.waitForLoadState('networkidle');
  await client.open('采购入库单列表');
  await page
    .getByRole('button', { name: /供货商/ })
    .filter({ hasText: '待' })
    .first()
    .click();
  await page.getByRole('button', { name: /^修改/ }).click();
  const bags = page.getByRole('textbox').nth(1);
  await expect(bags).toHaveValue('24');
  await expect(page.getByText(/价格|小计|金额/).filter({ visible: true })).toHaveCount(0);
  await bags.fill('20');
  await press(page, '扫码');
  const scanner = page.getByRole('dialog').first();
  await scanner.getByRole('textbox').fill(barcode);
  await page.keyboard.press('Enter');
  await scanner.getByRole('textbox', { name: /^数量/ }).last().fill('3');
  await press(page, '添加');
  await press(page, '累加');
  await press(page, '返回');
  await press(page, '下一步');
  await expect(page.getByText(/金额/).filter({ visible: true })).toHaveCount(0);
  await press(page, '保存');
  await expect.poll(() => client.sent('/inventory/inbound/purchase/save')).toHaveLength(1);
  const [sent] = (await client.sent('/inventory/inbound/purchase/save')) as Receipt[];
  expect(sent).toMatchObject({ fund: 50, totalAmount: 50 });
  expect(sent?.businessItemList?.[0]).toMatchObject({ basicNumber: 23, price: 1.23 });
});

test('an audit whose answer was lost is not sent again without asking', async ({ client, page }) => {
  await client.open('采购订单列表');
  await page
    .getByRole('button', { name: /供货商/ })
    .filter({ hasText: '待审核' })
    .first()
    .click();
  const path = '/inventory/inbound/purchase/approve';
  await client.answerNext(path, { lose: true });
  await auditByReceipt(page);
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  await press(page, '审核');
  await expect(page.getByText('上次提交后没有收到答复')).toBeVisible();
  await press(page, '取消');
  expect(await client.sent(path)).toHaveLength(1);
});
