import { expect, test } from './fixtures';
import { addPhoto, choose, pickGoods, press, type } from './hands';

test('coupons are claimed once and stand where they can be spent', async ({ client, page }) => {
  await client.open('优惠券');
  await expect(page.getByText('满400可用')).toBeVisible();
  await expect(page.getByText('满1000可用')).toHaveCount(0);
  await page.getByRole('tab', { name: '待使用' }).click();
  await expect(page.getByText('满1000可用')).toBeVisible();
  await press(page, '领券中心');
  await press(page, '立即领取 溪澄饮品有限公司 30');
  await expect(page.getByText('优惠券领取成功！')).toBeVisible();
  // The second half of a double tap claims nothing, a tap after it is told why not.
  await expect(async () => {
    await press(page, '立即领取 溪澄饮品有限公司 30');
    await expect(page.getByText('该优惠券已经领取过了！')).toBeVisible({ timeout: 500 });
  }).toPass();
  await client.answerNext('/business/circle/coupon/claim/claimed/list', { delay: 2000 });
  await page.getByRole('tab', { name: '已领取' }).click();
  // What is still on its way is not missing.
  await expect(page.getByText('请稍等').first()).toBeVisible();
  await expect(page.getByText('满600可用')).toBeVisible();
  await expect(page.getByText('已过期')).toBeVisible();

  await client.open('供货商优惠券', { supplierId: 2000, supplierName: '溪澄饮品' });
  await expect(page.getByText('暂无数据')).toBeVisible();
  await page.getByRole('tab', { name: '已过期' }).click();
  await expect(page.getByText('满200可用')).toBeVisible();
  await press(page, '商圈');
  await expect(page.getByRole('heading', { name: '商圈' })).toBeVisible();
});

test('a company that asks to buy is refused, or taken as a customer', async ({ client, page }) => {
  await client.open('账户关系请求');
  await page.getByRole('button', { name: /城南小站便利店/ }).click();
  await press(page, '查看位置');
  await expect(page.getByText('商户没有设置经纬度，不能查看位置和导航！')).toBeVisible();
  await page.getByRole('button', { name: /城南小站便利店/ }).click();
  await press(page, '拒绝');
  await press(page, '确定');
  await expect(page.getByRole('button', { name: /城南小站便利店.*已拒绝/ })).toBeVisible();

  await page.getByRole('button', { name: /春和百货商行/ }).click();
  await press(page, '通过');
  await press(page, '保存');
  await expect(page.getByText('请选择客户等级！').first()).toBeVisible();
  await choose(page, '客户等级', 'B级客户');
  await choose(page, '客户类型', '零售终端');
  await choose(page, '结算类型', '账期');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '账户关系请求' })).toBeVisible();
  await expect(page.getByRole('button', { name: /春和百货商行/ })).toHaveCount(0);
  expect(await client.sent('/business/circle/supplier/supplier/relate/approve')).toMatchObject([
    {
      customerCreateType: 1,
      customerName: '春和百货商行',
      customerLevelId: 5,
      settlement: 4,
      countyId: 410105,
      supplierApplyId: 1,
    },
  ]);
});

test('an appeal names an area, goods and a proof, and is listed', async ({ client, page }) => {
  await client.open('产品经销申诉');
  await press(page, '新增');
  await press(page, '完成');
  await expect(page.getByText('请先选择产品').first()).toBeVisible();
  await expect(page.getByText('请先选择业务区域').first()).toBeVisible();
  await press(page, '添加产品');
  await expect(page.getByText('请先选择品牌')).toBeVisible();
  await page.getByRole('button', { name: /^业务区域/ }).click();
  for (const name of ['河南省', '郑州市', '金水区'])
    await page.getByRole('dialog').getByText(name, { exact: true }).click();
  await page.getByRole('button', { name: /^经营品牌/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: /溪澄/ }).first().click();
  await press(page, '确认');
  await pickGoods(page, '添加产品', [{ name: '溪澄', small: '1' }]);
  await expect(page.getByText('箱规：')).toBeVisible();
  await type(page, '申诉人电话', '13800000001');
  await addPhoto(page, '上传凭证：', 'proof.png');
  await press(page, '完成');
  await expect(page.getByText('保存成功')).toBeVisible();
  expect(await client.sent('/business/circle/goods/appeal/save')).toMatchObject([
    {
      districtList: ['410000', '410100', '410105'],
      brandId: expect.any(Number),
      goods: [{ goodsId: expect.any(Number), goodsName: expect.stringContaining('溪澄') }],
      miniioFile: { url: expect.any(String) },
      files: null,
    },
  ]);
});

test('a supplier sees what a customer holds and sells of his goods', async ({ client, page }) => {
  await client.open('客户数据');
  await page
    .getByRole('button', { name: /阿娟便利店/ })
    .first()
    .click();
  await press(page, '详情');
  await expect(page.getByRole('heading', { name: /\[数据查看\]$/ })).toBeVisible();
  await page.getByText('库存：').first().click();
  await expect(page.getByText('门店库房')).toBeVisible();
  await press(page, '关闭');
  await page.getByRole('tab', { name: '销售' }).click();
  await page.getByRole('button', { name: /数量/ }).first().click();
  await press(page, '查看热点地图');
  await expect(page.getByRole('heading', { name: '产品热点地图' })).toBeVisible();
});
