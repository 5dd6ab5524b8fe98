import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { bags, pickGoods, press, pressTooSoon, tab, type, walkTo } from './hands';

test.use({ user: '13800000002' });
test.setTimeout(120_000);

const unplaced = '老街坊生鲜超市（河堤路店）';
const neighbour = '好邻居生鲜超市（河堤路店）';
const line = { visitlineId: 1, visitlineName: '周一 惠济线' };

/** The camera opens at once. */
async function photograph(page: Page, button: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await press(page, button);
  const buffer = readFileSync(join(__dirname, '../assets/icon.png'));
  await (await chooser).setFiles({ name: `${button}.png`, mimeType: 'image/png', buffer });
}

const enter = async (page: Page, customer: string) => {
  await page.getByRole('button', { name: new RegExp(`^客户: ${customer}`) }).click();
  await press(page, '进店拜访');
};

async function start(page: Page): Promise<void> {
  await press(page, '开始拜访');
  await expect(page.getByText(/^开始拜访前请先拍照/)).toBeVisible();
  await photograph(page, '拜访拍照');
  await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(2);
  await press(page, '开始拜访');
  await expect(page.getByRole('button', { name: '结束拜访' })).toBeVisible();
}

test('a salesman goes along his line: door, order, shelves, end', async ({ client, page }) => {
  await client.open('应用');
  await page.getByRole('button', { name: '编辑' }).click();
  await page.getByRole('checkbox', { name: '拜访', exact: true }).click();
  await page.getByRole('button', { name: /保存/ }).click();
  // The lines come late: until then the customers of no line are shown.
  await client.answerNext('/visit/line/list', { status: 502 });
  await press(page, '拜访');
  await tab(page, '拜访线路').click();
  await page.getByRole('button', { name: new RegExp(line.visitlineName) }).click();
  await press(page, '确认拜访');
  await expect(page.getByText('全部加载了').last()).toBeVisible();
  // He has not moved, but a colleague may have been to his customers.
  await press(page, '重新定位');
  await expect.poll(() => client.sent('/visit/line/customer/list')).toHaveLength(2);
  await enter(page, neighbour);
  await start(page);
  const [begun] = await client.sent('/visiting/daily/create');
  expect(begun).toMatchObject({ customerId: 3, gateImg: { url: expect.stringMatching(/^\/upload\//) } });
  expect(begun).toHaveProperty('location', expect.stringMatching(/^34\.87\d+,113\.62\d+$/));

  await press(page, '销售开单');
  await expect(page.getByRole('button', { name: `客户名称：${neighbour}` })).toBeVisible();
  await pickGoods(page, '销', [bags]);
  await press(page, '下一步');
  await press(page, '完成');
  await expect(page.getByText(/^上次订单时间：\d{4}-/)).toBeVisible();

  await press(page, '陈列检查');
  await expect(page.getByRole('heading', { name: '陈列检查', exact: true })).toBeVisible();
  await press(page, '返回');
  await type(page, '备注', '缺冰红茶');
  // He looks into another store and comes back; then the phone closes the client.
  await press(page, '返回');
  await enter(page, '天天鲜便利店（河堤路店）');
  await press(page, '继续拜访');
  const note = page.getByRole('textbox', { name: '备注' });
  await expect(note).toHaveValue('缺冰红茶');
  await page.reload();
  await press(page, '继续拜访');
  await expect(note).toHaveValue('缺冰红茶');
  // The answer is lost, but the visit has ended.
  await client.answerNext('/visiting/daily/end', { lose: true });
  await press(page, '结束拜访');
  await press(page, '确定');
  await expect(page.getByRole('heading', { name: `拜访线路(${line.visitlineName})` })).toBeVisible();
  expect(await client.sent('/visiting/daily/end')).toMatchObject([{ note: '缺冰红茶' }]);

  // Today's line is remembered.
  await press(page, '返回');
  await press(page, '返回');
  await page.waitForLoadState('networkidle');
  await tab(page, '应用').click();
  await press(page, '拜访');
  await expect(page.getByRole('heading', { name: `拜访线路(${line.visitlineName})` })).toBeVisible();
});

test('no visit begins without the customer, and none twice', async ({ client, page }) => {
  await client.answerNext('/customer/detail', { result: { code: 1, msg: '客户资料读取失败' } });
  await client.open('进店拜访', { customerId: 7, customerName: unplaced, ...line });
  await expect(page.getByText('客户资料读取失败')).toBeVisible();
  await pressTooSoon(page, '开始拜访');
  await expect(page.getByText('郭桂兰')).toBeVisible();

  await press(page, '开始拜访');
  await expect(page.getByText(/^当前客户没有经纬度定位/)).toBeVisible();
  await press(page, '取消');
  await expect(page.getByText(/^当前客户没有经纬度定位/)).toBeHidden();
  expect(await client.sent('/customer/location/update')).toEqual([]);
  await press(page, '开始拜访');
  await page.getByRole('dialog').getByRole('button', { name: '开始拜访' }).click();
  await expect(page.getByText(/^开始拜访前请先拍照/)).toBeVisible();
  await photograph(page, '拜访拍照');
  await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(2);
  // The phone closes the client before the visit begins.
  await page.reload();
  await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(2);
  // The answer is lost, but the visit has begun.
  await client.answerNext('/visiting/daily/create', { lose: true });
  await press(page, '开始拜访');
  await expect(page.getByRole('button', { name: '结束拜访' })).toBeVisible();
  expect(await client.sent('/visiting/daily/create')).toHaveLength(1);
  expect(await client.sent('/customer/location/update')).toHaveLength(1);

  await client.open('进店拜访', { customerId: 3, customerName: neighbour, ...line });
  await press(page, '重新拜访');
  await expect(page.getByText('胡桂兰')).toBeVisible();
  await expect(page.getByRole('button', { name: '开始拜访' })).toBeVisible();
  expect(await client.sent('/visiting/daily/end')).toMatchObject([{ note: '终止该拜访重新开始新拜访' }]);
});

test('no visit begins before the company has said whether it wants a photo of the door', async ({
  client,
  page,
}) => {
  const settings = '**/common/company/conf/one';
  await page.route(settings, (call) => call.fulfill({ status: 502 }));
  await client.open('进店拜访', { customerId: 3, customerName: neighbour, ...line });
  await expect(page.getByText('胡桂兰')).toBeVisible();
  await pressTooSoon(page, '开始拜访');
  await page.unroute(settings);
  await expect(page.getByRole('button', { name: /^拜访拍照/ })).toBeVisible();
  await press(page, '开始拜访');
  await expect(page.getByText(/^开始拜访前请先拍照/)).toBeVisible();
});

test('a visit begins only while its salesman is at the store, and a refused end keeps his note', async ({
  client,
  page,
}) => {
  await client.open('拜访线路客户', line);
  await enter(page, neighbour);
  await press(page, '开始拜访');
  await expect(page.getByText(/^开始拜访前请先拍照/)).toBeVisible();
  await client.answerNext('/common/file/upload/minio', { delay: 1500 });
  const uploaded = page.waitForResponse('**/common/file/upload/minio');
  await photograph(page, '拜访拍照');
  await press(page, '开始拜访');
  await press(page, '返回');
  await uploaded;
  await enter(page, neighbour);
  await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(2);
  expect(await client.sent('/visiting/daily/create')).toEqual([]);
  await press(page, '开始拜访');
  await expect(page.getByRole('button', { name: '结束拜访' })).toBeVisible();

  // Whoever steps back while the last photos leave is not asked about the end on another screen.
  await client.answerNext('/common/file/upload/minio', { delay: 1500 });
  const left = page.waitForResponse('**/visiting/picturing');
  await press(page, '理货拍照');
  await photograph(page, '理货后拍照');
  await press(page, '结束拜访');
  await press(page, '返回');
  await left;
  await enter(page, neighbour);

  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
  });
  await type(page, '备注', '缺冰红茶');
  await expect(page.getByText(/^手机存储空间不足，备注没有保存/)).toBeVisible();
  await client.answerNext('/visiting/daily/end', { result: { code: 1, msg: '拜访时间太短' } });
  await press(page, '结束拜访');
  await press(page, '确定');
  await expect(page.getByText('拜访时间太短')).toBeVisible();
  await expect(page.getByRole('textbox', { name: '备注' })).toHaveValue('缺冰红茶');
  await press(page, '结束拜访');
  await press(page, '确定');
  await expect(page.getByRole('heading', { name: `拜访线路(${line.visitlineName})` })).toBeVisible();
});

test('a photo taken without reception goes up later, and the manager sees it', async ({ client, page }) => {
  // The salesman begins before the place where he stands has a name.
  await client.answerNext('/demo/map/address', { delay: 4000 });
  await client.open('进店拜访', { customerId: 3, customerName: neighbour, ...line });
  await start(page);
  await client.connect(false);
  await press(page, '理货拍照');
  await photograph(page, '理货后拍照');
  await expect(page.getByText('1张照片等待上传')).toBeVisible();
  await expect(page.getByRole('button', { name: /查看：前:0\/后:1/ })).toBeVisible();
  await client.connect(true);
  // The client is killed and started again.
  await page.reload();
  await expect(page.getByRole('button', { name: /查看：前:0\/后:1/ })).toBeVisible();
  await expect(page.getByText('1张照片等待上传')).toBeHidden();
  await expect.poll(() => client.sent('/visiting/picturing')).toMatchObject([{ type: 1 }]);

  await client.signIn('13800000001');
  await client.open('拜访记录');
  await page
    .getByRole('button', { name: /^业务员/ })
    .first()
    .click();
  await page.getByRole('radio', { name: '李晓峰' }).click();
  await page
    .getByRole('button', { name: /业务员： ?李晓峰/ })
    .first()
    .click();
  await press(page, '详情');
  await expect(page.getByText('理货后拍照: 1')).toBeVisible();
  await press(page, '修改批注');
  await type(page, '批注', '陈列很好');
  await press(page, '保存');
  await expect(page.getByText('陈列很好')).toBeVisible();
});

test('a customer far away is entered once the salesman is there, and without a position the salesman is told what to do', async ({
  client,
  page,
}) => {
  const customers = page.waitForResponse('**/customer/visit/no/line/customers');
  await client.open('拜访线路', { type: 2 });
  const far = '惠民副食批发部（河堤路店）';
  await enter(page, far);
  await expect(page.getByText(/^当前位置距离客户大于500m/)).toBeVisible();
  await press(page, '确定');
  const { item } = await (await customers).json();
  // The list stays open meanwhile.
  await walkTo(page, item.find(({ name = '' }) => name === far).location);
  await enter(page, far);
  await expect(page.getByRole('button', { name: '开始拜访' })).toBeVisible();

  await page.context().clearPermissions();
  await client.open('拜访线路客户', line);
  await expect(page.getByText('无法定位到您的位置请重新定位')).toBeVisible();
  await client.open('进店拜访', { customerId: 3, customerName: neighbour, ...line });
  await expect(page.getByText('胡桂兰')).toBeVisible();
  await press(page, '开始拜访');
  await expect(page.getByText(/^未找到定位信息，不能开始拜访/)).toBeVisible();
});
