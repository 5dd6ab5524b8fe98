import type { Locator } from '@playwright/test';
import { expect, test } from './fixtures';
import { count, press, type } from './hands';

const chips = '豆野薯片五香味';
const lists = '/business/circle/purchase/goods/recommend/list/batch';

const hold = (button: Locator) => button.click({ delay: 1500 });

test('recommended goods go into the cart at their own supplier, and out again', async ({ client, page }) => {
  await client.open('供货商推荐');
  await press(page, '筛选');
  await page.getByRole('dialog').getByText('豆野食品有限公司').click();
  expect(await client.sent(lists)).toHaveLength(1);
  await press(page, '确认');
  await hold(page.getByRole('button', { name: `添加 ${chips}` }).last());
  await count(page, chips, '2', '箱');
  const chosen = page.getByRole('button', { name: `已选2箱 ${chips}` });
  await expect(chosen).toBeVisible();
  await expect
    .poll(() => client.sent(lists))
    .toMatchObject([
      { supplierCompanyIds: [], condition: '', currentPage: 1, pageSize: 50 },
      { supplierCompanyIds: [2003], pageSize: 50 },
      { supplierCompanyIds: [2003] },
    ]);

  await client.open('报货', { supplierId: 2003 });
  await expect(page.getByText('总计: 2')).toBeVisible();
  await client.open('供货商推荐');
  await type(page, '品牌、品名、条码', chips);
  await press(page, '搜索');
  await hold(chosen);
  await expect(chosen).toHaveCount(0);
  expect(await client.sent('/business/cart/del/goods')).toMatchObject([{ supplierId: 2003, id: 1 }]);
});
