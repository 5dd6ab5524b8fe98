import { expect, test } from './fixtures';
import { peanuts, pickGoods, press, supplier } from './hands';

const water = '溪澄天然饮用水';
const detergent = '净朗洗衣液';

test('goods of several suppliers are ordered at once', async ({ client, page }) => {
  // One of the suppliers was entered after the goods were opened.
  const known = { code: 0, item: [{ id: 4, name: supplier }] };
  await client.answerNext('/business/circle/purchase/batch/goods/suppliers', { result: known });
  await client.open('批量报货');
  await press(page, '保存');
  await expect(page.getByRole('alert')).toHaveText('没有商品,请选择产品');

  // Who makes the detergent takes no orders here; the others are known by what they make.
  await pickGoods(page, '添加产品', [
    { name: detergent, large: '2' },
    { name: peanuts, small: '12' },
  ]);
  await press(page, '保存');
  await expect(page.getByText(`${detergent}没有选供货商!`)).toBeVisible();

  await page
    .getByRole('button', { name: /^供货商/ })
    .first()
    .click();
  await page.getByRole('textbox', { name: '请输入查询值' }).fill('溪澄');
  await expect(page.getByText(supplier)).toHaveCount(1);
  await page.getByRole('dialog').getByText('溪澄饮品有限公司').click();

  // More goods leave the suppliers as they are, also one who came late.
  await pickGoods(page, '添加产品', [{ name: water, large: '1' }]);
  await press(page, '保存');
  await expect(page.getByText('报货成功')).toBeVisible();
  await expect(page.getByRole('heading', { name: '我的供货商' })).toBeVisible();
  const [lines] = await client.sent('/business/circle/purchase/batch/goods/submit');
  expect(lines).toMatchObject([
    { goodsName: detergent, merchantId: 1, basicNumber: 12, numberStr: '2箱' },
    { goodsName: peanuts, merchantId: 4, basicNumber: 12, numberStr: '12袋' },
    { goodsName: water, merchantId: 1, basicNumber: 24, numberStr: '1箱' },
  ]);
  for (const line of lines as object[]) {
    expect(line).toHaveProperty('barcode');
    expect(line).not.toHaveProperty('merchantName');
  }
});
