import { expect, test } from './fixtures';
import { press, type } from './hands';

test('the list keeps its filters while a document is changed, prints, copies and deletes', async ({
  client,
  page,
}) => {
  const row = (number: string) =>
    page.getByRole('button').filter({ hasText: new RegExp(`XSCK\\d{6}${number}`) });
  await client.open('销售出库单记录');
  await page.getByText('筛选', { exact: true }).click();
  await page.getByRole('dialog').getByText('销售出库单', { exact: true }).click();
  await page.getByRole('dialog').getByText('单据状态', { exact: true }).click();
  for (const status of ['待出库', '待审核']) await page.getByRole('dialog').getByText(status).click();
  await press(page, '确认');
  await row('0034').click();
  await press(page, '修改');
  await expect(page.getByRole('button', { name: /^客户名称/ })).toHaveAccessibleName(/三合便利店/);
  await press(page, '下一步');
  await type(page, '备注', '放在后门');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '销售出库单列表' })).toBeVisible();
  await expect(row('0034')).toContainText('放在后门');
  const asked = await client.sent('/inventory/outbound/sale/list');
  expect(asked.at(-1)).toMatchObject({ type: 5, status: ['2', '3'], warehouseId: [], pageSize: 50 });

  await row('0034').click();
  await press(page, '打印');
  await expect(page.getByText('请先选择蓝牙打印机')).toBeVisible();
  expect(await client.sent('/print/business/count')).toEqual([{ businessType: 3, businessId: 74 }]);
  await press(page, '关闭');
  await row('0034').click();
  await press(page, '删除');
  await press(page, '确定');
  await expect(row('0034')).toHaveCount(0);
  expect(await client.sent('/inventory/outbound/sale/del')).toEqual([74]);

  // Whoever leaves the list leaves its filters.
  await press(page, '返回');
  // Codes that come as text mean the same.
  await page.route('**/api/inventory/outbound/sale/list', async (route) => {
    const { item } = await (await route.fetch()).json();
    const list = item.list.map((row: object & { type: number }) => ({ ...row, type: `${row.type}` }));
    await route.fulfill({ json: { code: 0, item: { ...item, list } } });
  });
  await client.open('销售出库单记录');
  await page.getByPlaceholder('单号、条码').fill('XSTH');
  await press(page, '搜索');
  await page.getByRole('button').filter({ hasText: /XSTH/ }).first().click();
  await press(page, '复制');
  await expect(page.getByRole('heading', { name: '复制销售退货单' })).toBeVisible();
});

test('the day on which goods left can be changed on the document', async ({ client, page }) => {
  await client.open('销售出库单详情', { id: 74 });
  await expect(page.getByText('2600.3')).toHaveCount(2);
  await page.getByRole('button', { name: /^出库时间/ }).click();
  await press(page, '确定');
  await expect(page.getByText('修改成功')).toBeVisible();
  expect(await client.sent('/inventory/outbound/sale/ex/date')).toMatchObject([
    { type: 5, subType: 1, busiExTimes: [{ businessId: 74 }] },
  ]);
});
