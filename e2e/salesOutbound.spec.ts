import type { Locator, Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { holdBack, pickGoods, press, pressTooSoon, pressTwice, shop, type } from './hands';

type Sent = BodyOf<'/inventory/outbound/sale/save'>;

/** Among the sample orders: not delivered yet, of a customer with a fund. */
const order = { code: /XS\d{6}0038/, customer: '三合便利店（桐柏路店）' };

async function chooseCustomer(page: Page, name = shop): Promise<void> {
  await page.getByRole('button', { name: /^客户名称/ }).click();
  const picker = page.getByRole('dialog');
  await picker.getByPlaceholder('客户名称').fill(name);
  await picker.getByRole('button', { name: '搜索' }).click();
  await picker.getByRole('button', { name }).click();
  await press(page, '确认');
  await expect(page.getByRole('button', { name: /^选择客户/ })).toBeVisible();
  await press(page, '确定');
}

const customerBar = (page: Page) => page.getByRole('button', { name: /^客户名称/ });

const numberIn = async (place: Locator) => Number(/[\d.]+$/.exec((await place.textContent()) ?? '')?.[0]);
const fundOf = (page: Page) => numberIn(customerBar(page));

test('an order is delivered with less than was ordered: stock, customer and order follow', async ({
  client,
  page,
}) => {
  await client.open('销售订单记录');
  await page.getByText(order.code).click();
  await press(page, '审核');
  await expect(page.getByRole('heading', { name: '修改销售出库单' })).toBeVisible();
  await expect(customerBar(page)).toHaveAccessibleName(/资金/);
  const before = { fund: await fundOf(page), stock: await numberIn(page.getByText(/^库存：/).nth(1)) };
  // Two boxes of oil instead of three.
  await page.getByRole('textbox', { name: '数量:', exact: true }).nth(1).fill('2');
  await expect(page.getByText('2306.7', { exact: true })).toBeVisible();
  await press(page, '下一步');
  await type(page, '使用资金', '1000.5');
  await press(page, '审核');
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  await expect(page.getByRole('button').filter({ hasText: order.code })).toContainText('已审核');
  const [sent] = (await client.sent('/inventory/outbound/sale/approve')) as Sent[];
  expect(sent).toMatchObject({ status: 4, totalAmount: 2306.7, totalNumber: 46 });
  expect(Number(sent?.fund)).toBe(1000.5);

  await client.open('修改销售出库单');
  await chooseCustomer(page, order.customer);
  await expect(customerBar(page)).toHaveAccessibleName(/资金/);
  expect(await fundOf(page)).toBeCloseTo(before.fund - 2306.7, 2);
  await press(page, '销');
  const goods = page.getByRole('dialog');
  await goods.getByRole('textbox').first().fill('陶巷大豆油');
  await goods.getByRole('button', { name: '搜索' }).click();
  await expect(goods.getByText(`库存：${before.stock - 8}桶`)).toBeVisible();
});

test('a new document with gifts, a discount and two accounts outlives a reload and a refusal', async ({
  client,
  page,
}) => {
  await client.open('修改销售出库单');
  await press(page, '销');
  await expect(page.getByText('请先添加客户！')).toBeVisible();
  await chooseCustomer(page);
  await press(page, '赠');
  await expect(page.getByText('没有销售商品不能添加赠品！')).toBeVisible();
  await pickGoods(page, '销', [
    { name: '禾牧里纯牛奶', large: '1', small: '5' },
    { name: '豆野香脆花生', small: '12' },
  ]);
  await pickGoods(page, '赠', [{ name: '豆野香脆花生', small: '2' }]);
  await expect(page.getByText('[手动赠品]')).toBeVisible();
  await page.waitForTimeout(500);
  await page.reload();
  await press(page, '继续');
  await expect(customerBar(page)).toHaveAccessibleName(/欠款总额|资金/);
  await page.waitForLoadState('networkidle');

  await press(page, '下一步');
  await type(page, '优惠金额', '0.3');
  await page.getByRole('button', { name: '添加账户' }).click();
  for (const [place, account] of ['现金', '微信收款'].entries()) {
    await page
      .getByRole('button', { name: /^选择账户/ })
      .nth(place)
      .click();
    await page.getByRole('radio', { name: account }).click();
    await page.getByRole('textbox', { name: '收款额' }).nth(place).fill('30.1');
  }
  await client.answerNext('/inventory/outbound/sale/save', {
    result: { code: 11, msg: '库存不足' },
    delay: 500,
  });
  await press(page, '保存');
  await expect(page.getByText('库存不足')).toBeVisible();
  await expect(page.getByRole('textbox', { name: '收款额' }).first()).toHaveValue('30.1');
  await client.answerNext('/inventory/outbound/sale/save', { delay: 500 });
  await pressTwice(page, '保存');
  await expect(page.getByRole('heading', { name: '出库单列表' })).toBeVisible();
  const sent = (await client.sent('/inventory/outbound/sale/save')) as Sent[];
  expect(sent).toHaveLength(2);
  expect(sent[1]).toMatchObject({
    id: null,
    status: 2,
    totalNumber: 31,
    totalAmount: 125.9,
    subCost: '0.3',
    paidMoney: 60.2,
    businessAccountList: [{ accountName: '现金' }, { money: '30.1' }],
    saleBusinessItemVoList: [{ numberStr: '1箱5盒' }, { gift: 0 }, { gift: 1, giftFrom: 1, price: 0 }],
  });
  await client.open('修改销售出库单');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
});

test('a document that did not load can’t be saved, and lines are not left behind unasked', async ({
  client,
  page,
}) => {
  await client.answerNext('/inventory/outbound/sale/detail', { result: { code: 1, msg: '系统繁忙' } });
  await client.open('修改销售出库单', { id: 74 });
  await expect(page.getByText('系统繁忙')).toBeVisible();
  // What could be chosen here would go when the document comes.
  await expect(customerBar(page)).toHaveCount(0);
  await press(page, '下一步');
  await pressTooSoon(page, '保存');
  await expect(page.getByText(order.customer)).toBeVisible();
  await press(page, '上一步');
  await page.getByRole('button', { name: '删除第1行' }).click();
  await press(page, '返回');
  await expect(page.getByText('当前数据未保存，是否强制退出！')).toBeVisible();
  await press(page, '继续开单');
  expect(await client.sent('/inventory/outbound/sale/save')).toHaveLength(0);
});

test('without prices the goods can be changed and the money stays as it is', async ({ client, page }) => {
  await page.route('**/api/common/company/conf/one', async (route) => {
    const json = await (await route.fetch()).json();
    await route.fulfill({ json: { ...json, item: { ...json.item, stockViewPrice: 0 } } });
  });
  await client.open('应用');
  await page.waitForLoadState('networkidle');
  await client.open('修改销售出库单', { id: 74 });
  await expect(customerBar(page)).toHaveAccessibleName(`客户名称:${order.customer} `);
  await page.getByRole('textbox', { name: '数量:', exact: true }).nth(1).fill('2');
  await pickGoods(page, '销', [{ name: '豆野香脆花生', small: '12' }]);
  await page.getByRole('button', { name: '删除第1行' }).click();
  await press(page, '下一步');
  await expect(page.getByText(/金额/)).toHaveCount(0);
  await press(page, '保存');
  await expect.poll(() => client.sent('/inventory/outbound/sale/save')).toHaveLength(1);
  const [sent] = (await client.sent('/inventory/outbound/sale/save')) as Sent[];
  expect(sent).toMatchObject({ totalAmount: 2600.3, totalNumber: 56 });
  expect(sent?.saleBusinessItemVoList.map(({ price, gift }) => [price, gift])).toEqual([
    [73.4, 0],
    [4.5, 0],
    [66.4, 0],
    [0, 0],
  ]);
});

test('a document waits for the company’s settings, and follows those that come while it is open', async ({
  client,
  page,
}) => {
  const path = '/common/company/conf/one';
  await client.answerNext(path, { result: { code: 500, msg: '系统繁忙' } });
  await client.open('修改销售出库单', { id: 74 });
  await expect(page.getByText('公司设置还没有加载，暂时不能开单。')).toBeVisible();
  await press(page, '重新加载');
  await expect(customerBar(page)).toHaveAccessibleName(/资金/);

  // As they were when the client was used last.
  await page.evaluate(() => localStorage.setItem('businessConfigStorage', '{"stockViewPrice":0}'));
  const letSettingsCome = await holdBack(page, path);
  await page.reload();
  await page.getByRole('textbox', { name: '数量:', exact: true }).nth(1).fill('2');
  await expect(page.getByText(/金额/)).toHaveCount(0);
  letSettingsCome();
  await expect(page.getByText('2306.7', { exact: true })).toBeVisible();
});

test('what the user chose before the customer’s terms came stands', async ({ client, page }) => {
  await client.open('修改销售出库单');
  await page.waitForLoadState('networkidle');
  await client.answerNext('/common/customer/get/one', { delay: 2500 });
  await customerBar(page).click();
  await page.getByRole('dialog').getByRole('button', { name: shop }).click();
  await press(page, '确认');
  for (const [row, choice] of [
    ['结算方式', '账期'],
    ['业务员', '张海涛'],
  ] as const) {
    await page.getByRole('button', { name: new RegExp(`^${row}`) }).click();
    await page.getByRole('radio', { name: choice }).click();
  }
  await expect(page.getByText(/ 元$/)).toBeVisible();
  await expect(page.getByRole('button', { name: '结算方式 账期' })).toBeVisible();
  await expect(page.getByRole('button', { name: '业务员 张海涛' })).toBeVisible();
});

test('a prepaying customer pays the prices that come after his terms', async ({ client, page }) => {
  await client.open('修改销售出库单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [{ name: '豆野香脆花生', small: '12' }]);
  const gus = [{ unitName: '袋', value: 1, unitPrice: 5.05 }];
  const prices = { code: 0, item: [{ goodsId: 4, gus }] };
  const letPricesCome = await holdBack(page, '/business/sale/customer/info', prices);
  await customerBar(page).click();
  await page.getByRole('button', { name: /^选择客户/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: '千禧便利店（河堤路店）' }).click();
  await press(page, '确认');
  await press(page, '确定');
  await press(page, '下一步');
  const fund = page.getByRole('textbox', { name: '使用资金' });
  await expect(fund).toHaveValue('52.8');
  letPricesCome();
  await expect(fund).toHaveValue('60.6');
  await press(page, '保存');
  await expect
    .poll(() => client.sent('/inventory/outbound/sale/save'))
    .toMatchObject([{ merchantId: 10, settlement: 1, totalAmount: 60.6, fund: 60.6, fees: 0 }]);
});
