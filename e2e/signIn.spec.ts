import type { Page } from '@playwright/test';
import { field, fill, region, signInAs } from './accountForms';
import type { Client } from './client';
import { expect, test } from './fixtures';
import {
  answered,
  choose,
  chooseCustomer,
  goBack,
  holdBack,
  openMine,
  peanuts,
  press,
  shop,
  supplier,
  synchronise,
  type,
} from './hands';

async function smsCode(page: Page, client: Client, phone: string): Promise<string> {
  await press(page, '获取验证码');
  await expect(page.getByRole('button', { name: /^(60|59)秒$/ })).toBeVisible();
  return client.smsCode(phone);
}

test.describe('a new user', () => {
  test.use({ user: '' });

  test('registers, signs in by SMS code and opens a company', async ({ client, page }) => {
    const phone = '13900000009';
    await client.open('注册');
    await expect(page.getByRole('button', { name: '省市区 河南省,郑州市,惠济区' })).toBeVisible();
    await press(page, '注册');
    await expect(page.getByRole('alert').first()).toHaveText('请选择注册类型');
    await choose(page, '注册类型', '个人');
    await page.getByPlaceholder('请输入姓名').fill('林秋燕');
    await page.getByPlaceholder('请输入手机号').fill('139 0000 0009');
    const captcha = await smsCode(page, client, phone);
    await fill(page, { 手机验证码: captcha, 请输入新密码: 'qiu yan 1', 请确认新密码: 'qiu yan 2' });
    await press(page, '注册');
    await expect(page.getByText('两次密码不一致').first()).toBeVisible();
    await expect(field(page, '请确认新密码')).toBeFocused();
    await fill(page, { 请确认新密码: 'qiu yan 1', 地址: '河堤路8号' });
    await press(page, '注册');
    await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
    expect(await client.sent('/portal/regist/person')).toEqual([
      {
        ...region,
        countyId: '410108',
        county: '惠济区',
        address: '河堤路8号',
        captcha,
        password: 'qiu yan 1',
        passwordAgain: 'qiu yan 1',
        phone,
        username: phone,
        realname: '林秋燕',
      },
    ]);

    await press(page, '手机号登录');
    await field(page, '手机号码').pressSequentially(phone);
    await expect(field(page, '手机号码')).toHaveValue('139 0000 0009');
    const loginCode = await smsCode(page, client, phone);
    // The countdown outlives a look at the other way in.
    await press(page, '密码登录');
    await press(page, '手机号登录');
    await expect(page.getByRole('button', { name: /^5\d秒$/ })).toBeVisible();
    await field(page, '验证码').fill(loginCode);
    await press(page, '登录');
    await expect(page.getByText('请您同意《用户协议》和《隐私政策》')).toBeVisible();
    await press(page, '确定');
    await page.getByText('我已阅读并同意').click();
    await press(page, '登录');
    await page.getByRole('tab', { name: '我的' }).click();
    expect(await client.sent('/portal/login/by/captcha')).toEqual([
      { phone, captcha: loginCode, loginMachine: 1 },
    ]);

    await press(page, '开通企业');
    await expect(page.getByRole('button', { name: /惠济区/ })).toBeVisible();
    await press(page, '完成');
    await expect(page.getByText('请输入企业名称')).toBeVisible();
    await fill(page, { 企业名称: '秋燕商行', 联系人: '林秋燕' });
    await choose(page, '经营类型', '生产工厂');
    await client.answerNext('/portal/user/regist/enterprise', { delay: 500 });
    await page.getByRole('button', { name: '完成' }).dblclick();
    await expect(page.getByText('秋燕商行')).toBeVisible();
    await expect(page.getByRole('button', { name: '企业中心' })).toBeVisible();
    const address = {
      provinceId: 410000,
      province: '河南省',
      cityId: 410100,
      city: '郑州市',
      countyId: 410108,
      county: '惠济区',
      address: '',
    };
    expect(await client.sent('/portal/user/regist/enterprise')).toEqual([
      { name: '', contactor: '', ...address },
      { name: '秋燕商行', contactor: '林秋燕', type: 1, ...address },
    ]);
  });

  test('resets a forgotten password and signs in with it', async ({ client, page }) => {
    await client.open('登录');
    await press(page, '忘记密码?');
    await press(page, '完成');
    await expect(page.getByText('手机号，手机验证码，新密码，确认新密码 不能为空！').first()).toBeVisible();
    const phone = '13800000002';
    await field(page, '手机号:').fill(phone);
    const captcha = await smsCode(page, client, phone);
    await fill(page, { '手机验证码:': captcha, '新密码:': 'xin-1', '确认新密码:': 'xin-1' });
    await press(page, '完成');
    await expect(page.getByText('密码重置成功！')).toBeVisible();
    expect(await client.sent('/portal/reset/password')).toEqual([
      { phone, captcha, password: 'xin-1', passwordAgain: 'xin-1' },
    ]);

    await page.getByText('我已阅读并同意').click();
    await fill(page, { 手机号码: phone, 密码: '123456' });
    await press(page, '登录');
    await expect(page.getByText('登录失败:手机号或密码错误')).toBeVisible();
    await press(page, '确定');
    await field(page, '密码').fill('xin-1');
    await client.answerNext('/portal/login/password', { result: { code: 0 } });
    await press(page, '登录');
    await expect(page.getByText(/^登录失败:.*返回的数据无法识别/)).toBeVisible();
    await press(page, '确定');
    await field(page, '密码').press('Enter');
    await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
    expect((await client.sent('/portal/login/password')).at(-1)).toEqual({
      phone,
      password: 'xin-1',
      loginMachine: 3,
    });
  });

  test('stays signed in when the answer about an old sign-in comes late', async ({ client, page }) => {
    await page.addInitScript(() => localStorage.setItem('bsv_rn_login_token', 'demo-login-gone'));
    await client.answerNext('/portal/login/with/token', { delay: 2500, times: 2 });
    const answer = page.waitForResponse(/login\/with\/token/);
    await client.open('登录');
    await page.getByText('我已阅读并同意').click();
    await fill(page, { 手机号码: '13800000001', 密码: '123456' });
    await press(page, '登录');
    await page.getByRole('tab', { name: '我的' }).click();
    await expect(page.getByText('陈立国')).toBeVisible();
    await answer;
    await page.waitForLoadState('networkidle');
    await expect(page.getByText('陈立国')).toBeVisible();
    await expect(page.getByText('去登录')).toHaveCount(0);
  });

  test('signs in after the colleague whose sign-in is still on its way: the service knows whoever came last', async ({
    client,
    page,
  }) => {
    await page.addInitScript(() => {
      localStorage.setItem('bsv_rn_login_token', 'demo-login-13800000002');
      localStorage.setItem('bsv_app_login', '{"loginPhone":"13800000002"}');
    });
    const letCome = await holdBack(page, '/portal/login/with/token');
    await client.open('登录');
    await signInAs(page, '13800000001');
    // First it looks for work that the colleague has not sent yet.
    const tooSoon = page.waitForRequest(/login\/password$/, { timeout: 5000 }).then(
      () => true,
      () => false,
    );
    await press(page, '登录');
    expect(await tooSoon).toBe(false);
    letCome();
    await openMine(page, '陈立国');
  });

  test('signs in once, after the answer about a code that he asked for', async ({ client, page }) => {
    await client.open('登录');
    await page.getByText('我已阅读并同意').click();
    await press(page, '手机号登录');
    // Side by side with the flow that uses such a code, hence with a phone of its own.
    await field(page, '手机号码').fill('13800000004');
    await client.answerNext('/portal/login/captcha', { delay: 1500 });
    await press(page, '获取验证码');
    await press(page, '密码登录');
    await field(page, '密码').fill('123456');
    await press(page, '登录');
    await expect(page.getByRole('button', { name: '登录', exact: true })).toBeDisabled();
    expect(await client.sent('/portal/login/password')).toEqual([]);
    await page.getByRole('tab', { name: '我的' }).click();
    await expect(page.getByText('赵敏')).toBeVisible();
    expect(await client.sent('/portal/login/password')).toHaveLength(1);
  });

  test('is asked before he leaves a sign-in that is needed', async ({ client, page }) => {
    await client.open();
    await page.getByRole('tab', { name: '应用' }).click();
    await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
    await goBack(page);
    await press(page, '继续登录');
    await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
    await goBack(page);
    await press(page, '去首页');
    await expect(page.getByRole('tab', { name: '首页' })).toHaveAttribute('aria-selected', 'true');
    await page.getByRole('tab', { name: '应用' }).click();
    await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
  });
});

