import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { choose, press, scroll, type } from './hands';

/** The camera of the browser is a file chooser. */
async function photograph(page: Page, unit: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: `拍照 ${unit}` }).dblclick();
  const buffer = readFileSync(join(__dirname, '../assets/icon.png'));
  await (await chooser).setFiles({ name: `${unit}.png`, mimeType: 'image/png', buffer });
}

/** On this screen, not on those beneath. */
const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

const rowWith = (page: Page, text: string) => page.getByRole('button').filter({ hasText: text }).first();

/** What can be done with a row of a list. */
async function step(page: Page, row: string, action: string): Promise<void> {
  await rowWith(page, row).click();
  await press(page, action);
}

async function pickCustomer(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^客户/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: /康乐/ }).first().click();
  await press(page, '确认');
}

test('a distributor applies for displays in his stores', async ({ client, page }) => {
  await client.open('displayapplys');
  await press(page, '新增陈列');
  await press(page, '保存');
  await expect(page.getByText('请选择陈列活动').last()).toBeVisible();
  await press(page, '确定');
  await choose(page, '活动主题', '夏季饮品堆头');
  await expect(page.getByText('溪澄天然饮用水、茶陌茉莉绿茶')).toBeVisible();
  await pickCustomer(page);
  await page.getByRole('button', { name: /^陈列年月/ }).click();
  await press(page, '确定');
  await expect(page.getByRole('textbox', { name: '活动名称' })).toHaveValue(/^夏季饮品堆头康乐.*\d{4}-\d\d$/);
  await type(page, '活动名称', '康乐堆头');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '添加门店');
  await page
    .getByRole('option', { name: /福万家/ })
    .first()
    .click();
  await press(page, '确定');
  await page.getByRole('button', { name: /^添加陈列形式/ }).click();
  await choose(page, '陈列形式 请选择', '堆头');
  await press(page, '保存');
  await expect(page.getByText('陈列形式必须填写价格和数量并不能为空!').last()).toBeVisible();
  await press(page, '确定');
  await type(page, '陈列数量', '-3');
  await expect(page.getByRole('textbox', { name: '陈列数量' })).toHaveValue('');
  await type(page, '陈列数量', '2a');
  await press(page, '保存');
  await expect(page.getByText('恭喜!')).toBeVisible();
  await press(page, '确定');
  await expect(rowWith(page, '康乐堆头')).toContainText('待审核');
  expect(await client.sent('/display/apply/distributor/save')).toMatchObject([
    { displaySalesmanVoList: [{ displayApplyStyleVoList: [{ displayNumber: '2' }] }] },
  ]);
});

test('among many stores a new one comes into view, and so does the one that a refused save is about', async ({
  client,
  page,
}) => {
  const item = Array.from({ length: 12 }, (_, index) => ({
    id: 900 + index,
    name: `门店${'ABCDEFGHIJKL'[index]}`,
  }));
  await client.answerNext('/display/apply/distributor/salesroom/list', {
    result: { code: 0, item },
    times: 2,
  });
  await client.open('displayapplyadd', { id: 1 });
  const add = async (...names: string[]) => {
    await press(page, '添加门店');
    for (const name of names) await page.getByRole('option', { name }).click();
    await press(page, '确定');
  };
  const stores = item.map(({ name }) => name);
  await add(...stores.slice(0, -1));
  await add(...stores.slice(-1));
  const last = page.getByRole('button', { name: '添加陈列形式 门店L' });
  await expect(last).toBeInViewport();
  await last.click();
  await type(page, '陈列数量', '50000');
  await expect(page.getByText('陈列数量不能大于999！')).toBeVisible();
  await scroll(page, -5000);
  await expect(page.getByText('活动主题')).toBeInViewport();
  await press(page, '保存');
  await press(page, '确定');
  await expect(last).toBeInViewport();
  // Forms that are drawn again were not just added: the page goes as far as the finger.
  for (const name of stores.slice(0, 4)) await press(page, `添加陈列形式 ${name}`);
  // The last one is still on its way into view.
  await expect(async () => {
    await scroll(page, 5000);
    await expect(last).toBeInViewport({ timeout: 500 });
  }).toPass();
  const top = () =>
    page.evaluate(() => Math.max(...[...document.querySelectorAll('div')].map(({ scrollTop }) => scrollTop)));
  const end = await top();
  for (let turn = 1; turn <= 12; turn++) {
    await scroll(page, -120);
    await expect.poll(top).toBe(end - 120 * turn);
  }
});

test('photos without a network outlive the client and go to the displays that they show', async ({
  client,
  page,
}) => {
  await client.open('displayapplycheck', { id: 3 });
  await page
    .getByRole('button', { name: /^检核 / })
    .first()
    .click();
  await expect(page.getByText(/^地址:河南/)).toBeVisible();
  const cameras: unknown[] = [];
  page.on('filechooser', (camera) => cameras.push(camera));
  await photograph(page, '专架_0');
  await expect(shown(page, '待审核')).toHaveCount(1);
  await client.answerNext('/common/file/upload/minio', { status: 502 });
  await photograph(page, '专架_1');
  await expect(page.getByText('图片上传失败')).toBeVisible();
  expect(cameras).toHaveLength(2);
  await press(page, '确定');
  await page.reload();
  await expect(shown(page, '待审核')).toHaveCount(2);
  await expect(page.getByText('待上传')).toHaveCount(0);
  expect(await client.sent('/display/apply/distributor/inspect')).toMatchObject([
    { code: '专架_0', location: expect.stringMatching(/^34\.\d+,113\.\d+$/) },
    { code: '专架_1', location: expect.stringMatching(/^34\.\d+,113\.\d+$/) },
  ]);
});

