import { expect, test } from './fixtures';
import { bags, chooseCustomer, pickGoods, press, shop, type } from './hands';

test.use({ user: '13800000002' });

test('wrong values, a refusal and a lost network leave the order as it is; two presses send one', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await press(page, '销');
  await expect(page.getByText('请选择客户')).toBeVisible();
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags]);
  await press(page, '下一步');
  await type(page, '使用资金', '9999');
  await press(page, '完成');
  // The toast goes by itself, the mark at the field once that has changed.
  const mark = page.locator('[role="alert"]:not([aria-live])');
  await expect(mark).toHaveText('使用资金(9999)不能大于可用资金(229.29)');
  await type(page, '使用资金', '');
  await expect(mark).toHaveCount(0);
  await type(page, '收款额', '60');
  await press(page, '完成');
  await expect(page.getByText(/^账户总额\(60\)\+使用资金\(0\).*大于总金额\(52.8\)/)).toBeVisible();
  await type(page, '收款额', '50');
  expect(await client.sent('/app/sale/save')).toHaveLength(0);

  // Nothing can be changed while the order is out.
  await client.answerNext('/app/sale/save', { result: { code: 1, msg: '库存不足' }, delay: 1000 });
  const back = await page.getByRole('button', { name: '上一步' }).boundingBox();
  await press(page, '完成');
  await page.mouse.click((back?.x ?? 0) + 20, (back?.y ?? 0) + 20);
  await expect(page.getByText('库存不足')).toBeVisible();
  await expect(page.getByRole('textbox', { name: '收款额' })).toHaveValue('50');
  await page.context().setOffline(true);
  await press(page, '完成');
  await expect(page.getByText(/^接口请求出错/)).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByRole('textbox', { name: '收款额' })).toHaveValue('50');

  await client.answerNext('/app/sale/save', { delay: 1000 });
  await page.getByRole('button', { name: '完成' }).dblclick();
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  expect(await client.sent('/app/sale/save')).toHaveLength(2);
  // The saved order offers no draft.
  await client.open('新增销售单');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
});

test('an order whose answer was lost is sent again only when the user says so, after a reload too', async ({
  client,
  page,
}) => {
  const save = async () => {
    await press(page, '下一步');
    await press(page, '完成');
  };
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags]);
  await client.answerNext('/app/sale/save', { lose: true });
  await save();
  await expect(page.getByText(/^接口请求出错/)).toBeVisible();
  await press(page, '完成');
  await expect(page.getByText(/可能已经成功/)).toBeVisible();
  await press(page, '取消');

  await page.reload();
  await expect(page.getByText(/可能已经保存成功[\s\S]*是否继续？/)).toBeVisible();
  await press(page, '继续订单');
  await expect(page.getByRole('button', { name: `客户名称：${shop}` })).toBeVisible();
  await page.waitForLoadState('networkidle');
  await save();
  expect(await client.sent('/app/sale/save')).toHaveLength(1);
  await press(page, '再次提交');
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  expect(await client.sent('/app/sale/save')).toHaveLength(2);
});

test('a new order is in the list that follows, whatever was searched for there before', async ({
  client,
  page,
}) => {
  await client.open('销售订单记录');
  await page.getByPlaceholder('客户名/单号/产品名/条码').fill('三合');
  await press(page, '搜索');
  await page.getByText(/XS\d{6}0038/).click();
  await press(page, '修改(未审核)');
  await page.getByRole('textbox', { name: /^数量/ }).first().fill('7');
  await press(page, '返回');
  await press(page, '退出');
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags]);
  await press(page, '下一步');
  await press(page, '完成');
  await expect(page.getByRole('button').filter({ hasText: shop }).first()).toContainText('52.8');
});

test('a refused save marks all lines that are wrong until they are right', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags, { name: '麦原小麦粉', large: '2', dated: true }]);
  const prices = page.getByRole('textbox', { name: '价格:' });
  await prices.first().fill('');
  await page.getByRole('textbox', { name: '生产日期：' }).last().fill('');
  await press(page, '下一步');
  await press(page, '完成');
  await expect(page.getByText('麦原小麦粉的生产日期不能为空')).toBeVisible();
  await press(page, '上一步');
  const marks = page.getByRole('alert');
  await expect(marks.getByText('生产日期不能为空', { exact: true })).toBeVisible();
  await expect(marks.getByText('没有填写价格', { exact: true })).toBeVisible();
  for (const price of await prices.all()) await price.fill('4');
  await expect(marks.getByText('没有填写价格', { exact: true })).toHaveCount(0);
});
