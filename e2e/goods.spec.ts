import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { field, press } from './hands';

type SavedGoods = BodyOf<'/company/goods/save'>;

// The warehouse keeper.
test.use({ user: '13800000003' });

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
  // Two of three price types: the keeper is not shown what goods cost.
  expect(saved?.goodsPriceVoList).toHaveLength(4);

  // A scanner types into the field that was tapped.
  await field(page, '产品条码').click();
  await page.keyboard.type('2100345999999');
  await expect(field(page, '产品条码')).toHaveValue('2100345999999');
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

test('a general product is put together from two goods', async ({ client, page }) => {
  await client.open('总产品列表');
  await press(page, '新增总产品');
  await press(page, '保存');
  await expect(page.getByText('请输入总产品名称').first()).toBeVisible();
  await field(page, '总产品名称：').fill('夏季饮品组合');
  await press(page, '保存');
  await expect(page.getByText('请选择产品').first()).toBeVisible();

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
