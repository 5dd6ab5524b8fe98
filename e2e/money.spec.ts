import type { Page } from '@playwright/test';
import type { Client } from './client';
import { expect, test } from './fixtures';
import { field, press, pressTwice, scroll, shop, type } from './hands';

// The cashier.
test.use({ user: '13800000004' });

const debtor = { customerId: 31, customerName: '瑞祥副食批发部（经三路店）' };
const documents = (page: Page) => page.getByRole('checkbox');

async function pick(page: Page, count: number) {
  await press(page, '选择单据');
  await expect(documents(page)).toHaveCount(count);
  for (const row of await documents(page).all()) await row.click();
  await press(page, '确定');
}

async function payInto(page: Page, account: string, label: string, money: string) {
  await page.getByRole('button', { name: /^选择账户/ }).click();
  await page.getByRole('radio', { name: account }).click();
  await type(page, label, money);
}

async function save(page: Page, how: '暂存' | '完成' | '审核') {
  await press(page, '操作');
  await page.getByRole('button', { name: how, exact: true }).click();
}

/** Nothing is saved before the customer's balance is known. */
const balanceShown = (page: Page) => expect(page.getByText(/资金余额：[1-9]/).last()).toBeVisible();

async function receiptReady(page: Page) {
  // She receives the money once she is signed in.
  await expect(page.getByRole('button', { name: /收款人.*赵敏/ })).toBeVisible();
  await balanceShown(page);
}

async function openReceipt(client: Client) {
  await client.open('新增收款', debtor);
  await receiptReady(client.page);
}

test('three documents are settled with one receipt, part from the fund', async ({ client, page }) => {
  await openReceipt(client);
  await expect(page.getByText('资金余额：4569.2')).toBeVisible();
  await pick(page, 3);
  // An out-bound document of 406.7, a return of 3.5 and an adjustment of -7.7.
  await field(page, '费用抵扣:').last().fill('90');
  await expect(page.getByText('已超出当前单据的所能使用的最大费用')).toBeVisible();
  await field(page, '资金抵扣:').last().fill('100');
  await expect(field(page, '本次收款:').last()).toHaveValue('306.7');
  await payInto(page, '现金', '收款金额:', '290');
  await save(page, '审核');
  const unequal = page.getByRole('alert').filter({ hasText: '单据总额295.5必须等于优惠0+收款金额290' });
  await expect(unequal.last()).toBeInViewport();
  await expect(field(page, '收款金额:')).toBeInViewport();
  await type(page, '优惠金额:', '5.5');
  await save(page, '审核');

  await expect(page.getByRole('heading', { name: '收款单列表' })).toBeVisible();
  const row = page.getByRole('button').filter({ hasText: debtor.customerName });
  await expect(row).toContainText('已审核');
  await row.click();
  await press(page, '详情');
  await expect(page.getByText('收款单状态: 已审核')).toBeVisible();
  // The money followed at once.
  await openReceipt(client);
  await expect(page.getByText('资金余额：4864.7')).toBeVisible();
  await press(page, '选择单据');
  await expect(page.getByText('暂无数据')).toBeVisible();
});

test('a balance that comes late is not said to be 0', async ({ client, page }) => {
  await client.answerNext('/common/customer/get/one', { result: { code: 1, msg: '出错！' } });
  await client.open('新增收款', debtor);
  await pick(page, 3);
  await field(page, '资金抵扣:').last().fill('100');
  await save(page, '完成');
  await expect(page.getByText('余额还没有加载，请稍后再试！')).toBeVisible();
  await balanceShown(page);
  await expect(page.getByText(/不能超出资金余额/)).toHaveCount(0);
});

test('a receipt whose answer is lost is not posted twice', async ({ client, page }) => {
  await openReceipt(client);
  await payInto(page, '现金', '收款金额:', '20');
  await client.answerNext('/payment/save', { lose: true });
  await press(page, '操作');
  await pressTwice(page, '完成');
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  await page.reload();
  await receiptReady(page);
  await payInto(page, '现金', '收款金额:', '20');
  await save(page, '完成');
  await expect(page.getByText('上次提交后没有收到答复')).toBeVisible();
  await press(page, '取消');
  expect(await client.sent('/payment/save')).toHaveLength(1);
});

