import { signInAs } from './accountForms';
import { expect, test } from './fixtures';
import { bags, chooseCustomer, peanuts, pickGoods, press, tab, type } from './hands';

test.use({ user: '13800000002' });

test('an order under work outlives a reload, and the old draft is kept until the question is answered', async ({
  client,
  page,
}) => {
  const prepaying = '千禧便利店（河堤路店）';
  await client.open('新增销售单');
  await chooseCustomer(page, prepaying);
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: '结算方式 先款后货' }).click();
  await page.getByRole('radio', { name: '货到付款' }).click();
  await press(page, '确定');
  await pickGoods(page, '销', [bags]);
  await type(page, '数量:袋', '20');
  await pickGoods(page, '退', [{ name: '麦原花生油', small: '1' }]);
  // Two reloads without an answer: the offer must not write over what it offers.
  for (const _ of [1, 2]) {
    await page.waitForTimeout(500);
    await page.reload();
    await expect(page.getByText('当期有一个正在进行的订单，是否继续？')).toBeVisible();
  }
  await press(page, '继续订单');
  await expect(page.getByRole('button', { name: `客户名称：${prepaying}` })).toBeVisible();
  await expect(page.getByRole('textbox', { name: '数量:袋' })).toHaveValue('20');
  await page.waitForLoadState('networkidle');
  await press(page, '退');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('textbox', { name: '数量:桶' })).toHaveValue('1');

  await page.waitForTimeout(500);
  await page.reload();
  await press(page, '新增订单');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await page.reload();
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await expect(page.getByText('当期有一个正在进行的订单')).toHaveCount(0);
});

test('a continued order whose only line is deleted at once is not offered again', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags]);
  await page.waitForTimeout(500);
  await page.reload();
  await press(page, '继续订单');
  await press(page, '删除第1行');
  await expect(page.getByText('暂无销售数据')).toBeVisible();
  await page.waitForTimeout(500);
  await page.reload();
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await expect(page.getByText('当期有一个正在进行的订单')).toHaveCount(0);
});

test('whoever signs in over the order of another user finds nothing of it, and he finds all of it again', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags]);
  await press(page, '下一步');
  await page.evaluate(() => localStorage.removeItem('bsv_rn_login_token'));
  await client.answerNext('/app/sale/save', { result: { code: 2, msg: '请先登录' } });
  await press(page, '完成');
  await signInAs(page, '13800000001');
  await press(page, '登录');
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
  await client.open('新增销售单');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await expect(page.getByText('当期有一个正在进行的订单')).toHaveCount(0);

  await client.open('个人中心');
  await press(page, '退出登录');
  await press(page, '确定');
  await tab(page, '我的').click();
  await page.getByText('去登录').click();
  await signInAs(page, '13800000002');
  await press(page, '登录');
  await expect(page.getByText('李晓峰')).toBeVisible();
  await client.open('新增销售单');
  await press(page, '继续订单');
  await expect(page.getByText(peanuts)).toBeVisible();
});
