import { expect, test } from './fixtures';
import { choosePhoto, doubleTap, goBack, press, pullDown, ready, scroll, type } from './hands';

test('what another user left on this device goes when the next one signs in by himself', async ({
  client,
  page,
}) => {
  const warnings: string[] = [];
  page.on('console', (message) => {
    if (message.type() === 'warning') warnings.push(message.text());
  });
  await page.addInitScript(() => {
    localStorage.setItem('bsv_app_login', '{"loginPhone":"13800000002"}');
    localStorage.setItem('lxkdxsdSearchStorageName', '{}');
  });
  await client.open();
  await expect(page.getByText('资讯')).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('bsv_app_login')))
    .toContain('"loginPhone":"13800000001"');
  expect(await page.evaluate(() => localStorage.getItem('lxkdxsdSearchStorageName'))).toBeNull();
  // The offline database is code of its own, which may not have arrived yet. Emptying it fails with a warning only.
  await page.waitForLoadState('networkidle');
  expect(warnings.filter((text) => text.startsWith('storage'))).toEqual([]);
});

test.describe('nobody signed in', () => {
  test.use({ user: '' });

  test("a guarded screen asks at the browser's arrow too, even after a reload", async ({ client, page }) => {
    const question = page.getByText('您未登录账号，不能回退到上一页，请选择操作');
    await client.open();
    await page.getByRole('tab', { name: '商圈', exact: true }).click();
    await expect(page.getByPlaceholder(/手机号/)).toBeVisible();
    await goBack(page);
    await page.getByRole('button', { name: '继续登录' }).click();
    await expect(question).toBeHidden();
    await page.reload();
    await expect(page.getByPlaceholder(/手机号/)).toBeVisible();
    await goBack(page);
    await expect(question).toBeVisible();
    await page.getByRole('button', { name: '去首页' }).click();
    await expect(page.getByRole('tab', { name: '首页', exact: true })).toHaveAttribute(
      'aria-selected',
      'true',
    );
  });
});

test("the browser's arrows close what lies over a screen, and only then leave it", async ({
  client,
  page,
}) => {
  const above = page.getByRole('dialog');
  const centre = page.getByRole('heading', { name: '个人中心' });
  const offline = page.getByText('进入离线模式', { exact: true });
  await client.open('我的');
  await page.getByText('个人中心', { exact: true }).click();
  await page.getByText('退出登录', { exact: true }).click();
  await expect(above).toBeVisible();
  await goBack(page);
  await expect(above).toBeHidden();
  await expect(centre).toBeVisible();
  await goBack(page);
  await expect(centre).toBeHidden();

  await offline.click();
  await expect(above).toBeVisible();
  await ready(page);
  await page.goForward();
  await expect(above).toBeHidden();
  await expect(offline).toBeVisible();
  await ready(page);
  await page.goForward();
  await expect(centre).toBeVisible();
});

test('a step back waits for the answer to a save, and asks once it was refused', async ({ client, page }) => {
  await client.open('物流公司');
  await page.getByRole('button', { name: /中原快线物流/ }).click();
  await press(page, '修改');
  await type(page, '联系人', '贺建民');
  await client.answerNext('/logistics/company/save', { delay: 1500, result: { code: 1, msg: '请稍后再试' } });
  await press(page, '完成');
  await press(page, '返回');
  await expect(page.getByText('正在提交，请稍等！')).toBeVisible();
  await expect(page.getByText('请稍后再试')).toBeVisible();
  await expect(page.getByRole('textbox', { name: '联系人' })).toHaveValue('贺建民');
  await press(page, '返回');
  await press(page, '放弃');
  await expect(page.getByRole('button', { name: /中原快线物流/ })).toBeVisible();
});

test('whoever gives up a form while its photo is on its way can use the screen that he comes to', async ({
  client,
  page,
}) => {
  await client.open('我的发货');
  await press(page, '新增');
  await type(page, '物流单号：', 'W1');
  await client.answerNext('/common/file/upload/minio', { delay: 20_000 });
  await choosePhoto(page, '物流单：');
  await expect(page.getByText('上传中')).toBeVisible();
  await press(page, '返回');
  await press(page, '放弃');
  await press(page, '新增');
  await expect(page.getByRole('textbox', { name: '物流单号：' })).toHaveValue('');

  // A form that fills a sheet has its own way back under what takes no taps now.
  await client.open('本公司证件');
  await press(page, '新增证件');
  await client.answerNext('/common/file/upload/minio', { delay: 20_000 });
  await choosePhoto(page, '添加证件：');
  await page.getByRole('dialog').getByRole('button', { name: '返回' }).first().click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, '新增证件');
});

test('a finger pulls a list and a page down to load them again, and scrolls a list that is further down', async ({
  client,
  page,
}) => {
  const loads = async () => (await client.sent('/company/goods/list')).length;
  await client.open('商品管理');
  const first = page.getByText('溪澄天然饮用水').first();
  await expect(first).toBeVisible();
  await pullDown(page);
  await expect.poll(loads).toBe(2);
  // The row that the pull began on was not pressed.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await scroll(page, 1000);
  await expect(first).not.toBeInViewport();
  await pullDown(page);
  await page.waitForLoadState('networkidle');
  expect(await loads()).toBe(2);

  const banners = async () => (await client.sent('/app/portal/home/banner/list')).length;
  await client.open();
  await expect(page.getByText('资讯')).toBeVisible();
  await page.waitForLoadState('networkidle');
  const before = await banners();
  await pullDown(page);
  await expect.poll(banners).toBe(before + 1);
});

test('a broken screen leaves a way out', async ({ client, page }) => {
  const prices = { code: 0, item: { id: 1, goodsPriceVoList: 5 } };
  await client.answerNext('/company/goods/detail', { result: prices, times: 2 });
  await client.open('商品详情', { id: 1 });
  await expect(page.getByRole('alert')).toHaveText('页面出错了！');
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('基本信息')).toBeVisible();
  expect(client.faults.splice(0).join()).toContain('map is not a function');
});

test('a double tap on a row opens its sheet and chooses nothing there', async ({ client, page }) => {
  await client.open('销售退货单记录');
  await expect(page.getByRole('button', { name: /^客户名称：/ }).nth(3)).toBeVisible();
  // Where the sheet will have its entries.
  await doubleTap(page, 195, 700);
  await expect(page.getByRole('dialog').getByRole('button', { name: '打印' })).toBeVisible();
});

test('a double tap that closes a sheet presses nothing beneath it', async ({ client, page }) => {
  await client.open('修改销售退货单');
  await page.getByRole('button', { name: /^退款账户/ }).click();
  await expect(page.getByRole('radio').last()).toBeVisible();
  // The last account, which lies over 审核.
  await doubleTap(page, 300, 815);
  await expect(page.getByRole('button', { name: /^退款账户 .*支付宝/ })).toBeVisible();
  // As long as 审核 needs to say what is missing.
  await page.waitForTimeout(500);
  expect(await page.getByRole('alert').count()).toBe(0);
  await press(page, '审核');
  await expect(page.getByText('请选择产品！')).toBeVisible();
});
