import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import type { Client } from './client';
import { expect, test } from './fixtures';
import { chooseCustomer, press, pressTooSoon, shop, type } from './hands';

type Adjustment = BodyOf<'/business/sale/adjust/save'>;

test.use({ user: '13800000002' });

const rows = (page: Page) => page.getByRole('button', { name: /^客户名称：/ });

/** What the customer has with us, as the next order for him tells it. */
async function fundOf(client: Client, page: Page): Promise<number> {
  await client.open('新增销售单');
  await chooseCustomer(page);
  const bar = page.getByRole('button', { name: new RegExp(`${shop}.* 资金`) });
  return Number((await bar.getAttribute('aria-label'))?.split('资金')[1]);
}

test('an adjustment is entered, changed and audited, and its audit taken back', async ({ client, page }) => {
  const before = await fundOf(client, page);
  await client.open('销售调整单编辑');
  await press(page, '添加商品');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: shop }).click();
  await press(page, '确认');
  await press(page, '保存');
  await expect(page.getByRole('alert').filter({ hasText: '请选择业务员' }).first()).toBeVisible();
  await page.getByRole('button', { name: /^业务员/ }).click();
  await page.getByRole('radio', { name: '李晓峰' }).click();
  await press(page, '添加商品');
  await page.getByRole('dialog').getByText('豆野香脆花生').first().click();
  await press(page, '确定');
  const asked = page.getByRole('dialog').last();
  await asked.getByRole('textbox', { name: /^数量/ }).last().fill('12');
  await asked.getByRole('button', { name: '确定' }).click();
  await press(page, '确定');
  await type(page, '现售价:', '4');
  await expect(page.getByText('差额(元): -4.8')).toBeVisible();

  // The picker shows the price of the sale, and leaves the present one.
  await press(page, '添加商品');
  await page.getByRole('dialog').getByText('豆野香脆花生').first().click();
  const price = page.getByRole('textbox', { name: '价格：' }).last();
  await expect(price).toHaveValue('4.4');
  await price.fill('4.5');
  await press(page, '确定');
  await press(page, '确定');
  await expect(page.getByRole('textbox', { name: '现售价:' })).toHaveValue('4');
  // The unit that the line has already changes nothing.
  await press(page, '现售价: 单位 袋');
  await press(page, '袋');
  await expect(page.getByText('差额(元): -6')).toBeVisible();

  await type(page, '优惠金额：', '1');
  await press(page, '保存');
  await expect(page.getByText('优惠金额不能大于0，应和总差额符号相同').first()).toBeVisible();
  await type(page, '优惠金额：', '-0.8');
  await press(page, '保存');
  await expect(page.getByText('销售调整单保存成功！')).toBeVisible();
  await expect(rows(page).first()).toContainText(/-6.*待审核.*原价：54现价：48/);
  expect(await fundOf(client, page)).toBe(before);

  await client.open('销售调整单记录');
  await rows(page).first().click();
  await press(page, '审核');
  await expect(page.getByRole('textbox', { name: '优惠金额：' })).toHaveValue('-0.8');
  await press(page, '审核');
  await expect(rows(page).first()).toContainText('已审核');
  const [audited] = (await client.sent('/business/sale/adjust/approve')) as Adjustment[];
  expect(audited).toMatchObject({ id: expect.any(Number), status: 4, totalAmount: -6, subCost: -0.8 });
  expect(await fundOf(client, page)).toBeCloseTo(before + 5.2, 6);

  await client.open('销售调整单记录');
  await rows(page).first().click();
  await press(page, '详情');
  await press(page, '分享');
  await press(page, '反审核');
  await press(page, '确定');
  await expect(page.getByText('反审核操作成功！')).toBeVisible();
  expect(await client.sent('/business/sale/adjust/approve/cancel')).toEqual([audited?.id]);
  await press(page, '返回');
  await expect(rows(page).first()).toContainText('待审核');
  expect(await fundOf(client, page)).toBe(before);
});

test('an adjustment that did not load can’t be saved over', async ({ client, page }) => {
  await client.open('销售调整单记录');
  await rows(page).first().click();
  await press(page, '详情');
  await press(page, '分享');
  await press(page, '反审核');
  await press(page, '确定');
  await press(page, '返回');
  await expect(rows(page).first()).toContainText('待审核');
  await client.answerNext('/business/sale/adjust/detail', { result: { code: 1, msg: '系统繁忙' } });
  await rows(page).first().click();
  await press(page, '修改(未审核)');
  await expect(page.getByText('系统繁忙')).toBeVisible();
  await pressTooSoon(page, '保存');
  expect(await client.sent('/business/sale/adjust/save')).toHaveLength(0);
});
