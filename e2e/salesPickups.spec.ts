import { expect, test } from './fixtures';
import { goBack, press, pullDown, ready, type } from './hands';

test.use({ user: '13800000002' });

test('documents are taken out, one without a number by a note', async ({ client, page }) => {
  await client.open('业务取单');
  await press(page, '新增');
  await press(page, '保存');
  await expect(page.getByText('请选择取单人').first()).toBeVisible();
  await page.getByRole('button', { name: /^取单人/ }).click();
  await type(page, '请输入查询值', '孙');
  await expect(page.getByRole('option')).toHaveCount(1);
  await page.getByRole('option', { name: '孙磊' }).click();
  await press(page, '保存');
  await expect(page.getByText('没有单据时，请填写备注').first()).toBeVisible();
  await type(page, '备注', '手写单一张');

  const documents = page.getByRole('checkbox');
  await press(page, '选择单据');
  await documents.nth(0).click();
  await documents.nth(2).click();
  await press(page, '确定');
  const cards = page.getByRole('button', { name: /^客户名称：/ });
  await expect(cards).toHaveCount(2);
  await expect(page.getByRole('textbox', { name: '备注' })).toHaveCount(0);
  await press(page, '选择单据');
  await expect(documents.nth(2)).toBeChecked();
  await press(page, '返回');
  await client.answerNext('/worker/business/batch/save', { delay: 400 });
  await page.getByRole('button', { name: '保存', exact: true }).dblclick();
  await expect(page.getByText('待还单')).toHaveCount(4);

  await press(page, '新增');
  await page.getByRole('button', { name: /^取单人/ }).click();
  await page.getByRole('option', { name: '马俊杰' }).click();
  await type(page, '备注', '手写单一张');
  await client.answerNext('/worker/business/batch/save', { lose: true });
  await press(page, '保存');
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  // Whoever looks whether it was stored finds it.
  await goBack(page);
  await expect(page.getByText('非系统单据').first()).toBeVisible();
  await expect(page.getByText('手写单一张')).toBeVisible();
  const sent = await client.sent('/worker/business/batch/save');
  expect(sent).toMatchObject([
    [
      { takerName: '孙磊', businessCode: expect.stringMatching(/^XSCK/) },
      { takerName: '孙磊', businessCode: expect.stringMatching(/^XSCK/) },
    ],
    [{ takerName: '马俊杰', businessId: null, note: '手写单一张' }],
  ]);
  await client.open('销售出库单记录');
  await expect(page.getByText('(待还单)').first()).toBeVisible();
});

test('targets are read and deleted, promotions read', async ({ client, page }) => {
  await client.open('客户目标');
  const rows = page.getByRole('button', { name: /^客户：/ });
  await expect(rows.first()).toContainText(/月度.*目标额：1 万.*业务员：李晓峰/);
  const name = '阿娟便利店（河堤路店）';
  await ready(page);
  await rows.first().click();
  await press(page, '删除');
  await expect(page.getByText('是否确定删除')).toBeVisible();
  await press(page, '取消');
  expect(await client.sent('/customer/target/del')).toHaveLength(0);
  await ready(page);
  await rows.first().click();
  await press(page, '删除');
  await press(page, '确定');
  await expect(rows.filter({ hasText: name })).toHaveCount(0);
  expect(await client.sent('/customer/target/del')).toEqual([[1]]);
  await pullDown(page);
  await expect
    .poll(async () => (await client.sent('/customer/target/list')).at(-1))
    .toMatchObject({ pageSize: 20, condition: '' });

  await client.open('促销活动');
  await type(page, '活动名称、品牌', ' 赠 ');
  const promotions = page.getByRole('button', { name: /^活动名称：/ });
  await expect(promotions).toHaveCount(1);
  await promotions.click();
  await expect(page.getByText('满赠商品：禾牧里酸奶')).toBeVisible();
  await expect(page.getByText('优惠额：')).toHaveCount(0);
});