test('a signed-in user changes the password, then signs out after a question', async ({ client, page }) => {
  await client.open('个人中心');
  await press(page, '修改密码');
  const phone = '13800000001';
  await field(page, '登录手机号').fill(phone);
  const captcha = await smsCode(page, client, phone);
  await fill(page, { 验证码: captcha, 新密码: 'xin-2' });
  await press(page, '保存');
  await expect(page.getByText('确认密码一致！').first()).toBeVisible();
  await field(page, '确认密码').fill('xin-2');
  await press(page, '保存');
  // The sign-in screen passes a user whose token is still good back to where he came from.
  await expect(page.getByRole('heading', { name: '个人中心' })).toBeVisible();
  await expect(page.getByText('欢迎登录Brisvane')).toHaveCount(0);
  expect(await client.sent('/portal/reset/password')).toEqual([
    { phone, captcha, password: 'xin-2', passwordAgain: 'xin-2' },
  ]);

  await press(page, '注销账户');
  await press(page, '确定');
  await expect(page.getByText('点击确定之后将注销该账号！')).toBeVisible();
  await press(page, '取消');
  await press(page, '退出登录');
  await press(page, '确定');
  await expect(page.getByRole('tab', { name: '首页' })).toHaveAttribute('aria-selected', 'true');
  expect(await client.sent('/portal/user/cancel')).toEqual([]);
  await page.reload();
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('去登录')).toBeVisible();
});