test('a large amount can be read in full on a narrow phone', async ({ client, page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openReceipt(client);
  for (const amount of ['1234.56', '123456.78', '12345678.99']) {
    await type(page, '收款金额:', amount);
    const cut = () => field(page, '收款金额:').evaluate((box) => box.scrollWidth - box.clientWidth);
    await expect.poll(cut).toBeLessThanOrEqual(0);
  }
});

test('a supplier is paid, and what he is owed follows', async ({ client, page }) => {
  await client.open('新增付款');
  await press(page, '选择单据');
  await expect(page.getByText('请先选择供货商！')).toBeVisible();
  await page.getByRole('button', { name: /^供货商名称/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: '禾牧里乳业有限公司' }).click();
  await press(page, '确认');
  await expect(page.getByText('总欠款：10668.12')).toBeVisible();
  await pick(page, 1);
  await expect(field(page, '本次付款:')).toHaveValue('520.32');
  await type(page, '本次付款:', '521');
  await payInto(page, '中原银行基本户', '付款金额', '521');
  await save(page, '审核');
  await expect(page.getByRole('alert').filter({ hasText: '超过了应结金额' })).toBeVisible();
  await type(page, '本次付款:', '100.1');
  await type(page, '付款金额', '100.1');
  await save(page, '审核');

  await expect(page.getByRole('heading', { name: '付款单列表' })).toBeVisible();
  await expect(page.getByRole('button').filter({ hasText: '禾牧里' })).toContainText('100.1');
  await client.open('新增付款');
  await page.getByRole('button', { name: /^供货商名称/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: '禾牧里乳业有限公司' }).click();
  await press(page, '确认');
  await expect(page.getByText('总欠款：10568.02')).toBeVisible();
});

test('the receipts of today are listed, and a deleted one gives its debt back', async ({ client, page }) => {
  await client.open('收款单列表');
  const row = page.getByRole('button', { name: /^客户：/ });
  await expect(row).toHaveCount(1);
  await page.getByRole('button', { name: '筛选' }).click();
  await press(page, '清空');
  await press(page, '确认');
  await expect(page.getByText('请选择开始时间和结束时间！')).toBeVisible();
  await page.reload();
  await row.click();
  expect(await page.getByRole('dialog').getByRole('button').allTextContents()).toEqual([
    '详情',
    '删除',
    '取消',
  ]);
  await press(page, '删除');
  await press(page, '确定');
  await expect(row).toHaveCount(0);
  await client.open('新增收款', { customerId: 1 });
  await press(page, '选择单据');
  await expect(documents(page).filter({ hasText: '金额: 66' })).toBeVisible();
});

async function chooseReconciler(page: Page) {
  await page.getByRole('button', { name: /^对账人/ }).click();
  await page.getByRole('radio', { name: '赵敏' }).click();
}

test('a statement gathers the documents of a customer, and one receipt settles it', async ({
  client,
  page,
}) => {
  await client.open('新增销售对账单');
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: debtor.customerName }).click();
  await press(page, '确认');
  await pick(page, 3);
  await press(page, '完成');
  await expect(page.getByText('请选择对账人！').first()).toBeVisible();
  await chooseReconciler(page);
  await field(page, '资金抵扣:').last().fill('407');
  await press(page, '完成');
  await expect(page.getByRole('alert').filter({ hasText: '超过了应结金额' })).toBeVisible();
  await field(page, '资金抵扣:').last().fill('100');
  await type(page, '优惠金额:', '5.5');
  await press(page, '完成');

  const row = page.getByRole('button').filter({ hasText: debtor.customerName });
  await expect(row).toContainText('应收余额：290');
  // Changed once more, the return keeps its side.
  await row.click();
  await press(page, '修改');
  await expect(page.getByText('单据金额: -3.5')).toBeVisible();
  await expect(page.getByText('应收余额：').last().locator('..')).toContainText('290');
  await balanceShown(page);
  await press(page, '完成');
  await expect(row).toContainText('应收余额：290');

  await openReceipt(client);
  await expect(page.getByText('资金余额：4574.7')).toBeVisible();
  await pick(page, 1);
  await expect(field(page, '本次收款:')).toHaveValue('290');
  await payInto(page, '现金', '收款金额:', '290');
  await save(page, '审核');
  await expect(page.getByRole('heading', { name: '收款单列表' })).toBeVisible();
  await client.open('对账单列表');
  await expect(row).toContainText('已结算');
  await row.click();
  await press(page, '详情');
  await expect(page.getByText(/^结账时间: 2/)).toBeVisible();
  await expect(page.getByText('资金余额: 4864.7')).toBeVisible();
});

test('a purchase statement is written, listed beside the sales ones and deleted', async ({
  client,
  page,
}) => {
  await client.open('新增采购对账单');
  await page.getByRole('button', { name: /^供货商名称/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: '陶巷调味品有限公司' }).click();
  await press(page, '确认');
  await pick(page, 2);
  await chooseReconciler(page);
  await press(page, '完成');
  await page.getByRole('tab', { name: '采购对账单' }).click();
  const row = page.getByRole('button').filter({ hasText: '陶巷' });
  await expect(row).toContainText('应付余额：988.16');
  await row.click();
  await press(page, '删除');
  await press(page, '确定');
  await expect(page.getByText('对账单删除成功！')).toBeVisible();
  await expect(row).toHaveCount(0);
});

