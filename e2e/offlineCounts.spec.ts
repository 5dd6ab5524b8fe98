import { expect, test } from './fixtures';
import { goBack, peanuts, pickGoods, press, synchronise, type } from './hands';

test.use({ user: '13800000003' });
test.setTimeout(120_000);

test('what is counted without a network arrives once and whole', async ({ client, page }) => {
  await synchronise(client);
  await client.open('离线盘点任务');
  const begin = async (task: string) => {
    await page.getByText(task).click();
    await press(page, '盘点');
  };
  const editor = page.getByRole('dialog');

  await begin('全仓清点');
  await pickGoods(page, '产品', [{ name: peanuts }]);
  await press(page, '操作');
  await press(page, '保存');
  await expect(page.getByText('清点库存：1袋')).toBeVisible();
  await client.connect(false);
  await press(page, '产品');
  await expect(editor.getByText(/无法连接服务器/).first()).toBeVisible();
  await goBack(page);
  await page.getByRole('button', { name: new RegExp(`^1. ${peanuts}`) }).click();
  await expect(editor.getByRole('textbox').first()).toBeFocused();
  await editor.getByRole('textbox', { name: '清点袋' }).fill('5');
  await press(page, '保存');
  await expect(page.getByText('清点库存：5袋')).toBeVisible();
  // The client is killed and started again.
  await page.reload();
  await expect(page.getByText('清点库存：5袋')).toBeVisible();
  await press(page, '操作');
  await press(page, '完成');
  await press(page, '确定');

  await expect(page.getByRole('heading', { name: '离线盘点任务' })).toBeVisible();
  await begin('饮料区');
  const tea = page.getByRole('checkbox', { name: /^溪澄冰红茶/ });
  await press(page, '确定');
  await expect(page.getByText('请先选择产品！')).toBeVisible();
  await tea.first().click();
  await page.getByRole('checkbox', { name: /^溪澄茉莉绿茶/ }).click();
  await press(page, '确定 2');
  const boxes = editor.getByRole('textbox', { name: '盘点', exact: true });
  await expect(boxes.first()).toBeFocused();
  await boxes.first().fill('26');
  await press(page, '增加一条');
  await boxes.last().fill('3');
  await press(page, '保存');
  await expect(page.getByText('必须填写生产日期')).toBeVisible();
  await press(page, '确定');
  await editor.getByRole('textbox', { name: '生产日期' }).last().fill('20260012');
  await press(page, '保存');
  await expect(editor).toContainText('溪澄茉莉绿茶');
  await boxes.first().fill('2');
  await press(page, '保存');
  await expect(editor).toHaveCount(0);
  // The date that nobody has counted yet stays on the list.
  await type(page, '品名过滤', '溪澄冰红茶');
  await expect(tea).toHaveCount(3);
  await press(page, '完成盘点');
  await press(page, '确定');
  await expect(page.getByText('还有数据没有填写盘点结果，不能提交!')).toBeVisible();
  await press(page, '确定');
  await page.reload();
  await type(page, '品名过滤', '溪澄茉莉绿茶');
  await expect(page.getByText('盘点: 2箱')).toBeVisible();

  await press(page, '返回');
  await client.connect(true);
  const path = '/inventory/my/task/save';
  await client.answerNext(path, { result: { code: 1, msg: '盘点单元已停用' } });
  for (const answer of ['盘点单元已停用', '上传成功！']) {
    await page.getByText('饮料区').click();
    await press(page, '上传');
    await expect(page.getByText(answer).last()).toBeVisible();
  }
  await page.getByText('全仓清点').click();
  await press(page, '上传');
  await expect(page.getByText('暂无数据')).toBeVisible();
  const sent = await client.sent(path);
  expect(sent[1]).toEqual(sent[0]);
  expect(sent).toHaveLength(2);
  expect(sent[0]).toMatchObject({
    status: 2,
    items: [
      { goodsId: 9, inventory: 26 * 24, stock: expect.any(Number) },
      { goodsId: 9, inventory: 3 * 24, produceDate: '2026-00-12', stockItemId: null },
      { inventory: 2 * 24 },
    ],
  });
  expect(await client.sent('/inventory/my/task/save2')).toMatchObject([
    { status: 2, items: [{ goodsName: peanuts, inventory: 5 }] },
  ]);
});