async function signOut(page: Page): Promise<void> {
  await press(page, '退出登录');
  await press(page, '确定');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('去登录').click();
}

test('whoever signs in next finds nothing of the former company on the tabs', async ({ client, page }) => {
  const announcement = page.getByText('给溪禾商贸的供货价');
  const item = { list: [{ id: 1, title: '给溪禾商贸的供货价' }], total: 1 };
  await client.answerNext('/business/circle/supplier/announcement/list', { result: { code: 0, item } });
  await client.open('我的');
  await expect(page.getByText('陈立国')).toBeVisible();
  await page.getByRole('tab', { name: '首页' }).click();
  await expect(announcement).toBeVisible();
  // What begins anew once he is signed out must not ask him to sign in.
  await page.getByRole('tab', { name: '应用' }).click();
  await page.getByRole('tab', { name: '经营日报' }).click();
  await expect(page.getByRole('tab', { name: '业务员日报' })).toBeVisible();
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '个人中心');
  await signOut(page);
  await signInAs(page, '13800000006');
  await press(page, '登录');
  await openMine(page, '刘倩');
  await page.getByRole('tab', { name: '首页' }).click();
  await expect(page.getByRole('button', { name: '公告 更多' })).toBeVisible();
  await expect(announcement).toHaveCount(0);
});

