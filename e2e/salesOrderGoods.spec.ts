import { expect, test } from './fixtures';
import { chooseCustomer, press } from './hands';

test.use({ user: '13800000002' });

test('goods, categories and what is promoted come once the network is back', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await page.context().setOffline(true);
  await press(page, '销');
  const picker = page.getByRole('dialog');
  await expect(picker.getByRole('button', { name: '重新加载' })).toBeVisible();
  await page.context().setOffline(false);
  await expect(picker.getByText('禾牧里纯牛奶').first()).toBeVisible();
  await expect(picker.getByText('粮油调味')).toBeVisible();
  await picker.getByRole('button', { name: '满减' }).first().click();
  await expect(page.getByText('饮料满500减30').first()).toBeVisible();
});

test('goods scanned again add up in their line', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await press(page, '扫码');
  const scanner = page.getByRole('dialog').first();
  for (const count of ['2', '3']) {
    // The box for the barcode comes back once the goods before it are taken.
    await expect(scanner.getByRole('button', { name: '添加' })).toBeHidden();
    await scanner.getByRole('textbox').fill('2100345000401');
    await page.keyboard.press('Enter');
    await expect(scanner).toContainText('豆野香脆花生');
    const counts = scanner.getByRole('textbox', { name: /^数量/ });
    await expect(counts.first()).toBeFocused();
    await counts.last().fill(count);
    await scanner.getByRole('button', { name: '添加' }).click();
  }
  await press(page, '累加');
  await scanner.getByRole('button', { name: '返回' }).click();
  await expect(page.getByRole('textbox', { name: '数量:袋' })).toHaveValue('5');
  await expect(page.getByText('22', { exact: true })).toHaveCount(2);
});

test('a slip loses no chosen goods, and one tap too many saves no order', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await press(page, '销');
  await page.getByRole('dialog').getByText('豆野香脆花生').first().click();
  await page.keyboard.press('Escape');
  await press(page, '继续选择');
  await press(page, '确定');
  const count = page.getByRole('textbox', { name: '数量：', exact: true });
  await expect(count).toBeFocused();
  await count.fill('2');
  const tap = () => page.mouse.click(330, 815);
  const save = page.getByRole('button', { name: '完成' });
  while (!(await save.isVisible())) {
    await tap();
    await page.waitForTimeout(100);
  }
  await tap();
  await expect(save).toBeEnabled();
  expect(await client.sent('/app/sale/save')).toHaveLength(0);
});

test('a barcode that no field takes leaves the goods that was tapped last', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await press(page, '销');
  const goods = page.getByRole('checkbox', { name: /^豆野香脆花生/ }).first();
  await goods.click();
  await page.keyboard.type('2100345001705\n');
  await page.keyboard.press('Tab');
  await expect(goods).toBeChecked();
});

test('the return key leads through the counts of chosen goods and offers a date that is needed', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await press(page, '销');
  const picker = page.getByRole('dialog').first();
  for (const name of ['豆野香脆花生', '麦原小麦粉']) await picker.getByText(name).first().click();
  await press(page, '确定');
  await expect(page.getByRole('textbox', { name: '数量：', exact: true })).toBeFocused();
  // A quick hand does not wait for the second goods.
  for (const key of ['2', 'Enter', '3', 'Enter', '2', 'Enter', '3', 'Enter']) await page.keyboard.press(key);
  // One too many does not close the dates again.
  await expect(page.getByRole('heading', { name: '生产日期' })).toBeVisible();
  await page.keyboard.press('Enter');
  await page
    .getByRole('button', { name: /^生产日期：/ })
    .first()
    .click();
  await page.keyboard.press('Enter');
  await press(page, '确定');
  await expect(page.getByText('数量: 74')).toBeVisible();
});
