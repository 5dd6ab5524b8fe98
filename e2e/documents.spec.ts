import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { answered, press, type } from './hands';

test.beforeEach(async ({ client, page }) => {
  // Whether goods have batches is the company's choice.
  const settings = answered(page, '/common/company/conf/one');
  await page.goto(`${client.url}/${encodeURIComponent('单据控件一览')}?gallery`);
  await settings;
});

const goods = (page: Page, name: string) =>
  page.getByRole('checkbox', { name: new RegExp(`^${name}( |$)`) }).first();

test('goods are chosen, counted one after the other and come back as purchase lines', async ({
  client,
  page,
}) => {
  await press(page, '选择采购商品');
  await goods(page, '禾牧里纯牛奶').click();
  await page.getByPlaceholder('品名、条码').fill('陶巷蚝油');
  await goods(page, '陶巷蚝油').click();
  await press(page, '确定');

  const counts = page.getByRole('dialog').last();
  await expect(counts).toContainText('禾牧里纯牛奶');
  await type(page, '数量：', '1');
  await type(page, '数量：盒', '15');
  await press(page, '增加一行');
  await press(page, '确定');
  const said = await page.getByRole('alert').filter({ hasText: '请输入数量！' }).boundingBox();
  const asked = await counts.getByRole('textbox').first().boundingBox();
  expect((said?.y ?? 0) + (said?.height ?? 0)).toBeLessThan(asked?.y ?? 0);
  await press(page, '删除第2行');
  await counts.getByRole('button', { name: '确定' }).dblclick();

  // The next goods without a quantity follows by itself, unharmed by a tap too many; leaving it out ends the walk.
  await expect(counts).toContainText('陶巷蚝油');
  await page.waitForTimeout(300);
  await press(page, '取消');
  await press(page, '清除');
  await expect(page.getByText('已选数量：27盒')).toBeVisible();
  await press(page, '确定');

  await expect(page.getByRole('textbox', { name: '数量：', exact: true })).toHaveValue('2');
  await expect(page.getByRole('textbox', { name: '数量：盒' })).toHaveValue('3');
  const searches = await client.sent('/common/company/goods/list3');
  expect(searches).toContainEqual({
    goodsTypeId: null,
    page: 1,
    pageSize: 50,
    keyword: '陶巷蚝油',
    paging: 1,
  });

  // Pieces that fill boxes are carried when the field is left, not under the fingers.
  await page.getByRole('textbox', { name: '数量：盒' }).press('End');
  await page.keyboard.type('00');
  await expect(page.getByRole('textbox', { name: '数量：盒' })).toHaveValue('300');
  await page.getByRole('textbox', { name: '备注:' }).focus();
  await expect(page.getByRole('textbox', { name: '数量：', exact: true })).toHaveValue('27');
});

test('of two searches only the newest answer is shown', async ({ client, page }) => {
  await press(page, '选择采购商品');
  await expect(goods(page, '禾牧里纯牛奶')).toBeVisible();
  await client.answerNext('/common/company/goods/list3', { delay: 1500 });
  const search = page.getByPlaceholder('品名、条码');
  await search.fill('蚝油');
  await expect.poll(async () => (await client.sent('/common/company/goods/list3')).length).toBe(2);
  await search.fill('湿巾');
  await expect(page.getByRole('checkbox', { name: /湿巾/ }).first()).toBeVisible();
  await page.waitForTimeout(1600);
  await expect(page.getByRole('checkbox', { name: /蚝油/ })).toHaveCount(0);
});

test('purchase goods are chosen with the price of a basic unit', async ({ page }) => {
  await press(page, '选择商品与进价');
  await goods(page, '禾牧里纯牛奶').click();
  await press(page, '确定');
  await type(page, '价格：', '');
  await type(page, '数量：', '1');
  await type(page, '数量：盒', '3');
  const counts = page.getByRole('dialog').last();
  await counts.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('请输入价格！')).toBeVisible();
  await type(page, '价格：', '2.5');
  await expect(counts).toContainText('小计(元)：37.5');
  await counts.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('总额：37.5')).toBeVisible();
  await press(page, '确定');
  await expect(page.locator('#chosen')).toContainText('"basicNumber":15');
  const [line] = JSON.parse((await page.locator('#chosen').textContent()) ?? '[]');
  expect(line).toMatchObject({
    price: '2.5',
    priceValue: '2.5',
    unitType: 0,
    number: 1,
    basicNumberValue: 3,
  });
});

test('a scanned goods is counted in another unit, and by its stock batch', async ({ page }) => {
  await press(page, '销售扫码');
  await press(page, '添加');
  await expect(page.getByText('请输入数量！')).toBeVisible();
  await press(page, '价格： 单位 /瓶');
  await press(page, '箱');
  await type(page, '数量：', '2');
  await press(page, '选择生产日期');
  await page.getByRole('button', { name: /^生产日期：2026-01-02/ }).click();
  await expect(page.getByText('小计(元)：204')).toBeVisible();
  await press(page, '添加');
  const [line] = JSON.parse((await page.getByRole('status').textContent()) ?? '[]');
  expect(line).toMatchObject({
    saleUnit: '箱',
    saleUnitPrice: 102,
    basicNumber: 24,
    produceDate: '2026-01-02',
    batch: 'A1',
    baseNumber: 50,
  });
});

test('what was picked is confirmed against the order', async ({ page }) => {
  await press(page, '拣货扫码');
  await type(page, '拣货数量', '1');
  await press(page, '增加一条');
  await expect(page.getByText('请先输入已有条目的有效生产日期，然后增加条目')).toBeVisible();
  await press(page, '确定');
  await type(page, '生产日期', '20260102');
  await press(page, '添加');
  await expect(page.getByText('订单数量：30瓶    拣货数量：18瓶')).toBeVisible();
  await press(page, '重新修改');
  await expect(page.getByRole('status')).toHaveCount(0);
  await press(page, '添加');
  await press(page, '确定');
  await expect(page.getByRole('status')).toContainText('"basicNumber":18');
});
