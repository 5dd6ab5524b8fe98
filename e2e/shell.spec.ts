import type { Page } from '@playwright/test';
import { day } from '../demo-service/clock';
import { expect, test } from './fixtures';
import { answered, goBack, press, pullDown, shop, supplier, tab } from './hands';

/** Clears what the fixture stored, before the first page only. */
async function forgetOnce(page: Page, key: string): Promise<void> {
  await page.addInitScript((forgotten) => {
    if (sessionStorage.getItem('forgotten')) return;
    sessionStorage.setItem('forgotten', '1');
    localStorage.removeItem(forgotten);
  }, key);
}

test.describe('first start', () => {
  test.use({ user: '' });

  test('asks for consent, lets the texts be read, and asks never again', async ({ client, page }) => {
    await forgetOnce(page, 'private_brisvan_storage_argee');
    await client.open();
    const dialog = page.getByRole('dialog');
    await dialog.getByRole('button', { name: '不同意' }).click();
    await dialog.getByRole('button', { name: '查看协议' }).click();
    await dialog.getByRole('link', { name: '《隐私协议》' }).click();
    await expect(page.getByRole('heading', { name: '隐私政策' })).toBeVisible();
    await expect(dialog).toBeHidden();
    await page.getByRole('button', { name: '返回' }).first().click();
    await dialog.getByRole('link', { name: '《用户协议》' }).click();
    await expect(page.getByRole('heading', { name: '用户协议' }).first()).toBeVisible();
    await goBack(page);
    expect(await client.sent('/app/portal/home/banner/list')).toEqual([]);

    await dialog.getByRole('button', { name: '同意', exact: true }).click();
    await expect(page.getByText('资讯')).toBeVisible();
    await page.reload();
    await expect(page.getByText('资讯')).toBeVisible();
    await expect(dialog).toBeHidden();
  });
});