test('every tab follows its user out and in again, and keeps what he was writing', async ({
  client,
  page,
  context,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  const second = await context.newPage();
  await second.goto(`${client.url}/${encodeURIComponent('个人中心')}`);
  await signOut(second);
  await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
  await signInAs(second, '13800000001');
  await press(second, '登录');
  await expect(second.getByText('陈立国')).toBeVisible();
  await expect(page.getByText('欢迎登录Brisvane')).toHaveCount(0);
  await expect(page.getByRole('button', { name: `客户名称：${shop}` })).toBeVisible();
});

test('whoever signs in after another user finds nothing of him, in no tab', async ({
  client,
  page,
  context,
}) => {
  test.setTimeout(150_000);
  await client.open('库存查看');
  await expect(page.getByText('成本总额：')).toBeVisible();
  const second = await context.newPage();
  await second.goto(`${client.url}/${encodeURIComponent('个人中心')}`);
  await signOut(second);
  await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
  await signInAs(second, '13800000003');
  await second.evaluate(() => {
    const stock = { key: '库存查看', name: '库存查看', icon: 'ck8', text: '库存查看' };
    localStorage.setItem('application_menu_storate_bsv', JSON.stringify({ 13800000003: [stock] }));
    localStorage.setItem('xsdlb_searchStorage', '{"value":"阿娟"}');
    localStorage.setItem('waitingPhotos', '[{}]');
  });
  // The data that the last user may have left are opened first.
  const unsent = second.getByText('陈立国还有1条离线数据没有上传，继续登录将清空这些数据。是否继续？');
  await press(second, '登录');
  await expect(unsent).toBeVisible({ timeout: 60_000 });
  await press(second, '取消');
  expect(await second.evaluate(() => localStorage.getItem('waitingPhotos'))).toBe('[{}]');
  // Nothing tells what he may see: certainly not what the last one saw.
  await client.answerNext('/role/stock/price/type/user/list', { status: 502 });
  await press(second, '登录');
  await expect(unsent).toBeVisible();
  await press(second, '确定');
  await second.getByRole('tab', { name: '应用' }).click({ timeout: 30_000 });
  await second.getByText('库存查看').click();
  await expect(second.getByRole('button', { name: /^溪澄天然饮用水\(/ }).first()).toBeVisible();
  await expect(second.getByText('成本总额：')).toHaveCount(0);
  expect(await second.evaluate(() => localStorage.getItem('xsdlb_searchStorage'))).toBeNull();

  await expect(page.getByText('成本总额：')).toHaveCount(0);
  await openMine(page, '王建军');
});

test('a sign-in that expires lies over the open goods picker, which keeps what was chosen', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  // Else the sign-in at the start may end the one below.
  await page.waitForLoadState('networkidle');
  await chooseCustomer(page);
  await press(page, '销');
  const goods = page.getByRole('checkbox', { name: `${peanuts} 120g×30` });
  await goods.click();
  // He has never left the guide by its question, as most users.
  await page.evaluate(() => {
    localStorage.removeItem('bsv_rn_login_token');
    localStorage.removeItem('firstGuideStorage');
  });
  await client.answerNext('/common/company/goods/list2', { result: { code: 2, msg: '请先登录' } });
  await type(page, '品名、条码、生产企业名字', '豆野');
  await page.getByRole('link', { name: '《用户协议》' }).click();
  await press(page, '返回');
  await signInAs(page, '13800000001');
  await press(page, '登录');
  await expect(page.getByText('欢迎登录Brisvane')).toHaveCount(0);
  await expect(goods).toBeChecked();
  await press(page, '确定');
  await page.getByRole('dialog').last().getByRole('textbox', { name: /^数量/ }).last().fill('12');
  await press(page, '确定');
  await press(page, '确定');
  await expect(page.getByText(peanuts)).toBeVisible();
});

test('a colleague who signs in over an open sheet finds neither that nor the screens below', async ({
  client,
  page,
}) => {
  await client.open('供货商列表');
  await page.waitForLoadState('networkidle');
  await page.getByRole('button', { name: supplier }).first().click();
  await page.evaluate(() => {
    localStorage.removeItem('bsv_rn_login_token');
    localStorage.removeItem('firstGuideStorage');
  });
  const expired = { result: { code: 2, msg: '请先登录' } };
  await client.answerNext('/supplier/apply/related/company/detail', expired);
  await press(page, '查看供货商关联');
  await signInAs(page, '13800000002');
  await press(page, '登录');
  await expect(page.getByRole('heading', { name: '新手指南' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: '供货商列表', includeHidden: true })).toHaveCount(0);
});

test('whoever goes offline while he is being signed out is signed out once he comes back', async ({
  client,
  page,
}) => {
  await synchronise(client);
  await client.open('我的');
  await expect(page.getByText('陈立国')).toBeVisible();
  const answer = await holdBack(page, '/portal/logout');
  await press(page, '个人中心');
  await press(page, '退出登录');
  await press(page, '确定');
  await goBack(page);
  await page.getByText('进入离线模式').click();
  await expect(page.getByRole('button', { name: '退出离线模式' })).toBeVisible();
  const heard = answered(page, '/portal/logout');
  answer();
  await heard;
  await press(page, '退出离线模式');
  await press(page, '确定');
  await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
});
