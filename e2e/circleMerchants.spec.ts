import { expect, test } from './fixtures';
import { press, type } from './hands';

test('a merchant nearby is found, rated once and shown on the map', async ({ client, page }) => {
  await client.open('找经销商');
  const merchant = page.getByRole('button', { name: /惠济丰源商贸/ });
  await expect(merchant).toContainText('未评价');
  await merchant.click();
  await press(page, '评价');
  await page.getByRole('radio', { name: '销售额 4星' }).click();
  await press(page, '保存');
  await expect(page.getByText('请评价成长潜力').first()).toBeVisible();
  for (const name of ['成长潜力', '运营能力', '诚信度'])
    await page.getByRole('radio', { name: `${name} 4星` }).click();
  await client.answerNext('/common/business/circle/eveluation/save', { lose: true });
  await press(page, '保存');
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  await press(page, '保存');
  await expect(page.getByText('上次提交后没有收到答复')).toBeVisible();
  await press(page, '取消');
  expect(await client.sent('/common/business/circle/eveluation/save')).toEqual([
    { companyInfoId: 4, item1Score: 4, item2Score: 4, item3Score: 4, item4Score: 4 },
  ]);
  await press(page, '取消');

  await type(page, '公司名称、联系方式、品牌', '惠济');
  await expect(merchant).toContainText('4分');
  await merchant.click();
  await press(page, '查看评价');
  await expect(page.getByText('运营能力：4')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.getByRole('tab', { name: '地图显示' }).click();
  await expect(page.locator('.leaflet-marker-icon').getByText('惠济丰源商贸')).toBeVisible();
});

test.describe('without a position', () => {
  test.use({ permissions: [] });
  test('merchants are looked for in a region that the user names', async ({ client, page }) => {
    await client.open('找经销商');
    await expect(page.getByText('获取定位失败，请手动选择省市区！')).toBeVisible();
    await page.getByRole('tab', { name: '地图显示' }).click();
    await expect(page.getByText('请先选择省市区').first()).toBeVisible();
    await page.getByRole('button', { name: /^省市区/ }).click();
    await page.getByRole('dialog').getByText('河南省', { exact: true }).click();
    await press(page, '关闭');
    await expect(page.getByRole('button', { name: /中原快线物流/ })).toBeVisible();
    expect((await client.sent('/business/circle/info/search/merchant/list'))[0]).toMatchObject({
      provinceId: '410000',
      cityId: '',
      countyId: '',
    });
  });
});

test('a follow ends without taking others along', async ({ client, page }) => {
  await client.open('我的关注');
  const followed = page.getByRole('button', { name: /郑北粮油批发/ });
  await page.getByRole('button', { name: /金桥路3号/ }).click();
  await expect(page.getByText('当前关注没有设置经纬度，无法查看！')).toBeVisible();
  await followed.click();
  await press(page, '详情');
  await expect(page.getByText('潜在客户', { exact: true }).last()).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await followed.click();
  await press(page, '取消关注');
  await expect(followed).toHaveCount(0);
  await expect(page.getByRole('button', { name: /惠济丰源商贸/ })).toBeVisible();
});

test('a refused application of a distributor is told', async ({ client, page }) => {
  await client.open('本地经销商');
  await client.answerNext('/business/circle/local/distributor/enter/apply/save', {
    result: { code: 5, msg: '企业尚未认证' },
  });
  await press(page, '加入经销商');
  await expect(page.getByText('企业尚未认证')).toBeVisible();
});
