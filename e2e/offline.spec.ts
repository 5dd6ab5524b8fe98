import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { openMine, pickGoods, press, shop, synchronise, type } from './hands';

test.use({ user: '13800000002' });
test.setTimeout(120_000);

const other = '福万家烟酒店（河堤路店）';

async function beginOrder(page: Page, customer = shop): Promise<void> {
  await press(page, '新增销售单');
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: customer }).click();
  await press(page, '确认');
  await expect(page.getByRole('button', { name: `客户名称：${customer}` })).toBeVisible();
}

/** A slow device may still be reading the customer's terms: until they are there the save says so. */
async function save(page: Page): Promise<void> {
  await expect(async () => {
    await press(page, '完成');
    await expect(page.getByRole('heading', { name: '离线销售单据' })).toBeVisible({ timeout: 3000 });
  }).toPass();
}

test('orders written without a network arrive once, with the amounts on screen', async ({ client, page }) => {
  await synchronise(client);
  await client.connect(false);
  await client.open('离线应用');
  await beginOrder(page);
  await pickGoods(page, '销', [
    { name: '禾牧里纯牛奶', large: '6', small: '5' },
    { name: '禾牧里早餐奶', small: '4' },
  ]);
  await press(page, '下一步');
  await type(page, '使用资金', '100.5');
  await page.waitForTimeout(500);

  // The client is killed and started again.
  await page.reload();
  await press(page, '继续订单');
  await press(page, '赠');
  await page.keyboard.press('Escape');
  await expect(page.getByText('[活动赠品]')).toBeVisible();
  await press(page, '下一步');
  await expect(page.getByRole('textbox', { name: '使用资金' })).toHaveValue('100.5');
  await type(page, '优惠金额', '2.7');
  await expect(page.getByText('346.4')).toBeVisible();
  await save(page);
  await expect(page.getByText('未上传')).toBeVisible();

  // It is killed again while he changes the order that he searched for: the list shows the next one all the same.
  await page.getByPlaceholder('客户名称').fill(shop);
  await press(page, '搜索');
  await page.getByText(shop).click();
  await press(page, '修改');
  await expect(page.getByRole('heading', { name: '编辑销售开单(离线)' })).toBeVisible();
  await client.open('离线应用');
  await beginOrder(page, other);
  await pickGoods(page, '销', [{ name: '禾牧里早餐奶', large: '2' }]);
  await press(page, '下一步');
  await save(page);
  await expect(page.getByText(other)).toBeVisible();

  await client.connect(true);
  // His sign-in has expired: what he sends until he is signed in again goes up after it.
  await client.answerNext('/portal/login/with/token', { delay: 3000 });
  await client.answerNext('/app/sale/save', { result: { code: 2, msg: '请先登录' }, delay: 1500, times: 2 });
  for (const customer of [shop, other]) {
    await page.getByText(customer).click();
    await press(page, '上传');
  }
  await expect(page.getByText('暂无数据')).toBeVisible({ timeout: 20_000 });

  const sent = (await client.sent('/app/sale/save')) as BodyOf<'/app/sale/save'>[];
  expect(sent.map(({ merchantName }) => merchantName)).toEqual([shop, other, shop, other]);
  expect(sent[2]).toEqual(sent[0]);
  expect(sent[0]).toMatchObject({ totalAmount: 349.1, subCost: 2.7, fund: 100.5, companyWorkerId: 2 });
  expect(sent[0]?.itemVoList).toMatchObject([
    {
      goodsName: '禾牧里纯牛奶',
      numberStr: '6箱5盒',
      basicNumber: 77,
      basicUnit: '盒',
      reservedNumber5: 4.3,
    },
    { goodsName: '禾牧里早餐奶', numberStr: '4盒', basicNumber: 4 },
    { goodsName: '禾牧里酸奶', basicNumber: 6, gift: 1, giftFrom: 0 },
  ]);

  // Who steps back from the offline menu is signed in again as well.
  await press(page, '返回');
  await press(page, '返回');
  await openMine(page, '离线配置');
});

test('an order that waits is changed, and its draft goes on with it alone', async ({ client, page }) => {
  await synchronise(client);
  await client.connect(false);
  await client.open('离线应用');
  for (const customer of [shop, other]) {
    await beginOrder(page, customer);
    await pickGoods(page, '销', [{ name: '禾牧里早餐奶', large: '2' }]);
    await press(page, '下一步');
    await type(page, '收款额', '20');
    await save(page);
    await press(page, '返回');
  }

  await press(page, '销售单据列表');
  await page.getByText(shop).click();
  await press(page, '修改');
  await expect(page.getByRole('heading', { name: '编辑销售开单(离线)' })).toBeVisible();
  await expect(page.getByText('小计(元): 108')).toBeVisible();
  await page.getByRole('textbox', { name: /数量/ }).first().fill('3');
  await expect(page.getByText('小计(元): 162')).toBeVisible();
  await page.waitForTimeout(500);
  await press(page, '返回');
  await page.getByText(other).click();
  await press(page, '修改');
  await expect(page.getByRole('heading', { name: '编辑销售开单(离线)' })).toBeVisible();
  await expect(page.getByText('小计(元): 108')).toBeVisible();
  await page.getByRole('textbox', { name: /数量/ }).first().fill('4');
  await expect(page.getByText('小计(元): 216')).toBeVisible();
  await page.waitForTimeout(500);
  await press(page, '返回');
  for (const [customer, amount] of [
    [shop, '162'],
    [other, '216'],
  ] as const) {
    await page.getByText(customer).click();
    await press(page, '修改');
    await press(page, '继续订单');
    await expect(page.getByText(`小计(元): ${amount}`)).toBeVisible();
    await press(page, '返回');
  }

  // Leaving offline mode signs in who started without a network.
  await press(page, '返回');
  await client.connect(true);
  await press(page, '退出离线模式');
  await press(page, '确定');
  await expect(page.getByText('13800000002')).toBeVisible();
});

test('the data on the device can be read here as soon as the other tab that used it is closed', async ({
  client,
  page,
  context,
}) => {
  await synchronise(client);
  const second = await context.newPage();
  await second.goto(`${client.url}/${encodeURIComponent('离线客户拜访')}`);
  await expect(second.getByText(/正在被浏览器的另一个页面使用/).first()).toBeVisible({
    timeout: 30_000,
  });
  await page.close();
  await second.getByRole('button', { name: '重新加载' }).click();
  await expect(second.getByText(shop).first()).toBeVisible();
});
