import { ahead } from '../demo-service/clock';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { answered, field, holdBack, press, pressTooSoon, type } from './hands';

const save = '/business/circle/supplier/orders/save';
const supplier = { supplierId: 2000, supplierName: '溪澄饮品有限公司' };

test('a draft is promoted, corrected after refusals, completed with its coupon though the answer is lost, and then only read', async ({
  client,
  page,
}) => {
  await client.open('mysupplierorders', supplier);
  await page.getByText('待提交').click();
  await press(page, '编辑');
  await expect(page.getByText('[活动赠品] 溪澄天然饮用水')).toBeVisible();
  await press(page, '价格： 单位 /箱');
  await press(page, '瓶');
  await press(page, '删除第2行');
  await expect(page.getByText('应付金额：')).toBeVisible();
  await type(page, '使用资金', '5000');
  // The coupons for the new sum are still to come.
  await client.answerNext('/business/circle/coupon/claim/business/usable/coupons', { delay: 1000 });
  await type(page, '数量：', '4');
  await press(page, '完成');
  await expect(page.getByText('使用资金不能超出可用资金!').first()).toBeVisible();
  await type(page, '数量：', '3');

  await type(page, '使用资金', '100');
  await type(page, '备注', '周三前送到');
  await client.answerNext(save, { result: { code: 1, msg: '库存不足' } });
  await press(page, '完成');
  await expect(page.getByText('库存不足')).toBeVisible();
  await expect(page.getByRole('textbox', { name: '使用资金' })).toHaveValue('100');
  // It is completed, and nobody says so: the order shows it.
  await client.answerNext(save, { lose: true });
  await press(page, '完成');
  await expect(page.getByText('待业务员确认', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '完成' })).toHaveCount(0);
  const [, body] = (await client.sent(save)) as BodyOf<typeof save>[];
  expect(body).toMatchObject({ status: 1, fund: 100, couponIds: [11], note: '周三前送到' });
  expect(body).toMatchObject({ totalAmount: 946.56, fullCutAmount: 20, orientMoney: 3.84 });

  await press(page, '我的订单');
  await expect(page.getByText('待确认')).toHaveCount(2);
  await expect(page.getByText('待提交')).toHaveCount(0);
});

test('no order is saved before its promotions are known, and scanned goods add up apart from their gift', async ({
  client,
  page,
}) => {
  await client.answerNext('/promotion/supplier/list', { result: { code: 1, msg: '活动查询失败' } });
  await client.open('报货单的销售订单', { ...supplier, orderId: 1 });
  await press(page, '删除第5行');
  await type(page, '使用资金', '55');
  await pressTooSoon(page, '暂存');
  expect(await client.sent(save)).toEqual([]);
  await expect(page.getByText('[活动赠品]')).toBeVisible();
  await expect(field(page, '使用资金')).toHaveValue('55');

  // One box of 24 is on the order, and 6 bottles of the same goods come with it for nothing.
  await press(page, '扫码');
  const scanner = page.getByRole('dialog').first();
  await scanner.getByRole('textbox').fill('2100345000104');
  await press(page, '确定');
  await scanner.getByRole('textbox', { name: '数量：' }).fill('3');
  await press(page, '添加');
  await expect(page.getByText('已选数量：24/瓶')).toBeVisible();
  await press(page, '累加');
  await scanner.getByRole('button', { name: '返回' }).click();
  await press(page, '暂存');
  await expect(page.getByText('保存成功')).toBeVisible();
  const [body] = (await client.sent(save)) as BodyOf<typeof save>[];
  const water = body?.saleBusinessItemVoList.filter(({ goodsId }) => goodsId === 1);
  expect(water).toMatchObject([
    { gift: 1, number: 6, reservedNumber5: 0 },
    { number: 27, basicUnit: '瓶', reservedNumber5: 1.12 },
  ]);
});

test('an order whose coupons do not come goes without one only if its buyer says so', async ({
  client,
  page,
}) => {
  await page.clock.install({ time: Date.now() + ahead });
  const usable = '/business/circle/coupon/claim/business/usable/coupons';
  const letCome = await holdBack(page, usable, { code: 1, msg: '系统繁忙' });
  await client.open('报货单的销售订单', { ...supplier, orderId: 1 });
  await expect(page.getByText('[活动赠品]')).toBeVisible();
  await press(page, '完成');
  await page.clock.runFor(10_000);
  await expect(page.getByText('优惠券没有加载成功')).toBeVisible();
  await press(page, '取消');
  expect(await client.sent(save)).toEqual([]);
  const refused = answered(page, usable);
  letCome();
  await refused;
  // The next press asks for them once more.
  await page.unroute(`**/api${usable}`);
  await press(page, '完成');
  await expect.poll(() => client.sent(save)).toMatchObject([{ couponIds: [11] }]);
});

test('a draft is deleted, an order that the supplier has is not', async ({ client, page }) => {
  await client.open('mysupplierorders', supplier);
  const remove = async (state: string) => {
    await page.getByText(state).click();
    await press(page, '删除');
    await press(page, '确定');
  };
  await remove('待出库');
  await expect(page.getByRole('heading', { name: '警告' })).toBeVisible();
  await expect(page.getByText('订单已经提交，不能删除！')).toBeVisible();
  await press(page, '确定');
  await remove('待提交');
  await expect(page.getByText('待提交')).toHaveCount(0);
  await expect(page.getByText('待出库')).toBeVisible();
});
