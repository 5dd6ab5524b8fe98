import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { showBarcode } from './camera';
import { expect, test } from './fixtures';
import { press } from './hands';

type SavedGoods = BodyOf<'/company/goods/save'>;

// The warehouse keeper.
test.use({ user: '13800000003' });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const choose = (page: Page, name: string) => page.getByRole('option', { name, exact: true }).click();

/** What a new goods must have. */
async function fillRequired(page: Page, name: string) {
  await field(page, '产品名称').fill(name);
  await press(page, '选择基本单位');
  await choose(page, '瓶');
  await field(page, '保质期').fill('365');
  await page.getByRole('button', { name: /^类别/ }).click();
  await choose(page, '饮料');
  await field(page, '箱规').fill('1*6*24');
  await field(page, '成本价').fill('2.5');
}

test('a new goods with three units, its prices and a photo', async ({ client, page }) => {
  await client.open('新增商品');
  await press(page, '添加多单位');
  await expect(page.getByText('请先选择基本单位')).toBeVisible();
  await press(page, '完成');
  await expect(page.getByRole('alert').first()).toHaveText('必填项:产品名字 没有填写！');
  await expect(field(page, '产品名称')).toBeFocused();
  await fillRequired(page, '溪澄气泡水');
  await field(page, '成本价').pressSequentially('元');
  await expect(page.getByText('请输入正确的数字！')).toBeVisible();
  await expect(field(page, '成本价')).toHaveValue('2.5');

  await press(page, '添加多单位');
  await press(page, '添加');
  await press(page, '添加');
  await field(page, '多单位1').fill('提');
  await field(page, '多单位1换算值').fill('6');
  await press(page, '选择多单位2');
  await choose(page, '瓶');
  await expect(page.getByText('单位已存在，请重新选择！')).toBeVisible();
  await choose(page, '箱');
  await press(page, '关闭');
  await field(page, '批发价 瓶').fill('3');
  await field(page, '批发价 箱').fill('70');

  const chooser = page.waitForEvent('filechooser');
  await press(page, '产品正面照');
  await press(page, '从相册选取');
  const buffer = readFileSync(join(__dirname, '../assets/icon.png'));
  await (await chooser).setFiles({ name: '正面.png', mimeType: 'image/png', buffer });
  await expect(page.getByRole('button', { name: '查看图片' })).toBeVisible();

  await press(page, '完成');
  await expect(page.getByRole('alert').first()).toHaveText('多单位名字或者换算值不能重复，请修改！');
  await press(page, '添加多单位');
  await field(page, '多单位2换算值').fill('24');
  await press(page, '关闭');
  await field(page, '批发价 箱').fill('70');

  await client.answerNext('/company/goods/save', { result: { code: 1, msg: '仓库正在盘点，不能新增商品' } });
  await press(page, '完成');
  await expect(page.getByText('仓库正在盘点，不能新增商品')).toBeVisible();
  await client.answerNext('/company/goods/save', { delay: 800 });
  await page.getByRole('button', { name: '完成' }).dblclick();
  await expect(page.getByText('商品保存成功，请选择以下操作')).toBeVisible();

  const sent = (await client.sent('/company/goods/save')) as SavedGoods[];
  expect(sent).toHaveLength(2);
  const [, saved] = sent;
  expect(saved).toMatchObject({
    id: null,
    name: '溪澄气泡水',
    unit: '瓶',
    days: '365',
    categoryId: '1',
    arrivePrice: '2.5',
    companyGoodsUnitsList: [
      { unitName: '瓶', value: 1 },
      { unitName: '提', value: '6' },
      { unitName: '箱', value: '24' },
    ],
    companyGoodsImgVoList: [{ companyGoodsImg: { imgName: '正面.png', type: 1 } }],
  });
  const wholesale = saved?.goodsPriceVoList?.filter(({ priceTypeName }) => priceTypeName === '批发价');
  expect(wholesale?.map(({ unit, price }) => [unit, price])).toEqual([
    ['瓶', '3'],
    ['提', 18],
    ['箱', '70'],
  ]);

  await press(page, '返回到商品管理');
  await expect(page.getByText('批发价：3/瓶 18/提 70/箱')).toBeVisible();
});

test('stored goods are changed only after they were loaded, and keep what was not touched', async ({
  client,
  page,
}) => {
  await client.answerNext('/company/goods/detail', { result: { code: 1, msg: '商品正在同步' } });
  await client.open('修改商品', { id: 2 });
  await expect(page.getByText('商品正在同步')).toBeVisible();
  await expect(page.getByRole('button', { name: '完成' })).toHaveCount(0);
  await press(page, '重新加载');

  await expect(field(page, '产品名称')).toHaveValue('禾牧里纯牛奶');
  await expect(page.getByRole('button', { name: '扫码' })).toHaveCount(0);
  await field(page, '保质期').fill('');
  await press(page, '完成');
  await expect(page.getByRole('alert').first()).toHaveText('必填项:保质期 没有填写！');
  await field(page, '保质期').fill('90');
  await press(page, '完成');
  await press(page, '继续编辑');

  const [saved] = (await client.sent('/company/goods/save')) as SavedGoods[];
  expect(saved).toMatchObject({
    id: 2,
    days: '90',
    barcode: '2100345000203',
    goodsSupplier: { supplierName: '禾牧里乳业有限公司' },
    companyGoodsImgVoList: [{ companyGoodsImg: { imgName: '禾牧里纯牛奶.svg' } }],
  });
  expect(saved?.goodsPriceVoList).toHaveLength(6);
});

