import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { field, press } from './hands';

const chosen = async (page: Page) => JSON.parse(await page.locator('#chosen').innerText());

test.beforeEach(async ({ client, page }) => {
  await page.goto(`${client.url}/${encodeURIComponent('单据控件一览')}?gallery`);
});

test('of several goods in the cart one may leave, its quantity never below its step', async ({ page }) => {
  await press(page, '选择单个商品');
  await press(page, '确定');
  await expect(page.getByText('您还未选择商品确定退出选择吗？')).toBeVisible();
  await press(page, '取消');
  await page.getByRole('button', { name: '添加 溪澄天然饮用水' }).first().click();
  await page.getByRole('button', { name: '添加 禾牧里纯牛奶' }).first().click();
  await press(page, '确定');
  await expect(page.getByText('请选择一个商品')).toBeVisible();
  await press(page, '取消');

  await press(page, '已选商品');
  await press(page, '删除 溪澄天然饮用水');
  await press(page, '减少 禾牧里纯牛奶');
  await expect(page.getByText('该商品添加的数量不能小于最小添加值：1')).toBeVisible();
  await field(page, '数量：').fill('5');
  await press(page, '增加 禾牧里纯牛奶');
  await press(page, '关闭');
  await expect(page.getByText('总计：6')).toBeVisible();
  await press(page, '确定');
  expect(await chosen(page)).toMatchObject([{ goodsId: 2, basicNumber: 6 }]);
});

test('every tap in the quick picker hands over the whole choice', async ({ page }) => {
  await press(page, '快速选择商品');
  const goods = (name: string) => page.getByRole('checkbox', { name: new RegExp(`^${name}( |$)`) });
  await goods('溪澄天然饮用水').click();
  await goods('禾牧里纯牛奶').click();
  await goods('溪澄天然饮用水').click();
  await expect(goods('禾牧里纯牛奶')).toBeChecked();
  await expect(goods('溪澄天然饮用水')).not.toBeChecked();
  await press(page, '返回');
  expect(await chosen(page)).toMatchObject([{ goodsId: 2 }]);
});
