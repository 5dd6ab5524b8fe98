import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import {
  answered,
  choose,
  chooseCustomer,
  pickGoods,
  press,
  pressTwice,
  shop,
  supplier,
  type,
} from './hands';

// The cashier.
test.use({ user: '13800000004' });

const rowOf = (page: Page, text: string) => page.getByRole('button').filter({ hasText: text });

/** In a picker that asks before it takes a record. */
async function chooseRecord(page: Page, row: RegExp, name: string) {
  await page.getByRole('button', { name: row }).click();
  await page.getByRole('dialog').getByRole('button', { name }).click();
  await press(page, '确认');
}

async function save(page: Page, how: '完成' | '审核') {
  await press(page, '操作');
  await press(page, how);
}

test('a customer pays in advance, and his next order draws on it', async ({ client, page }) => {
  await client.open('定向预收款');
  await press(page, '新增');
  await type(page, '预收金额：', '1000');
  await expect(page.getByText('请先选择活动')).toBeVisible();
  await client.answerNext('/customer/orient/payment/promotion/list', { delay: 1500 });
  await chooseRecord(page, /^客户名称/, shop);
  await choose(page, '活动名称', '花生预存1000送100');
  await type(page, '预收金额：', '999');
  await choose(page, '收款账户', '现金');
  await type(page, '收款金额', '1000');
  await save(page, '完成');
  await expect(page.getByText('预收金额必须符合级别定义').first()).toBeVisible();
  await type(page, '预收金额：', '1000');
  await expect(page.getByText('100元')).toBeVisible();
  await save(page, '完成');

  const row = rowOf(page, shop);
  await expect(row).toContainText('待审核');
  await row.click();
  const lists = answered(
    page,
    '/common/company/worker/list/by/jobtitle/type',
    '/common/company/cash/account/list',
    '/customer/orient/payment/promotion/list',
  );
  await press(page, '审核');
  await expect(page.getByRole('textbox', { name: '预收金额：' })).toHaveValue('1000');
  await lists;
  await save(page, '审核');
  await expect(row).toContainText('已审核');
  await expect(row).toContainText('余额余货：1100');

  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [{ name: '豆野香脆花生', small: '10' }]);
  await expect(page.getByText('[预存款]')).toBeVisible();
  await press(page, '下一步');
  await expect(page.getByText('定向预付折算：').locator('..')).toContainText('44');
  await press(page, '完成');
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  await rowOf(page, shop).first().click();
  // Nothing is delivered before they are known.
  const terms = answered(
    page,
    '/common/customer/get/one',
    '/customer/promotion/list',
    '/common/warehouse/list',
  );
  await press(page, '审核');
  await expect(page.getByRole('heading', { name: '修改销售出库单' })).toBeVisible();
  await terms;
  await press(page, '下一步');
  await press(page, '审核');
  await expect(rowOf(page, shop).first()).toContainText('已审核');
  await client.open('定向预收款');
  await expect(row).toContainText('余额余货：1056');
  // What was drawn on can't be deleted.
  await row.click();
  await press(page, '删除');
  await press(page, '确定');
  await expect(page.getByText('已有单据使用，不能删除')).toBeVisible();
});

test('a prepayment whose buyer has left is audited in his name', async ({ client, page }) => {
  const buyer = { workerId: 99, worker: '老周' };
  const stored = {
    ...buyer,
    id: 5,
    code: 'YF5',
    name: '夏季备货',
    type: 1,
    status: 0,
    supplierId: 1,
    supplierName: supplier,
    payMoney: 100,
    bonus: 10,
    companyOrientPaymentGoodsList: [{ id: 1, goodsId: 1, goodsName: '水' }],
    paymentAccountList: [{ id: 1, accountId: 1, money: 100 }],
  };
  await client.answerNext('/company/orient/payment/detail', { result: { code: 0, item: stored } });
  await client.open('修改定向预付款', { id: 5 });
  await expect(page.getByText('老周')).toBeVisible();
  await client.answerNext('/company/orient/payment/check', { result: { code: 0 } });
  await save(page, '审核');
  await expect.poll(() => client.sent('/company/orient/payment/check')).toMatchObject([buyer]);
});

test('a supplier is paid in advance for goods, once', async ({ client, page }) => {
  await client.open('新增定向预付款');
  await type(page, '活动编号:', 'YF8');
  await type(page, '活动名称:', '春节备货');
  await page.getByRole('radio', { name: '预付款存货' }).click();
  await type(page, '预付金额：', 'abc');
  await save(page, '完成');
  await expect(page.getByText('请填写预付金额！').first()).toBeVisible();
  await type(page, '预付金额：', '2000');
  await choose(page, '付款账户', '中原银行基本户');
  await type(page, '付款金额', '2000');
  await chooseRecord(page, /^供货商名称/, '禾牧里乳业有限公司');
  await choose(page, '采购人', '陈立国');
  // The goods of a brand may come while others are being chosen.
  await client.answerNext('/common/company/goods/list7', { delay: 1000 });
  await chooseRecord(page, /^品牌/, '禾牧里');
  await press(page, '添加产品：');
  await expect(page.getByRole('checkbox', { name: /禾牧里纯牛奶/ })).toBeChecked();
  await page.getByRole('checkbox', { name: /溪澄天然饮用水/ }).click();
  await press(page, '返回');
  await page.getByRole('textbox', { name: '数量：' }).first().fill('24.5');
  await client.answerNext('/company/orient/payment/check', { lose: true });
  await press(page, '操作');
  await pressTwice(page, '审核');
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  await save(page, '审核');
  await expect(page.getByText('上次提交后没有收到答复')).toBeVisible();
  await press(page, '取消');
  expect(await client.sent('/company/orient/payment/check')).toHaveLength(1);

  await client.open('定向预付款');
  const row = rowOf(page, '春节备货');
  await expect(row).toHaveCount(1);
  await expect(row).toContainText('余额余货：24');
  await row.click();
  await expect(page.getByRole('dialog').getByRole('button')).toHaveText(['删除', '取消']);
});
