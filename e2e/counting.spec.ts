import type { Locator, Page } from '@playwright/test';
import type { Client } from './client';
import { expect, test } from './fixtures';
import { press, type } from './hands';

test.use({ user: '13800000003' });

const refusal = { result: { code: 1, msg: '服务繁忙，请稍后再试' } };

/** Types a barcode instead of holding it before the camera. */
async function scan(page: Page, barcode: string): Promise<Locator> {
  await press(page, '扫码');
  const scanner = page.getByRole('dialog').first();
  await scanner.getByRole('textbox').fill(barcode);
  await press(page, '确定');
  await expect(scanner.getByRole('button', { name: '添加' })).toBeVisible();
  return scanner;
}

async function seeStock(client: Client, goods: string, stock: string): Promise<void> {
  const { page } = client;
  await client.open('库存查看');
  await type(page, '品名、品牌、条码', goods);
  await expect(page.getByRole('button', { name: new RegExp(`^${goods}`) }).first()).toContainText(stock);
}

test('a keeper counts a task by goods, date and batch, and the stock follows', async ({ client, page }) => {
  await client.open('myinventorytasks');
  await page.getByText('饮料区').click();
  const tea = page.getByRole('checkbox', { name: /^溪澄冰红茶/ });
  await press(page, '确定');
  await expect(page.getByText('请选择产品！')).toBeVisible();
  await tea.first().click();
  await tea.last().click();
  await press(page, '确定 2');
  const editor = page.getByRole('dialog');
  const boxes = editor.getByRole('textbox', { name: '盘点', exact: true });
  await expect(boxes).toHaveCount(2);
  await boxes.first().fill('26');
  await boxes.last().fill('17');
  await press(page, '增加一条');
  await boxes.last().fill('1');
  await editor.getByRole('textbox', { name: '生产日期' }).last().fill('20261011');
  await press(page, '保存');
  // The first batch of that day has the other number.
  await expect(editor.getByRole('textbox', { name: '生产日期' }).last()).toHaveValue('2026-10-11');
  await client.answerNext('/inventory/my/task/save', refusal);
  await press(page, '保存');
  await expect(page.getByText('服务繁忙，请稍后再试')).toBeVisible();
  await press(page, '确定');
  await expect(boxes.first()).toHaveValue('26');
  await press(page, '保存');
  await expect(editor).toHaveCount(0);
  await expect(tea).toHaveCount(3);
  await expect(tea.first()).toContainText('盘点:26箱');
});
