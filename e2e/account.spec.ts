import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import type { Client } from './client';
import { expect, test } from './fixtures';
import { choose, press } from './hands';

const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });

async function fill(page: Page, values: Record<string, string>): Promise<void> {
  for (const [name, value] of Object.entries(values)) await field(page, name).fill(value);
}

async function choosePhoto(page: Page, row: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await press(page, row);
  await page.getByText('从相册选取').click();
  const buffer = readFileSync(join(__dirname, '../assets/icon.png'));
  await (await chooser).setFiles({ name: `${row}.png`, mimeType: 'image/png', buffer });
}

async function takePhoto(page: Page, row: string): Promise<void> {
  const uploaded = page.waitForResponse(/upload\/minio/);
  await choosePhoto(page, row);
  await uploaded;
}

/** Takes the first shop in a street from the map. */
async function takePlace(page: Page, street: string): Promise<void> {
  await press(page, '在地图上选择');
  await page.getByPlaceholder('搜索').fill(street);
  await press(page, '搜索周边');
  await page
    .getByRole('option', { name: new RegExp(`（${street}店）`) })
    .first()
    .click();
  await press(page, '确定');
}

const uploaded = (name: string) => ({
  fileName: `${name}.png`,
  suffix: '.png',
  url: expect.stringMatching(/^\/upload\//),
});

const region = { provinceId: '410000', province: '河南省', cityId: '410100', city: '郑州市' };
const inFlowerRoad = {
  ...region,
  countyId: '410105',
  county: '金水区',
  address: expect.stringMatching(/^花园路/),
  location: expect.stringMatching(/^34\.\d+,113\.\d+$/),
};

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

  test('is asked before he leaves a sign-in that is needed', async ({ client, page }) => {
    await client.open();
    await page.getByRole('tab', { name: '应用' }).click();
    await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
    await page.goBack();
    await press(page, '继续登录');
    await expect(page.getByText('欢迎登录Brisvane')).toBeVisible();
    await page.goBack();
    await press(page, '去首页');
    await expect(page.getByRole('tab', { name: '首页' })).toHaveAttribute('aria-selected', 'true');
  });
});

test('the profile: changed with photo and map point, then sent for verification', async ({
  client,
  page,
}) => {
  await client.open('我的');
  await press(page, '个人中心');
  await press(page, '我的账户');
  await press(page, '编辑');
  await takePhoto(page, '头像');
  await field(page, '姓名').fill('');
  await press(page, '保存');
  await expect(field(page, '姓名')).toBeFocused();
  await field(page, '姓名').fill('陈立新');
  await choose(page, '性别', '未知');
  await takePlace(page, '花园路');
  await press(page, '保存');
  await expect(page.getByText('修改成功')).toBeVisible();
  const identity = { realname: '陈立新', gender: 0, cardId: '410105198603120018' };
  expect(await client.sent('/user/center/save')).toEqual([
    { ...identity, ...inFlowerRoad, iconFile: uploaded('头像') },
  ]);
  await expect(page.getByText('陈立新').last()).toBeVisible();

  await press(page, '认证');
  await takePhoto(page, '身份证反面');
  await press(page, '认证');
  await expect(page.getByText('你的认证流程已开始，系统将于2工作日内通知你认证结果。')).toBeVisible();
  expect(await client.sent('/user/center/authentication')).toEqual([
    { ...identity, certiFileVoList: [{ indx: 1 }, { indx: 2, ...uploaded('身份证反面') }] },
  ]);
  await press(page, '认证');
  await press(page, '认证审批中，返回');

  // Back leads up: the personal centre, then the tab, with the new photo and name.
  await press(page, '返回');
  await expect(page.getByText('退出登录')).toBeVisible();
  await press(page, '返回');
  await expect(page.locator('img[src*="/upload/"]').first()).toBeVisible();
  await expect(page.getByText('陈立新')).toBeVisible();
});