test('displays are audited one by one', async ({ client, page }) => {
  await client.open('displayapplys');
  await step(page, 'CL000002', '审核');
  await step(page, '堆头_0', '通过');
  await press(page, '确定');
  await step(page, '堆头_1', '驳回');
  await type(page, '驳回原因', '缺货');
  await press(page, '确定');
  await expect(page.getByText('审核通过已完成!')).toBeVisible();
  await press(page, '确定');
  await expect(shown(page, '已驳回')).toHaveCount(1);
  expect(await client.sent('/display/apply/distributor/audit/save')).toMatchObject([
    { ok: 1, auditNote: '' },
    { ok: 2, auditNote: '缺货' },
  ]);
});

test('an application is booked once even when the answer is lost', async ({ client, page }) => {
  await client.open('displayapplys');
  await step(page, 'CL000005', '上账');
  await press(page, '结算');
  await choose(page, '上账方式', '费用上账');
  await type(page, '结算金额', '80元');
  await client.answerNext('/display/apply/distributor/cost/book', { lose: true });
  await press(page, '结算');
  await press(page, '确定');
  await press(page, '结算');
  await expect(page.getByText(/^上次提交后没有收到答复/)).toBeVisible();
  await press(page, '取消');
  expect(await client.sent('/display/apply/distributor/cost/book')).toMatchObject([
    { bookCost: 80, type: 3 },
  ]);
  await client.open('displayapplys');
  await expect(rowWith(page, 'CL000005')).toContainText('已上账');
});

test('a store applies for displays and has them photographed', async ({ client, page }) => {
  await client.open('retaildisplayapplys');
  await press(page, '新增陈列');
  await client.answerNext('/display/info', { delay: 1000 });
  await choose(page, '活动主题', '门店收银台陈列');
  // Its forms and prices are on their way.
  await expect(page.getByRole('button', { name: '添加陈列', exact: true })).toBeDisabled();
  await pickCustomer(page);
  await expect(page.getByRole('button', { name: /^客户 康乐/ })).toBeVisible();
  await choose(page, '兑现方式', '现金结算');
  await press(page, '添加陈列');
  await press(page, '挂条');
  await press(page, '保存');
  await expect(page.getByText('请输入陈列位置').last()).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('陈列形式不正确')).toBeVisible();
  await press(page, '确定');
  await type(page, '陈列位置', '收银台');
  await press(page, '保存');
  await expect(page.getByText('陈列申请保存成功')).toBeVisible();
  await press(page, '确定');
  await step(page, '康乐', '检核');
  await photograph(page, '挂条_0');
  await expect(shown(page, '待审核')).toHaveCount(1);
});

test('a display costs what the size of its store says, as the customer’s own form has it', async ({
  client,
  page,
}) => {
  const price = [200, 100, 0].map((areaMin) => ({ areaMin, money: 30 + areaMin }));
  const displayStyles = [{ displayTypeId: 1, displayTypeName: '挂条', price }];
  await client.open('retaildisplayapplyadd');
  await client.answerNext('/display/info', { result: { code: 0, item: { id: 11, displayStyles } } });
  await choose(page, '活动主题', '门店收银台陈列');
  const customer = { id: 9, name: '康乐超市', businessArea: '150', workerList: [] };
  await client.answerNext('/customer/detail', { result: { code: 0, item: customer } });
  await pickCustomer(page);
  await expect(page.getByRole('button', { name: '客户 康乐超市' })).toBeVisible();
  await press(page, '添加陈列');
  await press(page, '挂条');
  await expect(page.getByRole('textbox', { name: '陈列价格' })).toHaveValue('130');
});

test('the month of a store is settled once, after all of it has loaded and is audited', async ({
  client,
  page,
}) => {
  await client.open('retaildisplayapplys');
  await client.answerNext('/display/apply/retail/inspect/list', { result: { code: 1, msg: '系统繁忙' } });
  await step(page, '老街坊', '审核结算');
  await expect(page.getByText('系统繁忙')).toBeVisible();
  await expect(page.getByRole('button', { name: '结算', exact: true })).toHaveCount(0);
  await press(page, '重新加载');
  await press(page, '结算');
  await expect(page.getByText('还有没有审核的陈列,不能结算')).toBeVisible();
  await press(page, '确定');
  for (const left of [2, 1, 0]) {
    await press(page, left ? '通过' : '拒绝');
    await press(page, '确认');
    await expect(page.getByRole('button', { name: '通过', exact: true })).toHaveCount(left);
  }
  await press(page, '结算');
  await choose(page, '支付账户', '现金');
  await page.getByRole('button', { name: '确认结算' }).dblclick();
  await expect(page.getByText('结算成功')).toBeVisible();
  await press(page, '确定');
  await expect(shown(page, '已结算')).toHaveCount(2);
  expect(await client.sent('/display/apply/retail/settlement')).toMatchObject([
    { settleNumber: 2, payType: 2, accountId: 1 },
  ]);
});
