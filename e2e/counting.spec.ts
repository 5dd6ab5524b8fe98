import type { Locator, Page } from '@playwright/test';
import type { Client } from './client';
import { expect, test } from './fixtures';
import { peanuts, press, type } from './hands';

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
  await expect(boxes.first()).toBeFocused();
  await boxes.first().fill('26');
  await boxes.last().fill('17');
  const dates = editor.getByRole('textbox', { name: '生产日期' });
  await press(page, '增加一条');
  await boxes.last().fill('1');
  await dates.last().fill(await dates.first().inputValue());
  await press(page, '保存');
  await expect(page.getByText('生产日期重复!')).toBeVisible();
  await press(page, '确定');
  // Another batch of the second day.
  await dates.last().fill((await dates.nth(1).inputValue()).replaceAll('-', ''));
  await client.answerNext('/inventory/my/task/save', refusal);
  await press(page, '保存');
  await expect(page.getByText(refusal.result.msg)).toBeVisible();
  await press(page, '确定');
  await expect(boxes.first()).toHaveValue('26');
  await press(page, '保存');
  await expect(editor).toHaveCount(0);
  await expect(tea).toHaveCount(3);
  await expect(tea.first()).toContainText('盘点: 26箱');
  // The new day was wrong: its count moves to the right one.
  await tea.first().click();
  await press(page, '确定 1');
  // Begun while the sheet is rising, which takes the keyboard from nobody who types already.
  await dates.last().focus();
  await page.keyboard.type('20200102', { delay: 50 });
  await press(page, '保存');
  await expect(editor).toHaveCount(0);

  const scanner = await scan(page, '2100345001705');
  await scanner.getByRole('textbox', { name: '盘点', exact: true }).fill('5');
  await client.answerNext('/inventory/my/task/save', refusal);
  await press(page, '添加');
  await expect(page.getByText(refusal.result.msg)).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('添加成功！')).toHaveCount(0);
  await expect(scanner.getByRole('textbox', { name: '盘点', exact: true })).toHaveValue('5');
  await press(page, '添加');
  await expect(page.getByText('添加成功！')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByRole('checkbox', { name: /^溪澄茉莉绿茶/ })).toContainText('盘点: 5箱');
  await expect(tea).toHaveCount(3);
  await expect(tea.last()).toContainText('2020-01-02');

  await press(page, '完成盘点');
  await press(page, '确定');
  await expect(page.getByText(/^还有\d+条没有盘点/)).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('盘点完成')).toBeVisible();
  expect((await client.sent('/inventory/my/task/save')).slice(-2)).toEqual([
    { items: [], taskId: 1, status: 3, confirmSubmit: 0 },
    { items: [], taskId: 1, status: 3, confirmSubmit: 1 },
  ]);
  await seeStock(client, '溪澄茉莉绿茶', '5箱');
});

test('a free count is made in three passes, each of the whole warehouse', async ({ client, page }) => {
  await client.open('myinventorytasks');
  for (const pass of [1, 2, 3]) {
    const task = page.getByRole('button', { name: /全仓清点/ });
    await expect(task).toContainText(`盘点次数: ${pass}`);
    await task.click();
    await expect(page.getByText(`盘点次数：${pass}`)).toBeVisible();
    if (pass === 1) {
      const scanner = await scan(page, '2100345000401');
      await scanner.getByRole('textbox', { name: /^数量/ }).last().fill('7');
      await press(page, '添加');
      await expect(scanner.getByRole('textbox', { name: /^数量/ })).toHaveCount(0);
      await press(page, '返回');
    } else {
      await page.getByRole('button', { name: new RegExp(`^${peanuts}`) }).click();
      const editor = page.getByRole('dialog');
      await expect(editor.getByRole('textbox').first()).toBeFocused();
      const pieces = editor.getByRole('textbox', { name: '清点袋' });
      await expect(pieces).toHaveAttribute('placeholder', '0');
      await pieces.press('0');
      await client.answerNext('/inventory/my/task/save2', refusal);
      await press(page, '保存');
      await press(page, '确定');
      const none = { items: [{ goodsName: peanuts, inventory: 0 }] };
      expect((await client.sent('/inventory/my/task/save2')).at(-1)).toMatchObject(none);
      await expect(pieces).toHaveValue('0');
      await pieces.fill(`${pass}`);
      await client.answerNext('/inventory/my/task/doing/detail2', refusal);
      await press(page, '保存');
      // The word of the refusal takes its place.
      await expect(editor.getByRole('textbox')).toHaveCount(0);
      await press(page, '确定');
      await expect(page.getByText(`清点库存：${pass}袋`)).toBeVisible();
    }
    await press(page, '操作');
    await press(page, '完成');
    await press(page, '确定');
    await expect(page.getByText('盘点任务列表')).toBeVisible();
  }
  await expect(page.getByText('盘点完成')).toBeVisible();
  const sent = await client.sent('/inventory/my/task/save2');
  expect(sent.at(-1)).toMatchObject({ status: 3, items: [{ goodsName: peanuts, inventory: 3 }] });
  await page.getByText('全仓清点').click();
  await expect(page.getByText('清点库存：3袋')).toBeVisible();
  await expect(page.getByRole('button', { name: '操作' })).toHaveCount(0);
});

test('goods that others are put together from are not counted', async ({ client, page }) => {
  await client.open('myinventorytasks');
  await page.getByText('全仓清点').click();
  const list = [{ goodsId: 901, goodsName: '零食组合', type: 1, unit: '个', barcode: '901' }];
  await client.answerNext('/common/company/goods/list3i', { result: { code: 0, item: { list, total: 1 } } });
  const scanner = await scan(page, '901');
  await type(page, '数量：', '2');
  await press(page, '添加');
  await expect(page.getByText('选择的：零食组合是总产品，不能添加！')).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('添加成功！')).toHaveCount(0);
  await expect(scanner).toContainText('零食组合');
});

test('more lines than one page are counted and searched as a whole', async ({ client, page }) => {
  const line = (id: number) => ({
    id,
    goodsId: id,
    goodsName: `商品${id}`,
    baseUnit: '个',
    times: 1,
    inven1: id,
  });
  const items = Array.from({ length: 620 }, (_, index) => line(index + 1));
  await page.route('**/api/inventory/my/task/doing/detail*', async (route) => {
    const { pageSize } = route.request().postDataJSON();
    const item = { items: items.slice(0, pageSize), total: items.length, inventoryId: 1, status: 2 };
    await route.fulfill({ json: { code: 0, item } });
  });
  await client.open('清点', { item: { id: 2, status: 2 } });
  await page.getByRole('button', { name: '删除 商品1', exact: true }).click();
  await press(page, '操作');
  await press(page, '保存');
  await expect
    .poll(
      async () => ((await client.sent('/inventory/my/task/save2')) as { items: object[] }[])[0]?.items.length,
    )
    .toBe(619);
  await client.open('inventoringtask', { item: { id: 1, status: 2 } });
  await type(page, '品名过滤', '商品619');
  await expect(page.getByRole('checkbox', { name: /^商品619/ })).toBeVisible();
});
