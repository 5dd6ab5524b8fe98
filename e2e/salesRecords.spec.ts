import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { chooseCustomer, pickGoods, press } from './hands';

type OrdersQuery = BodyOf<'/business/sale/list'>;

test.use({ user: '13800000002' });

const rows = (page: Page) => page.getByRole('button', { name: /^客户名称：/ });
/** The row sheet of the order with this number. */
const openSheet = (page: Page, code: RegExp) => rows(page).filter({ hasText: code }).click();
const choices = (page: Page) => page.getByRole('dialog').getByRole('button').allTextContents();

test('an order just saved stands first in the records, and a way back leads to the applications', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [{ name: '豆野香脆花生', small: '12' }]);
  await press(page, '下一步');
  await press(page, '完成');

  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  await expect(rows(page).first()).toContainText(/阿娟便利店（河堤路店）金额：52.8.*数量：12.*待出库/);
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.getByRole('tab', { name: '应用' })).toHaveAttribute('aria-selected', 'true');
});

test('the menu of the records leads to the orders, and its arrow to the applications', async ({
  client,
  page,
}) => {
  const applications = page.getByRole('tab', { name: '应用' });
  await client.open('销售记录');
  await expect(page.getByRole('button', { name: /^销售.+记录$/ })).toHaveCount(4);
  await press(page, '返回');
  await expect(applications).toHaveAttribute('aria-selected', 'true');
  await client.open('销售记录');
  await press(page, '销售订单记录');
  await expect(rows(page).first()).toBeVisible();
  await press(page, '返回');
  await expect(applications).toHaveAttribute('aria-selected', 'true');
});

test('a filter whose choices are still on their way does not call itself empty', async ({ client, page }) => {
  await client.open('销售退货单记录');
  await expect(rows(page).first()).toBeVisible();
  await client.answerNext('/customer/target/customer/list', { delay: 2000 });
  await page.getByRole('button', { name: '筛选' }).click();
  const filter = page.getByRole('dialog');
  await filter.getByRole('tab', { name: '客户' }).click();
  await expect(filter.getByText('正在加载')).toBeVisible();
  await expect(filter.getByText('暂无数据')).toHaveCount(0);
  await filter.getByRole('textbox').fill('没有这家店');
  await expect(filter.getByText('搜索结果为空')).toBeVisible();
});

test('filters and a search narrow the orders; a search leaves the sums as they are', async ({
  client,
  page,
}) => {
  await client.open('销售订单记录');
  await expect(rows(page).first()).toBeVisible();
  await page.getByRole('button', { name: '筛选' }).click();
  const filter = page.getByRole('dialog');
  await filter.getByText('待出库').click();
  await filter.getByText('待审核').click();
  await filter.getByRole('tab', { name: '业务员' }).click();
  await filter.getByRole('textbox').fill('张');
  await filter.getByText('张海涛').click();
  expect(await client.sent('/business/sale/list')).toHaveLength(1);
  await press(page, '确认');
  await expect(page.getByRole('button', { name: '筛选 2' })).toBeVisible();
  await expect(rows(page).filter({ hasNotText: '待出库' })).toHaveCount(0);

  await page.getByRole('textbox').fill(' 鹏程 ');
  await press(page, '搜索');
  await expect(rows(page).filter({ hasNotText: '鹏程' })).toHaveCount(0);
  const queries = (await client.sent('/business/sale/list')) as OrdersQuery[];
  expect(queries).toHaveLength(3);
  expect(queries[2]).toMatchObject({ criteria: '鹏程', status: [2, 3], workerIds: [5], pageSize: 50 });
  expect(queries[2]).not.toHaveProperty('departIds');
  expect(await client.sent('/business/sale/list/sum')).toHaveLength(2);
});

