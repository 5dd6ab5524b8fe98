import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { choose, field, goBack, holdBack, press, pressTooSoon, pressTwice, type } from './hands';

type Quotation = BodyOf<'/quotation/save'>;

test.use({ user: '13800000002' });

const row = (page: Page, name: string) =>
  page.getByRole('button', { name: /^报价单：/ }).filter({ hasText: name });

test('a quotation is written with discount and margins, changed and deleted', async ({ client, page }) => {
  await client.open('产品报价单');
  await press(page, '新增报价单');
  await press(page, '选择产品');
  await expect(page.getByText('请先选择价格类型')).toBeVisible();
  await press(page, '完成');
  await expect(page.getByText('请填写报价单名称').first()).toBeVisible();
  await type(page, '报价单名称', '社区店报价');
  await choose(page, '价格类型', '批发价');
  await press(page, '选择产品');
  const picker = page.getByRole('dialog');
  for (const name of ['陶巷酿造酱油', '豆野香脆花生']) {
    await picker
      .getByRole('button', { name: new RegExp(`${name}$`) })
      .first()
      .click();
  }
  await press(page, '确定');
  const prices = field(page, '供货价：');
  await expect(prices).toHaveCount(2);
  await expect(prices.first()).toHaveValue('8.8');

  await type(page, '折扣率', '100.1');
  await expect(field(page, '账期')).toHaveValue('1');
  await expect(field(page, '折扣率')).toHaveValue('100.1');
  await type(page, '账期', '25');
  await expect(field(page, '折扣率')).toHaveValue('103');
  await expect(prices.first()).toHaveValue('9.06');
  await page.getByRole('button', { name: '单位： 瓶' }).click();
  await page.getByRole('option', { name: '箱' }).click();
  await expect(prices.first()).toHaveValue('108.77');
  await prices.last().fill('3');
  await expect(page.getByText('毛利率：-0.17')).toBeVisible();

  await press(page, '完成');
  await expect(page.getByText(/1\.陶巷酿造酱油的毛利率.*\n2\.豆野香脆花生的毛利率/)).toBeVisible();
  await press(page, '返回');
  expect(await client.sent('/quotation/save')).toHaveLength(0);
  await pressTwice(page, '完成');
  await press(page, '确认');
  await expect(row(page, '社区店报价')).toContainText('折扣率：103');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const [saved, ...more] = (await client.sent('/quotation/save')) as Quotation[];
  expect(more).toHaveLength(0);
  expect(saved).toMatchObject({ id: null, customerLevelId: 1, discount: 103, accountPeriod: '25' });
  expect(saved?.quotationItemList).toMatchObject([{ unit: '箱', price: 108.77 }, { price: '3' }]);

  await row(page, '社区店报价').click();
  await press(page, '修改');
  await expect(page.getByRole('heading', { name: '修改报价单' })).toBeVisible();
  await expect(prices.last()).toHaveValue('3');
  await press(page, '删除第2行');
  await type(page, '折扣率', '90');
  await expect(prices).toHaveValue('95.04');
  await press(page, '完成');
  await press(page, '确认');
  await expect(row(page, '社区店报价')).toContainText('折扣率：90');
  await row(page, '社区店报价').click();
  await press(page, '详情');
  await expect(page.getByText('供货价：95.04')).toBeVisible();
  await goBack(page);
  // Deleted, though nobody says so.
  await client.answerNext('/quotation/del', { lose: true });
  await row(page, '社区店报价').click();
  await press(page, '删除');
  await expect(row(page, '社区店报价')).toHaveCount(0);
});

test('a quotation that loaded in part only can’t be saved over', async ({ client, page }) => {
  await client.answerNext('/quotation/item/list', { result: { code: 1, msg: '系统繁忙' } });
  await client.open('新增报价单', { id: 2 });
  await expect(page.getByText('系统繁忙')).toBeVisible();
  await pressTooSoon(page, '完成');
  await expect(field(page, '报价单名称')).toHaveValue('连锁超市报价');
  expect(await client.sent('/quotation/save')).toHaveLength(0);
});

test('a chooser whose records are late or refused does not call itself empty', async ({ client, page }) => {
  const chooser = page.getByRole('dialog').last();
  const open = (row: RegExp) => page.getByRole('button', { name: row }).last().click();
  await client.answerNext('/common/price/type/list', { result: { code: 1, msg: '价格类型暂时无法读取' } });
  const letTypesCome = await holdBack(page, '/common/price/type/list');
  await client.open('新增报价单');
  await open(/^价格类型/);
  await expect(chooser.getByText('正在加载')).toBeVisible();
  letTypesCome();
  await expect(chooser.getByText('价格类型暂时无法读取')).toBeVisible();
  await chooser.getByRole('button', { name: '重新加载' }).click();
  await expect(chooser.getByRole('radio', { name: '批发价' })).toBeVisible();

  const letWorkersCome = await holdBack(page, '/common/company/worker/list');
  await client.open('新增取单');
  await open(/^取单人/);
  await expect(chooser.getByText('正在加载')).toBeVisible();
  letWorkersCome();
  await expect(chooser.getByText('孙磊')).toBeVisible();
});

test('goods that are added to a longer quotation come into view', async ({ client, page }) => {
  const list = Array.from({ length: 8 }, (_, id) => ({
    id,
    goodsId: 900 + id,
    goodsName: `${id}`,
    price: 1,
  }));
  await client.answerNext('/quotation/item/list', { result: { code: 0, item: { list, total: 8 } } });
  await client.open('新增报价单', { id: 1 });
  await press(page, '选择产品');
  await press(page, '添加 溪澄天然饮用水');
  await press(page, '确定');
  await expect(page.getByText('溪澄天然饮用水')).toBeInViewport();
});
