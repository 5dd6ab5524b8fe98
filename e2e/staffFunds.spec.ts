/*
 * Drives the funds page of the staff through a browser as one signed-in user, following a single
 * account. An income and then a wage payment are entered, and every step builds on the balance
 * that the last one left: 1035 + 200.5 - 1000 = 235.5. The page shows whether the totals are
 * right, and the requests recorded by the client show that each entry went out once.
 */
import { expect, test } from './fixtures';
import { choose, press, pressTwice, type } from './hands';

// The cashier.
test.use({ user: '13800000004' });

test('money goes on a fund account and out of it again, each once', async ({ client, page }) => {
  await client.open('员工资金账户');
  const account = page.getByRole('button').filter({ hasText: '张海涛' });
  await expect(account).toContainText('余额(元)：1035');
  await expect(page.getByText('金额合计：6175.00')).toBeVisible();
  await account.click();
  await press(page, '明细');
  await expect(page.getByRole('heading', { name: '张海涛账户明细' })).toBeVisible();
  await expect(page.getByText('金额合计：1035.00')).toBeVisible();

  await press(page, '新增');
  await choose(page, '结算类型', '收入-其他');
  await type(page, '结算金额', 'abc');
  await press(page, '保存');
  await expect(page.getByText('请填写结算金额！').first()).toBeVisible();
  await type(page, '结算金额', '200.5');
  await type(page, '备注', '垫付油费');
  await pressTwice(page, '保存');
  await expect(page.getByText('金额合计：1235.50')).toBeVisible();
  await expect(page.getByText('备注: 垫付油费')).toHaveCount(1);

  await press(page, '新增');
  await choose(page, '结算类型', '支出-工资发放');
  await choose(page, '付款账户', '中原银行基本户');
  await choose(page, '付款人', '赵敏');
  // Digits of an account are no amount: none of them is rounded.
  await type(page, '收款账户', '6222020200112233445');
  await type(page, '结算金额', '1000');
  // The answer must be set up before the save that it is meant for. That save goes out but no
  // reply arrives, so the page can't know whether the money was booked.
  await client.answerNext('/company/worker/account/item/add', { lose: true });
  await press(page, '保存');
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  await press(page, '保存');
  await expect(page.getByText('上次提交后没有收到答复')).toBeVisible();
  await press(page, '取消');
  await press(page, '关闭');
  // The first request is the income and is skipped. An empty rest proves that neither the double
  // press nor the save after the lost answer sent a second one.
  const [, wages, ...more] = await client.sent('/company/worker/account/item/add');
  expect(more).toHaveLength(0);
  expect(wages).toMatchObject({
    type: '1',
    money: '1000',
    accountId: '2',
    reserved2: '4',
    reserved3: '赵敏',
    reserved4: '6222020200112233445',
  });

  await page.getByRole('button', { name: '筛选' }).last().click();
  await page.getByRole('dialog').getByText('收支类型').click();
  await page.getByRole('dialog').getByText('支出', { exact: true }).click();
  await press(page, '确认');
  // The 1000 just paid is in this sum, so the lost answer did not undo the booking.
  await expect(page.getByText('金额合计：-6000.00')).toBeVisible();
  await client.open('员工资金账户');
  await expect(account).toContainText('余额(元)：235.5');
});
