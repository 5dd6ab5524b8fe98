import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import {
  bags,
  changeCustomer,
  chooseCustomer,
  holdBack,
  peanuts,
  pickGoods,
  press,
  pressTooSoon,
  type,
} from './hands';

// What a customer's promotions and balances do to an order when they come late, are refused or are gone.

test.use({ user: '13800000002' });

const refused = { result: { code: 1, msg: '服务繁忙' } };

test('a stored order keeps what its promotion took off, and is changed only with the answer that tells of it', async ({
  client,
  page,
}) => {
  const water = { goodsId: 4, goodsName: '溪水', unit: '瓶', gus: [{ unitName: '瓶', value: 1 }] };
  const sold = {
    ...water,
    basicUnit: '瓶',
    basicNumber: 32,
    number: 32,
    reservedNumber5: 10,
    price: 10,
    gift: 0,
  };
  const item = {
    id: 30,
    merchantId: 8,
    merchantName: '阿娟便利店',
    companyWorkerId: 2,
    warehouseId: 1,
    settlement: 2,
    totalAmount: 320,
    totalNumber: 32,
    fullCutAmount: 15,
    saleBusinessItemVoList: [{ ...sold, promotionId: 999, promotionType: 1 }],
  };
  await client.answerNext('/business/sale/detail', { result: { code: 0, item } });
  await client.answerNext('/customer/promotion/list', refused);
  await client.open('修改销售订单', { id: 30 });
  await expect(page.getByText('服务繁忙')).toBeVisible();
  const count = page.getByRole('textbox', { name: /^数量/ });
  await count.fill('31');
  await press(page, '下一步');
  await pressTooSoon(page, '保存');
  await page.waitForLoadState('networkidle');
  await press(page, '上一步');
  await count.fill('32');
  await press(page, '下一步');
  await expect(page.getByText('305', { exact: true }).first()).toBeVisible();
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '修改销售订单' })).toBeHidden();
  const [order] = (await client.sent('/business/sale/save')) as BodyOf<'/business/sale/save'>[];
  expect(order).toMatchObject({ totalAmount: 320, fullCutAmount: 15 });
});

test('each prepaying customer pays from his own balances, and with no cash typed before', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [{ name: '豆野香脆花生', small: '12' }]);
  await press(page, '下一步');
  await type(page, '收款额', '20');
  const fund = page.getByRole('textbox', { name: '使用资金' });
  await changeCustomer(page, '千禧便利店（河堤路店）');
  await expect(fund).toHaveValue('52.8');
  await client.answerNext('/common/customer/get/one', { delay: 1500 });
  await changeCustomer(page, '福万家便利店（经三路店）');
  await expect(fund).toHaveValue('');
  await pressTooSoon(page, '完成');
  await expect(fund).toHaveValue('52.8');
  await press(page, '完成');
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  expect(await client.sent('/app/sale/save')).toMatchObject([
    { merchantId: 22, settlement: 1, fund: 52.8, paidMoney: 0, businessAccountList: [] },
  ]);
});

test('goods that are being chosen follow the terms of a new customer, and keep what was typed', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags]);
  const pricesCome = await holdBack(page, '/business/sale/customer/info');
  await changeCustomer(page, '福万家烟酒店（河堤路店）');
  await press(page, '销');
  const top = page.getByRole('dialog').last();
  await top.getByText(peanuts).first().click();
  const count = top.getByRole('textbox', { name: /^数量/ }).last();
  await count.fill('7');
  pricesCome();
  await expect(top.getByRole('textbox', { name: '价格：' })).toHaveValue('4');
  await expect(count).toHaveValue('7');
  await press(page, '确定');
  await press(page, '确定');
  await expect(page.getByText('小计(元): 28')).toBeVisible();

  // Who pays in advance returns nothing: what was being chosen for it is not sold either.
  const termsCome = await holdBack(page, '/common/customer/get/one');
  await changeCustomer(page, '千禧便利店（河堤路店）');
  await press(page, '退');
  await top.getByText('麦原小麦粉').first().click();
  termsCome();
  await expect(top).toHaveCount(0);
  await expect(page.getByText('小计(元): 30.8')).toBeVisible();
});

test('an order that goes on after the client was closed still learns that its customer prepays', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await client.answerNext('/common/customer/get/one', refused);
  await chooseCustomer(page, '千禧便利店（河堤路店）');
  await pickGoods(page, '销', [{ name: '豆野香脆花生', small: '12' }]);
  await page.waitForTimeout(500);
  await page.reload();
  await press(page, '继续订单');
  await press(page, '下一步');
  await expect(page.getByRole('textbox', { name: '使用资金' })).toHaveValue('52.8');
});

test('what a promotion gives gets the date and batch that the stock asks for', async ({ client, page }) => {
  const gus = [{ unitName: '杯', value: 1 }];
  const yoghurt = { goodsId: 9, goodsName: '酸奶', number: 6, unit: '杯', gus, tus: gus };
  const gift = { ...yoghurt, rangeId: 1, produceEnable: 1, batchEnable: 1 };
  const ranges = [{ id: 1, minValue: 1, maxValue: 9999 }];
  const item = [{ id: 2, name: '满赠', type: 2, ranges, giftList: [gift] }];
  await client.answerNext('/customer/promotion/list', { result: { code: 0, item } });
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [{ name: '禾牧里纯牛奶', large: '6' }]);
  await press(page, '赠');
  await page.keyboard.press('Escape');
  await type(page, '生产日期：', '20260105');
  await type(page, '批次：', 'P7');
  await expect(page.getByRole('textbox', { name: /^数量/ })).toHaveCount(0);
  await press(page, '销');
  await page.keyboard.press('Escape');
  await page.getByRole('textbox', { name: '数量:', exact: true }).fill('7');
  await press(page, '下一步');
  await press(page, '完成');
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  const [order] = (await client.sent('/app/sale/save')) as BodyOf<'/app/sale/save'>[];
  expect(order?.itemVoList).toMatchObject([
    { basicNumber: 84 },
    { goodsName: '酸奶', basicNumber: 6, produceDate: '2026-01-05', batch: 'P7' },
  ]);
});