test('what can be done with an order depends on its state', async ({ client, page }) => {
  await client.open('销售订单记录');
  await openSheet(page, /0038/);
  expect(await choices(page)).toEqual(['详情', '修改(未审核)', '审核', '打印', '删除', '取消']);
  await press(page, '打印');
  await expect(
    page.getByRole('img', { name: /公司名:\s+郑州溪禾商贸有限公司\s+单号:\s+XS\d+0038/ }),
  ).toBeVisible();
  await press(page, '关闭');

  // To be confirmed: no out-bound document yet.
  await openSheet(page, /0037/);
  await press(page, '审核');
  await expect(page.getByText('当前订单为草稿状态，不能进行审核')).toBeVisible();

  const refused = { code: 1, msg: '单据已被锁定' };
  await client.answerNext('/business/sale/del', { delay: 500, result: refused });
  await client.answerNext('/business/sale/del', { delay: 500 });
  for (const answer of ['单据已被锁定', '删除成功！']) {
    await openSheet(page, /0037/);
    await press(page, '删除');
    await expect(page.getByText('是否确定删除')).toBeVisible();
    await page.getByRole('button', { name: '确定' }).dblclick();
    await expect(page.getByText(answer)).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await expect(rows(page).filter({ hasText: /0037/ })).toHaveCount(0);
  expect(await client.sent('/business/sale/del')).toEqual([{ businessId: 37 }, { businessId: 37 }]);
});

test.describe('where documents carry a sales department', () => {
  test.use({ user: '13800000006' });

  test('it heads the ticket and narrows the list, as a date does', async ({ client, page }) => {
    await client.open('销售订单记录');
    await openSheet(page, /0038/);
    await press(page, '打印');
    await expect(page.getByRole('img', { name: /公司名:\s+溪禾商贸饮品事业部/ })).toBeVisible();
    await press(page, '关闭');

    await page.getByRole('button', { name: '筛选' }).click();
    await page.getByRole('tab', { name: '营销部门' }).click();
    await page.getByText('饮品事业部', { exact: true }).click();
    await page.getByRole('tab', { name: '制单时间' }).click();
    await page.getByRole('button', { name: '选择开始时间' }).click();
    await page.getByRole('dialog', { name: '开始时间' }).getByRole('button', { name: '确定' }).click();
    await press(page, '确认');
    await expect(page.getByText('暂无数据')).toBeVisible();
    const query = ((await client.sent('/business/sale/list')) as OrdersQuery[]).at(-1);
    expect(query).toMatchObject({ departIds: [1], endDate: null });
    expect(query?.startDate).toMatch(/^\d{4}-\d\d-\d\d$/);
  });
});

test('the search is back after the client was closed over an order under change', async ({
  client,
  page,
}) => {
  await client.open('销售订单记录');
  await page.getByRole('textbox').fill('康乐');
  await press(page, '搜索');
  await openSheet(page, /0036/);
  await press(page, '修改(未审核)');
  await expect(page.getByRole('heading', { name: '修改销售订单' })).toBeVisible();

  await client.open('销售订单记录');
  await expect(page.getByRole('textbox')).toHaveValue('康乐');
  await expect(rows(page).filter({ hasNotText: '康乐' })).toHaveCount(0);
  await client.open('销售订单记录');
  await expect(page.getByRole('textbox')).toHaveValue('');
});

test('an order is read and shared as a picture', async ({ client, page }) => {
  await client.answerNext('/app/sale/print', { result: { code: 1, msg: '服务繁忙' } });
  await client.open('销售单详情', { id: 12 });
  await expect(page.getByText('服务繁忙')).toBeVisible();
  await expect(page.getByRole('button', { name: '分享' })).toBeDisabled();
  await press(page, '重新加载');
  await expect(page.getByText('审核人：')).toBeVisible();

  const picture = page.waitForEvent('download');
  await press(page, '分享');
  await press(page, '图片分享');
  expect((await picture).suggestedFilename()).toMatch(/\.png$/);
  await press(page, '分享');
  await press(page, '链接分享');
  await expect(page.getByText(/^微信分享出错，错误原因：浏览器不支持/)).toBeVisible();
});

test('a customer’s documents and what he paid for one goods', async ({ client, page }) => {
  await client.open('历史明细', { customerId: 1, customerName: '阿娟便利店（河堤路店）' });
  await page.getByText('XSTH2').first().click();
  await press(page, '打印');
  await expect(page.getByText('小票预览')).toBeVisible();
  await press(page, '关闭');
  expect(await client.sent('/print/business/count')).toEqual([]);

  await page.getByRole('tab', { name: '明细历史数据' }).click();
  await expect(page.getByText('请先搜索商品')).toBeVisible();
  await client.answerNext('/common/company/goods/list9', { delay: 800 });
  await page.getByRole('textbox').pressSequentially('花生');
  await page.getByRole('button', { name: '豆野香脆花生' }).first().click();
  await expect(page.getByText(/金额\(元\)：-4.4/)).toBeVisible();
  expect(await client.sent('/data/io/sale/item/history')).toEqual([
    { currentPage: 1, customerIds: [1], pageSize: 20, goodsIds: [4] },
  ]);

  await press(page, '扫码');
  await page.getByRole('textbox', { name: '手动输入条码' }).fill('0000000');
  await page.keyboard.press('Enter');
  await expect(page.getByText('条码0000000未找到商品！')).toBeVisible();
});