test('a tab waits for the automatic sign-in', async ({ client, page }) => {
  await client.answerNext('/portal/login/with/token', { delay: 1500 });
  const signedIn = page.waitForResponse(/role\/stock\/price/);
  await client.open();
  await tab(page, '我的').click();
  await expect(page.getByText('正在自动登录，请稍等候！')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
  await signedIn;
  await page.waitForLoadState('networkidle');
  await tab(page, '我的').click();
  await expect(page.getByText('陈立国')).toBeVisible();
});

test('a slow answer keeps back only what depends on it', async ({ client, page }) => {
  await client.answerNext('/app/portal/home/notice/list', { delay: 5000 });
  await client.open();
  await expect(page.getByRole('button', { name: '资讯 更多' })).toBeVisible({ timeout: 4000 });
  await page.waitForLoadState('networkidle');
  await client.answerNext('/portal/menu/app/menus', { delay: 5000 });
  await tab(page, '商圈').click();
  await expect(page.getByRole('button', { name: '找经销商' })).toBeVisible({ timeout: 4000 });
  await expect(page.getByRole('button', { name: '我的公告' })).toHaveCount(0);
  await expect(page.getByRole('button', { name: '我的公告' })).toBeVisible();
});

test('the business circle comes to show what one lost answer hid, and a pull on the applications asks for the figures', async ({
  client,
  page,
}) => {
  await client.answerNext('/portal/menu/app/menus', { drop: true });
  await client.open('商圈');
  await expect(page.getByRole('button', { name: '我的公告' })).toBeVisible();
  await tab(page, '应用').click();
  await expect(page.getByText('奖励金额：')).toBeVisible();
  await page.waitForLoadState('networkidle');
  const figures = '/excitation/statistic/today/estimate/data/permission/1';
  const before = (await client.sent(figures)).length;
  await pullDown(page);
  await expect.poll(async () => (await client.sent(figures)).length).toBe(before + 1);
});

test('a lost answer is not taken for no salesmen behind a figure, nor yesterday’s figures for today’s', async ({
  client,
  page,
}) => {
  const figures = '/excitation/statistic/today/estimate/data/permission';
  await client.answerNext(`${figures}/detail/1`, { drop: true });
  // One that never comes holds back no other figure's.
  await client.answerNext(`${figures}/detail/2`, { drop: true, times: 1000 });
  await page.clock.install({ time: `${day(0)}T23:59:00+08:00` });
  await client.open('应用');
  const sold = page.getByRole('button', { name: /^销售/ });
  await expect(sold).toContainText(/[1-9]/);
  await page.waitForLoadState('networkidle');
  await sold.click();
  await expect(page.getByText(/^业务员：/).first()).toBeVisible();
  await goBack(page);
  await client.answerNext(`${figures}/1`, { result: { code: 1, msg: '系统繁忙' } });
  await page.clock.fastForward('02:00');
  await expect(sold).toContainText('–');
  await expect(page.getByRole('button', { name: /^拜访/ })).toContainText(/\d/);
});

test('a call that is refused after a sign-in too ends in a refusal, not in another sign-in', async ({
  client,
  page,
}) => {
  const path = '/business/sale/list';
  await client.answerNext(path, { result: { code: 2, msg: '登录已过期' }, times: 1000 });
  await client.open('销售订单记录');
  await expect(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  await page.waitForTimeout(1500);
  await expect(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  expect((await client.sent(path)).length).toBeLessThan(5);
});

test('signing out leads to the home tab and stays there', async ({ client, page }) => {
  await client.open('商圈');
  // Only who is signed in has suppliers; before, no other tab opens.
  await expect(page.getByText('我的供货商')).toBeVisible();
  await tab(page, '应用').click();
  await expect(page.getByText('还没有应用，点击“编辑”添加')).toBeVisible();
  await tab(page, '首页').click();
  const announcement = page.getByRole('button', { name: /^溪澄饮用水满减政策说明/ });
  await pullDown(page);
  await expect(announcement).toBeVisible();
  await client.answerNext('/portal/logout', { result: { code: 2, msg: '登录已过期' } });
  await tab(page, '我的').click();
  await page.getByText('个人中心').click();
  await page.getByRole('button', { name: '退出登录' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('资讯')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('欢迎登录Brisvane')).toHaveCount(0);
  await expect(announcement).toHaveCount(0);
});

test('the banner follows the network', async ({ client, page, context }) => {
  // Left by a client that was killed in offline mode.
  await client.install({ lxkdOfflineskipStorageName: '{"isLx":1}' });
  await client.open();
  await expect(page.getByText('资讯')).toBeVisible();
  const banner = page.getByText('当前无法连接网络，请检查网络设置是否正常。');
  await context.setOffline(true);
  await expect(banner).toBeVisible();
  await context.setOffline(false);
  await expect(banner).toBeHidden();
});

test('documents waiting for audit are counted, searched and handed to their own screen', async ({
  client,
  page,
}) => {
  await client.open('待审核');
  await page.getByRole('button', { name: '销售出库单 10' }).click();
  await expect(page.getByRole('heading', { name: '销售出库单待审核列表' })).toBeVisible();
  await expect(page.getByText('XSCK').first()).toBeVisible();
  const waiting = { id: 1, code: 'XS0023', merchantName: '好又多超市23店', outboundId: 0 };
  await client.answerNext('/inventory/outbound/sale/list', {
    result: { code: 0, item: { list: [waiting], total: 1 } },
  });
  await page.getByPlaceholder('请输入搜索').fill(' 超市23店 ');
  await page.getByRole('button', { name: '搜索' }).click();
  await page.getByText('好又多超市23店').click();
  expect((await client.sent('/inventory/outbound/sale/list')).at(-1)).toEqual({
    currentPage: 1,
    pageSize: 20,
    criteria: '超市23店',
    status: [2, 3],
    type: 5,
  });
  await page.getByText('去审核').click();
  await expect(page.getByText('该订单未生成销售出库单，不能进行审核')).toBeVisible();
});

test.describe('nobody signed in', () => {
  test.use({ user: '' });

  test('the mine tab keeps to what needs no user, the business circle asks for the sign-in', async ({
    client,
    page,
    context,
  }) => {
    await client.open('我的');
    await expect(page.getByText('去登录')).toBeVisible();
    await expect(page.getByText('协议与隐私')).toBeVisible();
    await expect(page.getByText('个人中心')).toBeHidden();
    await tab(page, '商圈').click();
    await expect(page.getByPlaceholder(/手机号/)).toBeVisible();

    // The tab below asks again with every report of the network, but not over what is typed here.
    await page.getByText('忘记密码?').click();
    await page.getByPlaceholder('请输入手机号').fill('138');
    await context.setOffline(true);
    await expect(page.getByText('当前无法连接网络')).toBeVisible();
    await context.setOffline(false);
    await expect(page.getByText('当前无法连接网络')).toBeHidden();
    await page.waitForLoadState('networkidle');
    await expect(page.getByPlaceholder('请输入手机号')).toHaveValue('138');

    // Whoever does not sign in still reaches the hotline and the privacy texts.
    await goBack(page);
    await goBack(page);
    await press(page, '去首页');
    await tab(page, '我的').click();
    await page.waitForLoadState('networkidle');
    await expect(page.getByText('协议与隐私')).toBeVisible();
    await expect(page.getByText('忘记密码?')).toHaveCount(0);
  });
});

test('the guide knows what its user may do once he was signed in anew over it', async ({ client, page }) => {
  const menus = '/portal/menu/app/menus';
  await client.open('我的');
  await expect(page.getByText('新手指南')).toBeVisible();
  await client.answerNext(menus, { result: { code: 2, msg: '请先登录' } });
  const signedIn = answered(page, '/portal/login/with/token');
  await page.getByText('新手指南').click();
  await signedIn;
  await answered(page, menus);
  await press(page, '商品管理');
  await expect(page.getByPlaceholder('品名/条码/品牌')).toBeVisible();
});

test.describe('new user', () => {
  test.use({ user: '13800000003' });

  test('the guide opens only what is granted and asks before it is left', async ({ client, page }) => {
    await forgetOnce(page, 'firstGuideStorage');
    await client.open('新手指南');
    await press(page, '新增销售单');
    await expect(page.getByText('当前账号没有权限进入页面，请联系公司管理员赋权！')).toBeVisible();
    await page.getByRole('button', { name: '返回' }).click();
    await page.getByRole('button', { name: '确定' }).click();
    await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
    expect(await page.evaluate(() => localStorage.getItem('firstGuideStorage'))).toBe('{"noUser":true}');
  });
});

test('no address that somebody sends says whom a form is for', async ({ client, context, page }) => {
  const heading = { name: '报货' };
  await client.open('报货', { supplierId: 2000, supplierName: supplier });
  await expect(page.getByRole('heading', heading)).toBeVisible();
  // The user's own one keeps its place, in another tab too.
  const own = await context.newPage();
  await own.goto(page.url());
  await expect(own.getByRole('heading', heading)).toBeVisible();
  const sent = await context.newPage();
  await sent.goto(page.url().replace(encodeURIComponent(supplier), encodeURIComponent(shop)));
  await expect(tab(sent, '首页')).toHaveAttribute('aria-selected', 'true');
  await expect(sent.getByRole('heading', heading)).toHaveCount(0);
});
