import { expect, test } from './fixtures';
import { press } from './hands';

test.describe('a keeper looks the stock up', () => {
  test.use({ user: '13800000003' });

  test('by goods, warehouse and batch', async ({ client, page }) => {
    await client.open('库存查看');
    const water = page.getByRole('button', { name: /^溪澄天然饮用水\(/ }).first();
    await expect(water).toContainText('库存：');
    // His role sees no cost.
    await expect(page.getByText('成本总额：')).toHaveCount(0);
    await page.getByRole('textbox', { name: '品名、品牌、条码' }).fill('豆野香脆');
    await expect(water).toHaveCount(0);
    await press(page, '筛选 1');
    await page.getByRole('dialog').getByText('主仓库').click();
    await page.getByRole('dialog').getByText('北环分仓').click();
    await page.getByRole('dialog').getByText('豫A·车载仓').click();
    await press(page, '确认');
    await page.getByRole('tab', { name: '可用库存' }).click();
    const peanuts = page.getByRole('button', { name: /^豆野香脆花生\(/ }).first();
    await expect(peanuts).toContainText('库存：');
    await expect
      .poll(async () => (await client.sent('/inventory/info/remind/list')).at(-1))
      .toEqual({ condition: '豆野香脆', currentPage: 1, pageSize: 30, supplierIds: [], warehouseIds: [3] });
    const [first] = await client.sent('/inventory/info/remind/real/list');
    expect(first).toMatchObject({ condition: '', warehouseIds: [1, 2] });
    await peanuts.click();
    await press(page, '批次明细');
    await expect(page.getByRole('dialog')).toContainText('基本数量：');
    await press(page, '返回');
  });
});
