import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { press, type } from './hands';

test.use({ user: '13800000002' });

async function answer(page: Page, path: string, item: unknown) {
  const sent: unknown[] = [];
  await page.route(`**/api${path}`, (route) => {
    sent.push(route.request().postDataJSON());
    return route.fulfill({ json: { code: 0, item } });
  });
  return sent;
}

test('transfer', async ({ client, page }) => {
  await answer(page, '/common/warehouse/access/list', [
    { id: 1, name: '主仓库', major: 1 },
    { id: 2, name: '车载仓' },
  ]);
  const sent = await answer(page, '/inventory/allocate/order/by/goods/save', 1);
  await client.open('新增调拨');
  await press(page, '添加产品');
  await expect(page.getByText('请先选择出库仓库！')).toBeVisible();
  await page.getByRole('button', { name: /^出库仓库/ }).click();
  await page.getByRole('radio', { name: '主仓库' }).click();
  await page.getByRole('button', { name: /^入库仓库/ }).click();
  await page.getByRole('radio', { name: '车载仓' }).click();
  await press(page, '添加产品');
  await page.getByRole('dialog').getByText('豆野香脆花生').first().click();
  await press(page, '确定');
  await page.getByRole('dialog').last().getByRole('textbox', { name: /^数量/ }).last().fill('30');
  await page.getByRole('dialog').last().getByRole('button', { name: '确定' }).click();
  await press(page, '确定');
  await expect(page.getByText('数量: 30')).toBeVisible();
  await press(page, '操作');
  await page.getByRole('button', { name: '完成' }).click();
  await expect.poll(() => sent).toMatchObject([{ totalNumber: 30, warehouseId1: 1, warehouseId: 2 }]);
});

test('receipt', async ({ client, page }) => {
  const open = {
    id: 4,
    code: 'XS0004',
    type: 5,
    subType: 1,
    merchantName: '阿娟便利店',
    totalAmount: 100,
    subCost: 10,
  };
  await answer(page, '/payment/business/receipt/list', { list: [open], total: 1 });
  const sent = await answer(page, '/payment/save', 1);
  await client.open('新增收款', { customerId: 1, customerName: '阿娟便利店' });
  await press(page, '添加单据');
  await page.getByRole('button', { name: /XS0004/ }).click();
  await type(page, '资金抵扣:', '20');
  await expect(page.getByRole('textbox', { name: '本次收款:' })).toHaveValue('70');
  await type(page, '收款金额:', '70');
  await press(page, '操作');
  await page.getByRole('button', { name: '完成' }).click();
  await expect.poll(() => sent).toMatchObject([{ status: 1, payableMoney: 70, paidMoney: 70 }]);
});
