import type { Page } from '@playwright/test';
import { showBarcode } from './camera';
import { expect, test } from './fixtures';
import { press, scroll } from './hands';

// The warehouse keeper.
test.use({ user: '13800000003' });

const choose = (page: Page, name: string) => page.getByRole('option', { name, exact: true }).click();

test('the camera reads EAN-13, Code 128 and QR codes, and finds the goods', async ({ client, page }) => {
  await showBarcode(page.context(), 'EAN-13', '2100345000203');
  await client.open('商品管理');
  await press(page, '扫码');
  await expect(page.getByRole('heading', { name: '商品详情' })).toBeVisible();
  await expect(page.getByText('产品名称：禾牧里纯牛奶')).toBeVisible();

  for (const [format, text] of [
    ['Code128', 'BSV-2026-77'],
    ['QRCode', 'https://example.com/77'],
  ] as const) {
    await showBarcode(page.context(), format, text);
    await client.open('商品管理');
    await press(page, '扫码');
    await expect(page.getByText(`条码：${text} 未查询出商品，去新增商品！`)).toBeVisible();
  }
  await press(page, '去新增');
  await expect(page.getByRole('heading', { name: '新增商品' })).toBeVisible();
});

test('the goods list is filtered, and its goods put on the shelf and deleted', async ({ client, page }) => {
  await client.open('商品管理');
  const list = () => client.sent('/company/goods/list');
  await expect(page.getByText('禾牧里纯牛奶').first()).toBeVisible();
  expect(await list()).toEqual([{ condition: '', currentPage: 1, pageSize: 50, sortRule: null }]);

  await page.getByRole('button', { name: '筛选 2' }).click();
  await choose(page, '上架');
  await press(page, '确认');
  await expect(page.getByText('暂无数据')).toBeVisible();
  expect((await list()).at(-1)).toMatchObject({ online: '1' });
  await page.getByRole('button', { name: '筛选 2' }).click();
  await choose(page, '全部');
  await press(page, '确认');

  await page.getByText('禾牧里纯牛奶').first().click();
  await press(page, '商品上架');
  await expect(page.getByText('商品是否上架')).toBeVisible();
  await press(page, '确认');
  await expect(page.getByText('状态修改成功')).toBeVisible();
  expect(await client.sent('/company/goods/online/set')).toEqual([{ id: 2, online: 1 }]);

  await page.getByText('禾牧里纯牛奶').first().click();
  await press(page, '删除');
  await press(page, '确定');
  await expect(page.getByText('商品还有库存，不能删除')).toBeVisible();
  await expect(page.getByText('禾牧里纯牛奶').first()).toBeVisible();
});

test('a list keeps its place while another screen covers it', async ({ client, page }) => {
  await client.open('商品管理');
  const distant = page.getByText('净朗抽纸（100抽×24）');
  await expect(page.getByText('禾牧里纯牛奶').first()).toBeVisible();
  await scroll(page, 4000);
  await distant.click();
  await press(page, '详情');
  await expect(page.getByRole('heading', { name: '商品详情' })).toBeVisible();
  await press(page, '返回');
  await expect(distant).toBeInViewport();
});

test('a list goes on by itself until it fills a tall screen', async ({ client, page }) => {
  await page.setViewportSize({ width: 390, height: 9000 });
  await client.open('商品管理');
  await expect(page.getByText('请上滑加载内容')).toBeAttached();
  const sizes = async () => {
    const asked = (await client.sent('/company/goods/list')) as { pageSize: number }[];
    return asked.map(({ pageSize }) => pageSize);
  };
  await expect.poll(sizes).toEqual([50, 100]);
});

test('a slow search says that the rows are still the old ones', async ({ client, page }) => {
  await client.open('商品管理');
  await expect(page.getByText('禾牧里纯牛奶').first()).toBeVisible();
  await client.answerNext('/company/goods/list', { delay: 1500 });
  await page.getByPlaceholder('品名/条码/品牌').fill('花生');
  await expect(page.getByText('请稍等')).toBeVisible();
  await expect(page.getByText('禾牧里纯牛奶')).toHaveCount(0);
  await expect(page.getByText('请稍等')).toBeHidden();
});

test('a barcode scanned into a search takes the place of the one before', async ({ client, page }) => {
  await client.open('商品管理');
  const search = page.getByPlaceholder('品名/条码/品牌');
  for (const barcode of ['2100345000203', '2100345000401']) {
    await search.click();
    await page.keyboard.type(`${barcode}\n`);
    await expect(search).toHaveValue(barcode);
  }
});
