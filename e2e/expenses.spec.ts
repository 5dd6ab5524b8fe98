import { expect, test } from './fixtures';
import { addPhoto, press, pressTwice, shop, type } from './hands';

// A salesman.
test.use({ user: '13800000002' });

test('an expense is applied for with photos, approved, audited and booked to the customer', async ({
  client,
  page,
}) => {
  const fees = async () => {
    await client.open('新增收款', { customerId: 1 });
    const balance = page.getByText(/费用余额：[1-9]/);
    await expect(balance).toBeVisible();
    return Number((await balance.textContent())?.replace('费用余额：', ''));
  };
  const before = await fees();

  await client.open('费用管理');
  await press(page, '新增费用');
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: shop }).click();
  await press(page, '确认');
  await page.getByRole('button', { name: /^门店名称/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: shop }).click();
  await press(page, '确认');
  await type(page, '活动名称', '新品进场');
  await type(page, '费用金额', '300.5');
  await addPhoto(page, '收货单：', '收货.png');
  await press(page, '完成');
  await expect(page.getByText('扣款凭证必填，请上传！').first()).toBeVisible();
  await addPhoto(page, '扣款凭证：', '扣款.png');
  const listed = { id: 907, goodsId: 2, goodsName: '禾牧里纯牛奶', unit: '盒' };
  await client.answerNext('/common/company/goods/list4', {
    result: { code: 0, item: { list: [listed], total: 1 } },
  });
  await press(page, '促销商品');
  await page.getByRole('checkbox', { name: /禾牧里纯牛奶/ }).click();
  await press(page, '返回');
  await pressTwice(page, '完成');

  const row = page.getByRole('button').filter({ hasText: '新品进场' });
  await expect(row).toHaveCount(1);
  expect(await client.sent('/customer/cost/save')).toMatchObject([{ costGoodsVoList: [listed] }]);
  for (const [state, step, next] of [
    ['待批复', '审批通过', '待审核'],
    ['待审核', '审核', '待上账'],
    ['待上账', '上账', '已上账'],
  ] as const) {
    await row.click();
    await press(page, `详情(${state})`);
    await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(2);
    await press(page, step);
    await expect(row).toContainText(next);
  }
  await expect(row).toContainText('上账金额：300.5');
  expect(await fees()).toBeCloseTo(before + 300.5, 2);
});
