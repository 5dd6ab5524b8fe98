import { expect, test } from './fixtures';
import { count, press, type } from './hands';

const supplierId = 2000;
const supplier = { supplierId, supplierName: '溪澄饮品有限公司' };
const green = '溪澄茉莉绿茶';
const soda = '溪澄苏打水';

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
  await expect(panel.getByText('总额: 330.72')).toBeVisible();
  await panel.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('点击确定将生成销售单并跳转到销售单？')).toBeVisible();
  const ordering = page.waitForRequest(/cart\/gen\/order/);
  await press(page, '确定');
  expect((await ordering).headers()).toHaveProperty('bsv_api_version');
  await expect(page.getByRole('heading', { name: `${supplier.supplierName}销售订单` })).toBeVisible();
  await expect(page.getByText('金额: 330.72')).toBeVisible();
  await expect(page.getByRole('textbox', { name: '数量：' }).first()).toHaveValue('12');
  expect(await client.sent('/business/circle/purchase/cart/gen/order')).toEqual([supplierId]);
});

test('a cart stays what the service holds, through refusals, lost answers and a second phone', async ({
  client,
  page,
}) => {
  await client.answerNext('/business/cart/get/list', { result: { code: 1, msg: '服务繁忙' } });
  await client.open('报货', supplier);
  await expect(page.getByText('购物车没有加载：服务繁忙')).toBeVisible();
  await press(page, '重新加载');

  await client.answerNext('/business/cart/add/goods', { lose: true });
  await page
    .getByRole('button', { name: `添加 ${green}` })
    .first()
    .click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByRole('textbox', { name: '数量：' })).toBeFocused();
  await type(page, '数量：', '5');
  await press(page, '确定');
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  await press(page, '确定');
  await expect(sheet).toHaveCount(0);
  expect(await client.sent('/business/cart/add/goods')).toMatchObject([{ number: 5 }, { id: 1, number: 5 }]);

  await press(page, '已选商品');
  await client.answerNext('/business/cart/add/goods', { result: { code: 1, msg: '超过限购数量' } });
  await type(page, '数量：', '900');
  await expect(page.getByText('超过限购数量')).toBeVisible();
  const counted = sheet.getByRole('textbox', { name: '数量：' });
  await expect(counted).toHaveValue('5');
  // Another digit would make 51 of it.
  await expect(counted).not.toBeFocused();

  const order = async () => {
    await press(page, '确定');
    await press(page, '确定');
  };
  await client.answerNext('/business/cart/get/list', { result: { code: 0, item: [] } });
  await order();
  await expect(page.getByText('购物车的商品有变化，请核对后再提交！')).toBeVisible();
  await expect(page.getByText('总计: 0')).toBeVisible();
  expect(await client.sent('/business/circle/purchase/cart/gen/order')).toEqual([]);

  await count(page, soda, '2');
  await client.answerNext('/business/circle/purchase/cart/gen/order', { lose: true });
  await order();
  await expect(page.getByText('购物车的商品有变化')).toBeVisible();
  await order();
  await expect(page.getByText('没有收到答复，订单可能已经生成')).toBeVisible();
  await press(page, '去查看');
  await expect(page.getByText('待提交').first()).toBeVisible();
  expect(await client.sent('/business/circle/purchase/cart/gen/order')).toEqual([supplierId]);
});
