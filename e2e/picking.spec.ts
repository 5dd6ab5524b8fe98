import { expect, test } from './fixtures';
import { press, type } from './hands';

test.use({ user: '13800000003' });

const checkOut = '/inventory/outbound/sale/ex/goods/check/out';

test('a document is picked goods by goods, and leaves the warehouse once', async ({ client, page }) => {
  await client.open('出库');
  const shop = page.getByRole('button', { name: /三合便利店（桐柏路店）/ });
  await shop.click();
  await expect(page.getByText('拣货进度：0/4')).toBeVisible();

  await type(page, '拣货数量', '1');
  await press(page, '增加一条');
  await expect(page.getByText('请先输入已有条目的有效生产日期，然后增加条目')).toBeVisible();
  await press(page, '确定');
  await client.answerNext(checkOut, { result: { code: 1, msg: '库存不足' } });
  await press(page, '下一个');
  await expect(page.getByText('订单数量:2盒;拣货数量:14盒;请确认')).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('出错了:库存不足')).toBeVisible();
  await expect(page.getByText('拣货进度：0/4')).toBeVisible();
  await type(page, '拣货数量', '0');
  await press(page, '下一个');
  await press(page, '确定');
  await expect(page.getByText('拣货进度：1/4')).toBeVisible();
  await expect(page.getByText('陶巷大豆油(1箱=4桶)')).toBeVisible();

  await press(page, '扫码');
  const scanner = page.getByRole('dialog').first();
  await scanner.getByRole('textbox').fill('2100345005802');
  await page.keyboard.press('Enter');
  await client.answerNext(checkOut, { result: { code: 1, msg: '库存不足' } });
  await press(page, '添加');
  await press(page, '确定');
  await expect(page.getByText('出错了:库存不足')).toBeVisible();
  await expect(scanner.getByRole('textbox', { name: '拣货数量盒' })).toHaveValue('11');
  await expect(page.getByText('添加成功！')).toHaveCount(0);
  await press(page, '添加');
  await press(page, '确定');
  await expect(page.getByText('添加成功！')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText('拣货进度：2/4')).toBeVisible();

  await press(page, '查看全部');
  await page.getByRole('button', { name: /^2\. 陶巷大豆油/ }).click();
  await press(page, '暂存');
  await press(page, '确定');
  await expect(shop).toContainText('75%');
  await shop.click();
  await expect(page.getByText('陶巷菜籽油(1箱=4桶)')).toBeVisible();
  await client.answerNext(`${checkOut}/save`, { status: 502 });
  // Somebody in the office changes the order.
  await page.route('**/api/inventory/outbound/sale/ex/goods/list', async (route) => {
    const json = await (await route.fetch()).json();
    json.item[2].basicNumber = 5;
    await route.fulfill({ json });
  });
  for (const step of ['完成', '确定', '确定']) await press(page, step);
  await expect(page.getByText('订单已修改，请核对后再完成！')).toBeVisible();
  expect(await client.sent(`${checkOut}/save`)).toEqual([]);
  await press(page, '确定');
  // What was in hand is stored before the changed goods are looked at.
  await expect(page.getByText('拣货进度：3/4')).toBeVisible();
  await expect(page.getByText('0箱5盒')).toBeVisible();
  const finish = async () => {
    for (const step of ['完成', '确定', '确定']) await press(page, step);
  };
  await finish();
  await expect(page.getByText(/^出错了:/)).toBeVisible();
  await finish();
  await press(page, '再次提交');
  await expect(page.getByText('拣货完成!')).toBeVisible();
  await expect(page.getByText('单号：').first()).toBeVisible();
  await expect(shop).toHaveCount(0);
  expect(await client.sent(`${checkOut}/save`)).toHaveLength(2);
  await client.open('出库单列表');
  await page.getByPlaceholder('单号/出库人/产品名/条码').fill('三合便利店');
  await press(page, '搜索');
  await expect(page.getByRole('button', { name: /三合便利店（桐柏路店）/ }).first()).toContainText('已审核');
});