test('a barcode fills a new goods from the product library; a supplier’s goods is copied', async ({
  client,
  page,
}) => {
  await client.open('新增商品');
  await field(page, '产品条码').fill('2100346000028');
  await expect(page.getByText('从产品库中查出来商品：禾牧里风味酸奶燕麦 是否填充商品信息？')).toBeVisible();
  await press(page, '是');
  await expect(field(page, '产品名称')).toHaveValue('禾牧里风味酸奶燕麦');
  await expect(field(page, '批发价 箱')).toBeVisible();
  await field(page, '产品条码').fill('2100346999999');
  await expect(page.getByText('产品库不存在,请手动输入产品信息！')).toBeVisible();

  await field(page, '产品条码').fill('');
  await press(page, '从产品库选择');
  await press(page, '添加 茶陌冷泡乌龙茶');
  await press(page, '确定');
  await expect(field(page, '产品名称')).toHaveValue('茶陌冷泡乌龙茶');
  await page.getByRole('button', { name: /^类别/ }).click();
  await choose(page, '饮料');
  await field(page, '成本价').fill('3');
  await field(page, '备注').fill('新品');
  await press(page, '完成');
  await press(page, '继续新增');
  await expect(field(page, '产品名称')).toHaveValue('');
  await expect(field(page, '产品条码')).toBeInViewport();

  await client.open('新增商品', { spId: 5, supplierId: 2001 });
  await expect(page.getByRole('heading', { name: '复制商品到我的商品库' })).toBeVisible();
  await client.answerNext('/company/goods/save', { result: { code: 11, msg: '商品已存在', item: 5 } });
  await press(page, '完成');
  await press(page, '复制产品图片');
  await expect(page.getByText('商品复制成功！')).toBeVisible();
  expect(await client.sent('/business/circle/purchase/goods/img/copy')).toMatchObject([{ goodsId: 5 }]);
});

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
  const distant = page.getByText('麦原菜籽油（5L×4）');
  await expect(page.getByText('禾牧里纯牛奶').first()).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 4000);
  await distant.click();
  await press(page, '详情');
  await expect(page.getByRole('heading', { name: '商品详情' })).toBeVisible();
  await press(page, '返回');
  await expect(distant).toBeInViewport();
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

test('a general product is put together from two goods', async ({ client, page }) => {
  await client.open('总产品列表');
  await press(page, '新增总产品');
  await press(page, '保存');
  await expect(page.getByText('请输入总产品名称')).toBeVisible();
  await field(page, '总产品名称：').fill('夏季饮品组合');
  await press(page, '保存');
  await expect(page.getByText('请选择产品')).toBeVisible();

  await page.getByRole('button', { name: '添加商品' }).click();
  await press(page, '添加 溪澄天然饮用水');
  await press(page, '添加 溪澄天然饮用水');
  await expect(page.getByText('该产品已添加,不能重复添加')).toBeVisible();
  await press(page, '添加 禾牧里纯牛奶');
  await press(page, '确定');
  await press(page, '保存');
  await expect(page.getByText('夏季饮品组合')).toBeVisible();

  const [saved] = await client.sent('/company/general/goods/save');
  expect(saved).toMatchObject({
    id: null,
    name: '夏季饮品组合',
    childGoodsList: [{ goodsId: 1 }, { goodsId: 2 }],
  });
  expect(JSON.stringify(saved)).not.toMatch(/basicNumber|priceTypeName|barcode/);

  await page.getByText('夏季饮品组合').click();
  await press(page, '详情');
  await expect(page.getByText('产品名称：溪澄天然饮用水')).toBeVisible();
  await press(page, '返回');
  await page.getByText('夏季饮品组合').click();
  await press(page, '删除');
  await press(page, '确定');
  await expect(page.getByText('删除成功！')).toBeVisible();
});

test.describe('pickers that other documents will open', () => {
  const chosen = async (page: Page) => JSON.parse(await page.locator('#chosen').innerText());

  test.beforeEach(async ({ client, page }) => {
    await page.goto(`${client.url}/${encodeURIComponent('单据控件一览')}?gallery`);
  });

  test('of several goods in the cart one may leave, its quantity never below its step', async ({ page }) => {
    await press(page, '选择单个商品');
    await press(page, '确定');
    await expect(page.getByText('您还未选择商品确定退出选择吗？')).toBeVisible();
    await press(page, '取消');
    await page.getByRole('button', { name: '添加 溪澄天然饮用水' }).first().click();
    await page.getByRole('button', { name: '添加 禾牧里纯牛奶' }).first().click();
    await press(page, '确定');
    await expect(page.getByText('请选择一个商品')).toBeVisible();
    await press(page, '取消');

    await press(page, '已选商品');
    await press(page, '删除 溪澄天然饮用水');
    await press(page, '减少 禾牧里纯牛奶');
    await expect(page.getByText('该商品添加的数量不能小于最小添加值：1')).toBeVisible();
    await field(page, '数量：').fill('5');
    await press(page, '增加 禾牧里纯牛奶');
    await press(page, '关闭');
    await expect(page.getByText('总计：6')).toBeVisible();
    await press(page, '确定');
    expect(await chosen(page)).toMatchObject([{ goodsId: 2, basicNumber: 6 }]);
  });

  test('every tap in the quick picker hands over the whole choice', async ({ page }) => {
    await press(page, '快速选择商品');
    const goods = (name: string) => page.getByRole('checkbox', { name: new RegExp(`^${name}( |$)`) });
    await goods('溪澄天然饮用水').click();
    await goods('禾牧里纯牛奶').click();
    await goods('溪澄天然饮用水').click();
    await expect(goods('禾牧里纯牛奶')).toBeChecked();
    await expect(goods('溪澄天然饮用水')).not.toBeChecked();
    await press(page, '返回');
    expect(await chosen(page)).toMatchObject([{ goodsId: 2 }]);
  });
});
