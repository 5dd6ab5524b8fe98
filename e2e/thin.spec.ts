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