test('the company: a record that did not load is never saved over, then changed and verified', async ({
  client,
  page,
}) => {
  await client.open('企业信息');
  await expect(page.getByText('郑州溪禾商贸有限公司')).toBeVisible();
  await expect(page.getByText('[未认证]')).toBeVisible();
  await client.answerNext('/company/center/detail', { status: 502 });
  await press(page, '编辑');
  await expect(page.getByText('接口没有正常返回502')).toBeVisible();
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
  await press(page, '重新加载');
  await fill(page, { '人员规模（人）': '-1', '营业额（元）': '12,000', 公司描述: '饮品经销商' });
  await press(page, '保存');
  await expect(page.getByText('请输入员规模！').first()).toBeVisible();
  await field(page, '人员规模（人）').fill('30');
  await choose(page, '所属行业', '酒水');
  await page.getByRole('switch', { name: '是否展示业务员区域信息' }).click();
  await takePhoto(page, '企业照片');
  await page.getByRole('button', { name: '删除图片' }).first().click();
  await press(page, '确定');
  await client.answerNext('/company/center/update', { delay: 500 });
  await page.getByRole('button', { name: '保存' }).dblclick();
  await expect(page.getByText('修改成功')).toBeVisible();
  await expect(page.getByText('饮品经销商')).toBeVisible();
  const saved = await client.sent('/company/center/update');
  expect(saved).toHaveLength(1);
  expect(saved[0]).toMatchObject({
    ...region,
    name: '郑州溪禾商贸有限公司',
    workerSize: 30,
    vehicles: 9,
    turnover: 12000,
    industryType: '酒水',
    industryTypeIdList: ['3'],
    showSalesmanInfo: 0,
    validated: 0,
    ruleFile: null,
    companyImgList: [{ fileName: '车队.svg' }, uploaded('企业照片')],
  });

  await press(page, '认证');
  await press(page, '开始认证');
  await expect(page.getByText('请点击地址输入框后的图标进行定位！').first()).toBeVisible();
  await takePlace(page, '花园路');
  await press(page, '开始认证');
  await expect(page.getByText('请上传营业执照！').last()).toBeInViewport();
  await takePhoto(page, '营业执照');
  await choose(page, '认证商家', '门店');
  await choose(page, '门店类型', '批发门市');
  await press(page, '开始认证');
  await expect(page.getByText('你的认证流程已经开始,系统将于2个工作日内通知你认证结果！')).toBeVisible();
  expect(await client.sent('/company/center/authentication')).toEqual([
    {
      id: 1,
      name: '郑州溪禾商贸有限公司',
      contactor: '陈立国',
      phone: '0371-60000000',
      code: '',
      legal: '陈立国',
      legalCard: '410105198603120018',
      businessArea: '860',
      ...inFlowerRoad,
      type: 3,
      storeType: '6',
      legalCardFileList: [],
      businessLicenseFileList: [uploaded('营业执照')],
      warehousePhotoFileList: [],
      billPhotoFileList: [],
    },
  ]);
  await press(page, '认证');
  await expect(page.getByRole('button', { name: '认证审批中,返回' })).toBeVisible();
});

test('on a slow network a save waits for the photo, and its answer takes nobody away from where he went', async ({
  client,
  page,
}) => {
  await client.open('企业信息');
  await press(page, '编辑');
  await field(page, '公司描述').fill('饮品经销商');
  await client.answerNext('/common/file/upload/minio', { delay: 1500 });
  await client.answerNext('/company/center/update', { delay: 1500 });
  await choosePhoto(page, '公司制度');
  await press(page, '保存');
  await press(page, '返回');
  await press(page, '认证');
  await expect(page.getByText('修改成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '开始认证' })).toBeVisible();
  expect(await client.sent('/company/center/update')).toMatchObject([{ ruleFile: uploaded('公司制度') }]);
});

test('messages are marked when they are opened, and more come at the end', async ({ client, page }) => {
  await client.open('我的消息');
  const unread = page.getByText('[待阅读]');
  await expect(unread).toHaveCount(3);
  await page
    .getByRole('button', { name: /^系统维护通知/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: '系统维护通知' })).toBeVisible();
  expect(await client.sent('/message/read')).toEqual([[63]]);
  await page.goBack();
  await expect(unread).toHaveCount(2);
  await page
    .getByRole('button', { name: /^企业还没有认证/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: '企业信息' })).toBeVisible();
  await page.goBack();

  const sizes = async () =>
    (await client.sent('/message/list')).map((body) => (body as { pageSize: number }).pageSize);
  await page
    .getByRole('button', { name: /^客户欠款提醒/ })
    .first()
    .hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    expect(await sizes()).toContain(100);
  }).toPass();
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
