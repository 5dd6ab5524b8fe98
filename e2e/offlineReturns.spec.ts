import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { choose, chooseSupplier, pickGoods, press, shop, supplier, synchronise, type } from './hands';

test.use({ user: '13800000002' });
test.setTimeout(180_000);

/** Boxes of 12 at 3.44 each. */
const milk = '禾牧里纯牛奶';

/** Of the first refund row. */
async function refund(page: Page, account: string, label: string, money: string): Promise<void> {
  await page.getByRole('button', { name: account }).click();
  await page.getByText('现金', { exact: true }).last().click();
  await type(page, label, money);
}

/** The document was saved and stands in its list. */
async function stored(page: Page, list: string): Promise<void> {
  await expect(page.getByRole('heading', { name: list })).toBeVisible();
  await expect(page.getByText('未上传').last()).toBeVisible();
}

test('purchases and returns written without a network arrive once, as they were on screen', async ({
  client,
  page,
}) => {
  await synchronise(client);
  await client.connect(false);
  await client.open('离线应用');

  await press(page, '新增采购单');
  await chooseSupplier(page);
  await pickGoods(page, '采', [{ name: milk, large: '2', small: '5' }]);
  await pickGoods(page, '退', [{ name: milk, small: '3' }]);
  await pickGoods(page, '赠', [{ name: milk, small: '1' }]);
  await press(page, '下一步');
  await type(page, '使用费用：', '20');
  await type(page, '付款额', '30');
  await page.waitForTimeout(500);

  // The client is killed and started again.
  await page.reload();
  await press(page, '继续订单');
  await press(page, '下一步');
  await expect(page.getByRole('textbox', { name: '使用费用：' })).toHaveValue('20');
  await type(page, '优惠金额：', '9.44');
  await expect(page.getByRole('button', { name: `供货商：${supplier} 欠款总额5299.5` })).toBeVisible();
  // The button rests while a thumb may still lie there.
  await page.waitForTimeout(500);
  await press(page, '保存');
  await stored(page, '离线采购单据');

  await press(page, '返回');
  await press(page, '新增销售退货');
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: shop }).click();
  await press(page, '确认');
  await choose(page, '退货方式', '剪标退货');
  await press(page, '确定');
  await pickGoods(page, '添加商品', [{ name: milk, large: '1' }]);
  await type(page, '资金上账：', '10');
  await type(page, '费用上账：', '5');
  await refund(page, '退款账户', '退款金额', '6.5');
  await press(page, '保存');
  await stored(page, '离线销售退货单');
  // Its customer is chosen once more; how the goods come back can't be changed any more.
  await page.getByText(shop).last().click();
  await press(page, '修改');
  await expect(page.getByRole('heading', { name: '修改销售退货单（离线）' })).toBeVisible();
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: /^选择客户/ }).click();
  await page.getByRole('dialog').last().getByRole('button', { name: shop }).click();
  await press(page, '确认');
  await press(page, '确定');
  await press(page, '保存');
  await stored(page, '离线销售退货单');

  await press(page, '返回');
  await press(page, '新增采购退货');
  await chooseSupplier(page);
  await pickGoods(page, '添加商品', [{ name: milk, large: '1' }]);
  await type(page, '资金上账：', '11.28');
  await refund(page, '选择账户', '收款额', '30');
  await press(page, '保存');
  await stored(page, '离线采购退货单');

  await client.connect(true);
  await client.answerNext('/purchase/return/goods/save', { result: { code: 1, msg: '仓库正在盘点' } });
  await press(page, '全部上传');
  await press(page, '确认');
  await expect(page.getByText('仓库正在盘点')).toBeVisible();
  await page.getByText(supplier).last().click();
  await press(page, '上传');
  await expect(page.getByText('暂无数据').last()).toBeVisible();

  const [order, ...orders] = (await client.sent('/app/purchase/save')) as BodyOf<'/app/purchase/save'>[];
  const [sold, ...more] = (await client.sent(
    '/business/sale/back/save',
  )) as BodyOf<'/business/sale/back/save'>[];
  const bought = await client.sent('/purchase/return/goods/save');
  expect([orders.length, more.length, bought.length]).toEqual([0, 0, 2]);
  expect(order).toMatchObject({ totalAmount: 89.44, subCost: 9.44, fees: 20, paidMoney: 30 });
  expect(order?.itemVoList).toMatchObject([
    { basicNumber: 29, numberStr: '2箱5盒', price: 3.44 },
    { basicNumber: 3, gift: 2 },
    { basicNumber: 1, gift: 1 },
  ]);
  expect(sold).toMatchObject({ fund: 10, fees: 5, paidMoney: 6.5, merchantName: shop, saleStyle: 3 });
  expect(bought[1]).toEqual(bought[0]);
  expect(bought[0]).toMatchObject({ fund: 11.28, paidMoney: 30, totalAmount: 41.28, merchantName: supplier });
});
