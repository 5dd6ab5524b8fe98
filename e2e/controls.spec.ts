import { expect, test } from './fixtures';

test.beforeEach(async ({ client, page }) => {
  await page.goto(`${client.url}/${encodeURIComponent('控件一览')}?gallery`);
});

test('a tap beside the caption starts typing, return goes to the next field, typed text stays as typed', async ({
  page,
}) => {
  const price = page.getByLabel('价格:', { exact: true }).first();
  const count = page.getByLabel('数量:', { exact: true });
  // The page may still be scrolling to its first wrong field.
  await expect(async () => {
    const caption = await page.getByText('数量:').boundingBox();
    await page.mouse.click((caption?.x ?? 0) + 60, (caption?.y ?? 0) + 4);
    await expect(count).toBeFocused({ timeout: 200 });
  }).toPass();
  await price.fill('2.50');
  await page.keyboard.press('Enter');
  await expect(count).toBeFocused();
  await expect(price).toHaveValue('2.50');
});

test('a number is selected when its field is tapped; another tap sets the caret', async ({ page }) => {
  const price = page.getByLabel('价格:', { exact: true }).first();
  await price.fill('25');
  await page.getByLabel('数量:', { exact: true }).click();
  await price.click();
  // A field that was left for a button.
  await price.blur();
  await price.click();
  await page.keyboard.type('31');
  await expect(price).toHaveValue('31');
  await price.click();
  await page.keyboard.type('0');
  await expect(price).toHaveValue('310');
});

test('questions and messages lie above an open sheet, and Escape takes the uppermost away', async ({
  page,
}) => {
  await page.getByRole('button', { name: '打开弹层' }).click();
  const sheet = page.getByRole('dialog', { name: '弹层' });
  await sheet.getByRole('button', { name: '失败提示' }).click();
  await expect(sheet.getByRole('alert')).toHaveText('请输入数量！');

  await sheet.getByRole('button', { name: '删除提问' }).click();
  const question = page.getByRole('dialog', { name: '提示' });
  await question.getByRole('button', { name: '取消' }).click();
  await expect(question).toBeHidden();

  await sheet.getByRole('button', { name: '删除提问' }).click();
  await expect(question).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  await expect(sheet).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
});

test('a date picker opens at the current value and hands back the chosen date', async ({ page }) => {
  await page.getByRole('button', { name: '生产日期： 2026-01-12' }).click();
  await expect(page.getByRole('radio', { name: '2026年' })).toBeInViewport();
  await expect(page.getByRole('radio', { name: '12日', exact: true })).toBeChecked();
  await page.getByRole('radio', { name: '2月', exact: true }).click();
  await expect(page.getByRole('radio', { name: '29日' })).toHaveCount(0);
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByRole('button', { name: '生产日期： 2026-02-12' })).toBeVisible();
});