test('a kept receipt is changed and audited, and no document is settled twice', async ({ client, page }) => {
  for (const how of ['暂存', '完成'] as const) {
    await openReceipt(client);
    await pick(page, 3);
    await payInto(page, '现金', '收款金额:', '395.5');
    await save(page, how);
    await expect(page.getByRole('heading', { name: '收款单列表' })).toBeVisible();
  }
  const row = (status: string) =>
    page.getByRole('button').filter({ hasText: debtor.customerName }).filter({ hasText: status });
  await row('草稿').click();
  await press(page, '修改(未审核)');
  await expect(page.getByRole('heading', { name: '修改收款单' })).toBeVisible();
  await expect(field(page, '收款金额:')).toHaveValue('395.5');
  await field(page, '本次收款:').last().fill('306.7');
  await type(page, '收款金额:', '295.5');
  await save(page, '审核');
  await expect(row('已审核')).toContainText('295.5');

  await row('待审核').click();
  await press(page, '审核');
  await save(page, '审核');
  await expect(page.getByText(/已被结算，请重新选择单据/)).toBeVisible();
  await press(page, '返回');
  await expect(row('待审核')).toBeVisible();
  expect(await client.sent('/payment/check')).toMatchObject([
    {
      id: expect.any(Number),
      status: 2,
      paymentItemList: [{ paidMoney: -7.7 }, { paidMoney: -3.5 }, { paidMoney: '306.7' }],
    },
    { status: 2 },
  ]);
});

/** Opens a receipt that settles 30 documents, each with another amount. */
async function openLongReceipt(client: Client): Promise<{ id: number; paid: number[] }> {
  const paid = Array.from({ length: 30 }, (_, index) => 100 + index);
  const paymentItemList = paid.map((money, index) => ({
    businessId: 900 + index,
    busiCode: `XSCK${index}`,
    type: 5,
    subType: 1,
    busiTotalAmount: money,
    money,
    paidMoney: money,
  }));
  const stored = { id: 8, partnerId: 31, partnerName: shop, workerId: '4', paymentItemList };
  const paymentAccountList = [{ accountId: 1, money: 3435 }];
  const result = { code: 0, item: { ...stored, paymentAccountList } };
  await client.answerNext('/payment/detail', { result });
  await client.open('新增收款', { id: stored.id });
  return { id: stored.id, paid };
}

test('digits typed after scrolling go into no other document', async ({ client, page }) => {
  const { id, paid } = await openLongReceipt(client);
  await field(page, '本次收款:').first().click();
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(page.getByText('XSCK0', { exact: true })).toHaveCount(0, { timeout: 300 });
  }).toPass();
  await page.keyboard.type('7');
  await client.answerNext('/payment/save', { result: { code: 0 } });
  await save(page, '完成');
  await expect(page.getByRole('heading', { name: '收款单列表' })).toBeVisible();
  expect(await client.sent('/payment/save')).toMatchObject([
    { id, payableMoney: 3435, paymentItemList: paid.map((paidMoney) => ({ paidMoney })) },
  ]);
});

test('the Tab key leads from document to document, whichever have scrolled by', async ({ client, page }) => {
  await openLongReceipt(client);
  const money = field(page, '本次收款:');
  await expect(money.first()).toHaveValue('100');
  for (const way of [1500, 1500, -1200]) {
    await scroll(page, way);
    await page.waitForTimeout(300);
  }
  const inView = await money.evaluateAll((fields) =>
    fields.findIndex((one) => one.getBoundingClientRect().top > 150 && one.getBoundingClientRect().top < 450),
  );
  await money.nth(inView).click();
  const focused = page.locator(':focus');
  const first = Number(await focused.inputValue());
  for (const following of [1, 2]) {
    do await page.keyboard.press('Tab');
    while ((await focused.getAttribute('aria-label')) !== '本次收款:');
    await expect(focused).toHaveValue(`${first + following}`);
  }
});

test('a barcode scanned into a deduction leaves no trace, there or in the amount to pay', async ({
  client,
  page,
}) => {
  await openLongReceipt(client);
  await field(page, '本次收款:').first().fill('50');
  await page.waitForTimeout(700);
  await field(page, '费用抵扣:').first().click();
  await page.keyboard.type('6901234567892\n', { delay: 8 });
  await expect(field(page, '费用抵扣:').first()).toHaveValue('');
  await expect(field(page, '费用抵扣:').first()).toBeFocused();
  await expect(field(page, '本次收款:').first()).toHaveValue('50');
});
