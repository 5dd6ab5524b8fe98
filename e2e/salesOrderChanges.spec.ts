import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { answered, press, pressTooSoon } from './hands';

type ChangedOrder = BodyOf<'/business/sale/save'>;

test.use({ user: '13800000002' });

test('a stored order is changed and sent whole; one that did not load can’t be saved', async ({
  client,
  page,
}) => {
  await client.answerNext('/business/sale/detail', { result: { code: 1, msg: '服务繁忙' } });
  await client.open('修改销售订单', { id: 30 });
  await expect(page.getByText('服务繁忙')).toBeVisible();
  await press(page, '下一步');
  await pressTooSoon(page, '保存');
  await press(page, '上一步');

  await page.getByRole('textbox', { name: '数量:桶' }).first().fill('9');
  await press(page, '下一步');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '修改销售订单' })).toBeHidden();
  const [order] = (await client.sent('/business/sale/save')) as ChangedOrder[];
  expect(order).toMatchObject({ id: 30, status: 2 });
  expect(order?.saleBusinessItemVoList[0]).toMatchObject({ goodsName: '陶巷料酒' });
});

test('changes to a stored order wait on the device, and go on with that order whichever is opened', async ({
  client,
  page,
}) => {
  await client.open('修改销售订单', { id: 30 });
  await page.getByRole('textbox', { name: '数量:桶' }).first().fill('9');
  await page.getByRole('button', { name: '返回' }).first().click();
  await press(page, '退出');
  await expect(page.getByRole('heading', { name: '应用', exact: true })).toBeVisible();

  await client.open('修改销售订单', { id: 31 });
  const terms = answered(page, '/common/customer/get/one', '/customer/promotion/list');
  await press(page, '继续');
  await expect(page.getByRole('textbox', { name: '数量:桶' }).first()).toHaveValue('9');
  await terms;
  await press(page, '下一步');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '修改销售订单' })).toBeHidden();
  expect(await client.sent('/business/sale/save')).toMatchObject([{ id: 30 }]);

  await client.open('修改销售订单', { id: 31 });
  await expect(page.getByRole('button', { name: /^客户名称:./ })).toBeVisible();
  await expect(page.getByText('本地缓存存在已编辑未保存单据')).toHaveCount(0);
});
