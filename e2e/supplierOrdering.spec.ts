import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { press, type } from './hands';

const supplierId = 2000;
const supplier = { supplierId, supplierName: '溪澄饮品有限公司' };
const green = '溪澄茉莉绿茶';
const soda = '溪澄苏打水';

/** Taps a goods of the list and counts it in the sheet that opens. */
async function count(page: Page, goods: string, number: string, unit?: string): Promise<void> {
  await page
    .getByRole('button', { name: `添加 ${goods}` })
    .first()
    .click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByRole('textbox', { name: '数量：' })).toBeFocused();
  if (unit) {
    await press(page, '切换单位');
    await press(page, unit);
  }
  await type(page, '数量：', number);
  await sheet.getByRole('button', { name: '确定' }).click();
  await expect(sheet).toHaveCount(0);
}

test('boxes and pieces go into the cart, are counted anew there, and make one order', async ({
  client,
  page,
}) => {
  await client.open('报货', supplier);
  await count(page, green, '3', '箱');
  await count(page, soda, '30');
  await expect(page.getByText('总额: 121.44')).toBeVisible();
  await press(page, '已选商品');
  const panel = page.getByRole('dialog');
  const counts = panel.getByRole('textbox', { name: '数量：' });
  await counts.first().click();
  await page.keyboard.type('12');
  await expect(panel.getByText('总计: 42')).toBeVisible();
  await counts.last().fill('');
  await panel.getByRole('button', { name: '确定' }).click();
  await press(page, '确定');
  await counts.last().fill('6');
  await panel.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('点击确定将生成销售单并跳转到销售单？')).toBeVisible();
  const ordering = page.waitForRequest(/cart\/gen\/order/);
  await press(page, '确定');
  expect((await ordering).headers()).toHaveProperty('bsv_api_version');
  await expect(page.getByRole('heading', { name: '报货单的销售订单' })).toBeVisible();
  expect(await client.sent('/business/circle/purchase/cart/gen/order')).toEqual([supplierId]);
});
