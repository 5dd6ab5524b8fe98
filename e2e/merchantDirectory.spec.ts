import { expect, test } from './fixtures';
import { press, type } from './hands';

test('a store is published with what is known of the merchant, changed and deleted', async ({
  client,
  page,
}) => {
  await client.open('商圈');
  await press(page, '发布商户');
  await press(page, '新增发布');
  await press(page, '发布门店信息');
  await press(page, '保存');
  await expect(page.getByText('名字为必填项，请填写！').first()).toBeVisible();
  // What is typed while the service looks for the number is not lost.
  await client.answerNext('/business/circle/merchant/publish/list/by/phone', { delay: 1500 });
  await type(page, '联系电话', '13903712003');
  await type(page, '门店名称', '丰源直营店');
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /惠济丰源商贸/ })
    .click();
  await press(page, '覆盖');
  await expect(page.getByRole('textbox', { name: '联系人', exact: true })).toHaveValue('鲁燕');
  await press(page, '保存');
  await expect(page.getByText('经营面积为必填项，请填写！').first()).toBeVisible();
  await type(page, '经营面积', '85');
  await press(page, '保存');
  const store = page.getByRole('button', { name: /丰源直营店/ });
  await expect(store).toContainText('门店');
  const [body] = await client.sent('/business/circle/merchant/publish/save');
  expect(body).toMatchObject({ type: 3, publishId: null, location: '34.8739,113.6203', businessArea: '85' });

  await store.click();
  await press(page, '查看评价');
  await expect(page.getByRole('heading', { name: '商户评价信息' })).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await store.click();
  await press(page, '删除');
  await press(page, '确定');
  await expect(store).toHaveCount(0);
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(page.getByRole('tab', { name: '商圈' })).toBeVisible();
});

test('a record that did not load is not saved over, and keeps what the form does not show', async ({
  client,
  page,
}) => {
  await client.answerNext('/business/circle/merchant/publish/detail', {
    result: { code: 1, msg: '请稍后再试' },
  });
  await client.open('商圈模块');
  await page.getByRole('button', { name: /中原快线物流/ }).click();
  await press(page, '编辑');
  await expect(page.getByText('请稍后再试').first()).toBeVisible();
  await press(page, '重新加载');
  await press(page, '保存');
  await expect(page.getByText('起点未选择，请选择！').first()).toBeVisible();
  for (const [end, city] of [
    ['起点', '郑州市'],
    ['终点', '洛阳市'],
  ] as const) {
    await page.getByRole('button', { name: new RegExp(`^${end}`) }).click();
    const regions = page.getByRole('dialog');
    await regions.getByText('河南省', { exact: true }).click();
    await regions.getByText(city, { exact: true }).click();
    await press(page, '关闭');
    await expect(page.getByText(`${end}未选择，请选择！`)).toHaveCount(0);
  }
  await page.getByRole('button', { name: '返回' }).last().click();
  await press(page, '继续填写');
  await press(page, '保存');
  await expect(page.getByRole('button', { name: '新增发布' })).toBeVisible();
  const [body] = await client.sent('/business/circle/merchant/publish/save');
  expect(body).toMatchObject({
    publishId: 10,
    brandStr: '溪澄、禾牧里',
    contents: [{ content1Bigint: '410100', content2Bigint: '410300' }],
  });
});
