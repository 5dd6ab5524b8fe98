import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { peanuts, pickGoods, press, pressTooSoon, pressTwice, shop, type } from './hands';

type Return = BodyOf<'/business/sale/back/save'>;

test.use({ user: '13800000002' });

const rows = (page: Page) => page.getByRole('button', { name: /^客户名称：/ });

async function chooseCustomer(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: shop }).click();
  await press(page, '确认');
}

const pick = (page: Page, name: string, count: string): Promise<void> =>
  pickGoods(page, '添加商品', [{ name, small: count }]);

test('a return is entered, saved after the service’s question, changed, audited and copied', async ({
  client,
  page,
}) => {
  await client.open('修改销售退货单');
  await press(page, '添加商品');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await chooseCustomer(page);
  await expect(page.getByRole('button', { name: '业务员 李晓峰' })).toBeVisible();
  await press(page, '确定');
  await pick(page, peanuts, '3');
  await type(page, '折价：', '2');
  await type(page, '资金上账：', '20');
  await press(page, '保存');
  await expect(page.getByText(/^账户总额\(0\)\+资金上帐\(20\).*不能提交!$/)).toBeVisible();
  await type(page, '资金上账：', '5');

  const question = page.getByText('是否确定退货');
  const unbought = { result: { code: 4, item: { gs: [4] } } };
  await client.answerNext('/business/sale/back/save/pre/check', unbought);
  await press(page, '保存');
  await expect(question).toBeVisible();
  await press(page, '取消');
  expect(await client.sent('/business/sale/back/save')).toHaveLength(0);
  await client.answerNext('/business/sale/back/save/pre/check', unbought);
  await press(page, '保存');
  await page.getByRole('dialog').getByRole('button', { name: '保存' }).click();
  await expect(page.getByRole('heading', { name: '销售退货单列表' })).toBeVisible();
  await expect(rows(page).first()).toContainText(/阿娟便利店（河堤路店）退货金额：13.2.*草稿/);

  await rows(page).first().click();
  await press(page, '修改(未审核)');
  await expect(page.getByRole('textbox', { name: '折价：' })).toHaveValue('2');
  const stock = Number((await page.getByText(/^库存：/).textContent())?.slice(3));
  await press(page, '审核');
  await expect(rows(page).first()).toContainText('已审核');
  const [saved, ...more] = (await client.sent('/business/sale/back/save')) as Return[];
  const [audited] = (await client.sent('/business/sale/back/one/check')) as Return[];
  expect(more).toHaveLength(0);
  expect(saved).toMatchObject({ id: null, status: 0, totalNumber: 3, fund: '5', exPersonId: 2 });
  expect(audited).toMatchObject({ id: expect.any(Number), status: 4, totalAmount: 13.2, fund: 5 });

  await client.open('修改销售退货单', { id: audited?.id }, { copy: true });
  await expect(page.getByRole('heading', { name: '复制销售退货单' })).toBeVisible();
  await expect(page.getByText(`库存：${stock + 3}`)).toBeVisible();
  const checked = (await client.sent('/business/sale/back/save/pre/check')).length;
  await client.answerNext('/business/sale/back/save/pre/check', { delay: 500 });
  await pressTwice(page, '保存');
  await expect(page.getByRole('heading', { name: '销售退货单列表' })).toBeVisible();
  expect(await client.sent('/business/sale/back/save/pre/check')).toHaveLength(checked + 1);
  const [, copied, ...others] = (await client.sent('/business/sale/back/save')) as Return[];
  expect(copied).toMatchObject({ id: null, subCost: 2, totalNumber: 3 });
  expect(others).toHaveLength(0);
});

test('a return that did not load can’t be saved over, and a booked one keeps its customer', async ({
  client,
  page,
}) => {
  await client.open('销售退货单记录');
  await page.route('**/api/business/sale/back/detail', async (route) => {
    const reply = await route.fetch();
    const json = await reply.json();
    await route.fulfill({ json: { ...json, item: json.item && { ...json.item, financialStatus: 3 } } });
  });
  await client.answerNext('/business/sale/back/detail', { result: { code: 1, msg: '系统繁忙' } });
  await rows(page).filter({ hasText: '待审核' }).first().click();
  await press(page, '审核');
  await expect(page.getByText('系统繁忙')).toBeVisible();
  await pressTooSoon(page, '保存');
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: /^选择客户/ }).click();
  await expect(page.getByText('单据已收帐，不能修改客户')).toBeVisible();
  await press(page, '确定');
  await type(page, '折价：', '1');
  await press(page, '审核');
  await expect(page.getByText(/^已收帐的单据，应收金额：/)).toBeVisible();
  expect(await client.sent('/business/sale/back/save/pre/check')).toHaveLength(0);
});

test('a return is read, and its day can be changed after the audit', async ({ client, page }) => {
  await client.open('销售退货单记录');
  await rows(page).filter({ hasText: '已审核' }).first().click();
  expect(await page.getByRole('dialog').getByRole('button').allTextContents()).toEqual([
    '详情',
    '打印',
    '删除',
    '取消',
  ]);
  await press(page, '详情');
  await expect(page.getByText('审核时间：')).toBeVisible();
  await page.getByRole('button', { name: /^退货时间/ }).click();
  await press(page, '确定');
  await expect(page.getByText('修改成功')).toBeVisible();
});

test('what the user chose for a return before the customer’s terms came stands', async ({ client, page }) => {
  await client.open('修改销售退货单');
  await page.waitForLoadState('networkidle');
  await client.answerNext('/common/customer/get/one', { delay: 2500 });
  await chooseCustomer(page);
  const row = (name: string) => page.getByRole('button', { name });
  for (const [caption, choice] of [
    ['入库仓库', '北环分仓'],
    ['退货类型', '破损变质'],
  ] as const) {
    await page.getByRole('button', { name: new RegExp(`^${caption}`) }).click();
    await page.getByRole('radio', { name: choice }).first().click();
  }
  await expect(row('业务员 李晓峰')).toBeVisible();
  await expect(row('退货类型 破损变质')).toBeVisible();
  await expect(row('入库仓库 北环分仓')).toBeVisible();
});
