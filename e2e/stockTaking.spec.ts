/*
 * Covers counting units, meaning named groups of goods in a warehouse, and the stock-taking
 * records that use them. A unit is made first and then appears in a new record, so the first case
 * depends on its own order of steps. The others look at deletion, at a unit whose details fail to
 * load, and at goods that have children. What is stored is judged by the recorded requests or by
 * opening the record again.
 */
import { expect, test } from './fixtures';
import { choose, press, type } from './hands';

test.use({ user: '13800000003' });

test('a keeper puts goods into a unit and has it counted', async ({ client, page }) => {
  await client.open('盘点单元');
  await press(page, '新增盘点单元');
  await press(page, '保存');
  await expect(page.getByText('盘点单元名字为必填项，请填写！').first()).toBeVisible();
  await type(page, '盘点单元', '促销堆头');
  await press(page, '添加产品');
  await expect(page.getByText('请先选择仓库！')).toBeVisible();
  await choose(page, '仓库', '主仓库');
  await press(page, '添加产品');
  const picker = page.getByRole('dialog');
  // The milk comes twice on purpose: the second click takes it out again. Water and soy sauce
  // remain, which are the ids 1 and 3 in the request.
  for (const goods of ['溪澄天然饮用水', '禾牧里纯牛奶', '陶巷酿造酱油', '禾牧里纯牛奶']) {
    await picker.getByText(goods).first().click();
  }
  await press(page, '返回');
  await press(page, '保存');
  await expect(page.getByText('促销堆头')).toBeVisible();
  // A new unit goes out with a null id. The exact comparison also shows that the refused save
  // without a name sent nothing.
  expect(await client.sent('/inventory/unit/save')).toEqual([
    { goodsIds: [1, 3], id: null, name: '促销堆头', warehouseId: '1' },
  ]);

  await client.open('盘点记录');
  await press(page, '新增盘点记录');
  await press(page, '保存');
  // Each row says what it lacks: the words for whoever is in charge could mean the counting workers as well.
  for (const words of ['请先选择盘点仓库', '请先选择盘点人员']) {
    await expect(page.getByRole('alert').filter({ hasText: words })).toBeVisible();
  }
  // A whole warehouse is counted without units.
  await page.getByRole('radio', { name: '清点' }).click();
  await choose(page, '盘点仓库', '主仓库');
  // The warehouse chosen in the other mode is kept when switching back, so it is not chosen again.
  await page.getByRole('radio', { name: '盘点', exact: true }).click();
  await choose(page, '盘点负责人', '王建军');
  // Each unit of the warehouse has its own row for workers. Only the first gets one, and the
  // others stay empty to see what becomes of them.
  await page
    .getByRole('button', { name: /^盘点人员/ })
    .first()
    .click();
  await page.getByRole('radio', { name: '孙磊', exact: true }).click();
  await press(page, '保存');
  await page.getByText(/^盘点编号: PD\d{6}0007/).click();
  await press(page, '编辑');
  // Only the unit with a worker was stored.
  await expect(page.getByRole('button', { name: '盘点人员 孙磊' })).toHaveCount(1);
  await expect(page.getByRole('button', { name: /^盘点人员/ })).toHaveCount(1);
  await expect(page.getByText('促销堆头')).toBeVisible();
});

test('deleting asks, and a unit that did not load can not be saved as a new one', async ({
  client,
  page,
}) => {
  await client.open('盘点单元');
  await page.getByText('乳品冷藏区').click();
  await press(page, '删除');
  // Refusing the question must leave the unit alone. The request list at the end holds a single
  // deletion, the confirmed one.
  await press(page, '取消');
  await client.answerNext('/inventory/unit/detail', { result: { code: 1, msg: '' } });
  await press(page, '编辑');
  await expect(page.getByText('获取详情失败')).toBeVisible();
  // The error is awaited above, so the button is not merely late. Saving an empty form here could
  // store a unit without its goods.
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
  // The prepared failure is used up by one request, so this second load gets the real unit.
  await press(page, '重新加载');
  await expect(page.getByRole('textbox', { name: '盘点单元' })).toHaveValue('乳品冷藏区');
  await client.open('盘点单元');
  await page.getByText('乳品冷藏区').click();
  await press(page, '删除');
  await press(page, '确认');
  await expect(page.getByText('乳品冷藏区')).toHaveCount(0);
  expect(await client.sent('/inventory/unit/del')).toEqual([{ id: 2 }]);
});

test('a general product stands for its children', async ({ client, page }) => {
  const tea = {
    goodsId: 6,
    goodsName: '茶礼盒',
    childGoods: [
      { id: 7, name: '红茶' },
      { id: 8, name: '绿茶' },
    ],
  };
  const unit = { id: 1, name: '礼盒区', warehouseId: 1, items: [{ goodsId: 5, goodsName: '溪水' }, tea] };
  // Has to be prepared before the page opens, since opening is what asks for the unit.
  await client.answerNext('/inventory/unit/detail', { result: { code: 0, item: unit } });
  await client.open('编辑盘点单元', { id: 1 });
  await page
    .getByRole('button', { name: /茶礼盒$/ })
    .first()
    .click();
  await expect(page.getByRole('dialog')).toContainText('绿茶');
  // Looking at the children and cancelling changes nothing in the unit.
  await press(page, '取消');
  await press(page, '保存');
  // The general product is sent along with its children: 5 stands alone, 6 brings 7 and 8.
  await expect
    .poll(() => client.sent('/inventory/unit/save'))
    .toMatchObject([{ id: 1, goodsIds: [5, 6, 7, 8] }]);
});
