import { expect, test } from './fixtures';
import { press, type } from './hands';

test('the portal finds products, merchants nearby and certificates', async ({ client, page }) => {
  await client.open();
  await type(page, '品名/品牌/条码/生产厂家', '溪澄');
  await press(page, '搜索');
  await expect(page.getByText('溪澄苏打水400ml')).toBeVisible();
  await page.getByRole('link', { name: '详情' }).click();
  await expect(page.getByText('溪澄天然饮用水550ml的供货商列表')).toBeVisible();
  await page.keyboard.press('Escape');

  await page.getByRole('button', { name: '搜索范围 产品' }).last().click();
  await page.getByRole('radio', { name: '商家' }).click();
  const addresses = page.getByRole('button', { name: /^在地图上查看/ });
  await expect(addresses.first()).toHaveAccessibleName('在地图上查看 新城路7号');
  await expect(page.getByText('豆野香脆花生')).toHaveCount(0);
  await page.getByRole('button', { name: /金桥路3号/ }).click();
  await expect(page.getByText('商户没有设置经纬度，不能查看位置和导航！')).toBeVisible();

  await page.getByRole('button', { name: '搜索范围 商家' }).click();
  await page.getByRole('radio', { name: '证件' }).click();
  await expect(page.getByText('批次报告：').first()).toBeVisible();
  await page.getByRole('link', { name: '查看' }).first().click();
  await expect(page.getByText('P01')).toBeVisible();
});

test.describe('without a position', () => {
  test.use({ permissions: [], user: '' });
  test('a guest finds products all the same, and signs in to see who sells them', async ({
    client,
    page,
  }) => {
    await client.open('首页搜索页', { selectedValue: '产品', searchVal: '牛奶' });
    await expect(page.getByText('禾牧里纯牛奶250ml')).toBeVisible();
    expect(await client.sent('/app/portal/index/search/products')).toEqual([
      { currentPage: 1, pageSize: 30, kw: '牛奶', location: '' },
    ]);
    await page.getByRole('link', { name: '未登录' }).click();
    await expect(page).toHaveURL(/%E7%99%BB%E5%BD%95/);
  });
});
