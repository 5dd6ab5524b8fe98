import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { answered, choose, press, type, walkTo } from './hands';

const store = '美佳生鲜超市（河堤路店）';

async function photograph(page: Page, button: RegExp) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).first().click();
  const buffer = readFileSync(join(__dirname, '../assets/icon.png'));
  await (await chooser).setFiles({ name: '陈列.png', mimeType: 'image/png', buffer });
}

/** Answers the question on top of the form, which has buttons of the same name. */
const answer = (page: Page, name: string) =>
  page.getByRole('dialog', { name: '提示' }).getByRole('button', { name, exact: true }).click();

async function chooseBrand(page: Page) {
  await press(page, '品牌');
  await page.getByRole('dialog').getByRole('button').filter({ hasText: '溪澄' }).first().click();
  await press(page, '确认');
}

test('an agreement names what is missing, is saved with its photo, and confirmed', async ({
  client,
  page,
}) => {
  await client.open('终端陈列管理');
  await press(page, '新增终端陈列');
  await press(page, '添加陈列类型');
  await press(page, '保存');
  await expect(
    page.getByRole('alert').filter({ hasText: '第1行数据，陈列位置为空，请填写！' }),
  ).toBeVisible();
  expect(await client.sent('/display/terminal/save')).toEqual([]);
  await press(page, '返回');
  await press(page, '继续填写');

  await press(page, '门店名称 请选择');
  await page.getByPlaceholder('请输入查询值').fill('美佳');
  await expect(page.getByRole('dialog').getByText('阿娟便利店（河堤路店）')).toHaveCount(0);
  await page.getByRole('dialog').getByText(store).click();
  await choose(page, '陈列类型', '端架');
  await choose(page, '陈列属性', '付费陈列');
  await type(page, '陈列位置', '入口右侧');
  await type(page, '陈列费用/月', '280');
  await chooseBrand(page);
  await photograph(page, /^陈列照片/);
  await expect(page.getByRole('button', { name: '查看图片' })).toBeVisible();
  await press(page, '保存');
  await answer(page, '返回');
  const [saved] = await client.sent('/display/terminal/save');
  expect(saved).toMatchObject({
    storeName: store,
    displayList: [{ cost: '280', displayStyle: '端架', pictureCheck: { uploadImg: [{ imgType: 0 }] } }],
  });

  await page.getByRole('button', { name: /筛选/ }).click();
  await page.getByRole('tab', { name: /^陈列状态/ }).click();
  await page.getByRole('option', { name: '待确认' }).click();
  await press(page, '确认');
  // The rows of the former filter stay until the answer is here.
  await page.getByRole('button').filter({ hasText: store }).filter({ hasText: '待确认' }).click();
  await press(page, '确认');
  await press(page, '陈列确认');
  await press(page, '确认');
  await expect(page.getByRole('heading', { name: '终端陈列详情' })).toBeVisible();
});

test('an agreement is saved without a display that the service no longer has, but not with half a day', async ({
  client,
  page,
}) => {
  await client.open('终端陈列管理');
  await page
    .getByRole('button', { name: /陈列费用/ })
    .first()
    .click();
  await press(page, '编辑');
  await type(page, '陈列开始时间', '2026-0');
  await press(page, '保存');
  await expect(page.getByText('第2行数据，陈列开始时间不完整，请重新填写！').first()).toBeVisible();
  await press(page, '删除陈列 2');
  // Removed, but nobody says so.
  await client.answerNext('/display/terminal/del', { lose: true });
  await press(page, '保存');
  await expect(page.getByText('您已添加成功，请点击返回!')).toBeVisible();
});

test('a display is photographed near its store, and settled once however often it is pressed', async ({
  client,
  page,
}) => {
  const stores = page.waitForResponse('**/display/terminal/check/store/list');
  await client.open('终端陈列检查');
  const far = page.getByRole('button', { name: /阿娟便利店/ }).first();
  await far.click();
  await expect(page.getByText(/距离门店位置大于100m/)).toBeVisible();
  // The list stays open meanwhile.
  const { item } = await (await stores).json();
  await walkTo(page, item.find(({ storeName = '' }) => storeName.includes('阿娟便利店')).location);
  await far.click();
  await expect(page.getByRole('heading', { name: '陈列检查', exact: true })).toBeVisible();

  await client.open('新增陈列检查', { ids: '1,2,3' });
  // Photos leave once their user is signed in.
  await page.waitForLoadState('networkidle');
  // Filed, but nobody says so: the photo waits on the phone, and is not filed twice.
  await client.answerNext('/display/terminal/picture/upload', { lose: true });
  await photograph(page, /^陈列拍照$/);
  await press(page, '继续上传');
  await expect(page.getByText('拍照上传成功！')).toBeVisible();
  await expect(page.getByText('1张照片等待上传')).toHaveCount(0);
  expect(await client.sent('/display/terminal/picture/upload')).toMatchObject([
    { displayId: 1, uploadImg: [{ imgType: 0 }] },
  ]);

  await page.getByRole('button', { name: /货架陈列/ }).click();
  await press(page, '终端结算');
  await press(page, '终端结算');
  await expect(page.getByText('现金账户必填，请选择！').first()).toBeVisible();
  await choose(page, '结算类型', '费用结算');
  await client.answerNext('/display/terminal/settle/customer', { lose: true });
  await client.answerNext('/display/terminal/check/store/detail', { result: { code: 1, msg: '请稍后再试' } });
  const reloaded = answered(page, '/display/terminal/check/store/detail');
  await press(page, '终端结算');
  await reloaded;
  // Nobody knows whether it was paid: the next try asks, also with another amount and in a sheet opened anew.
  const doubt = page.getByText(/上次提交后没有收到答复/);
  await press(page, '终端结算');
  await expect(doubt).toBeVisible();
  await press(page, '取消');
  await page.getByRole('dialog', { name: '终端结算' }).getByRole('button', { name: '返回' }).click();
  await page.getByRole('button', { name: /货架陈列/ }).click();
  await press(page, '终端结算');
  await choose(page, '结算类型', '费用结算');
  await type(page, '结算金额', '100');
  await press(page, '终端结算');
  await expect(doubt).toBeVisible();
  expect(await client.sent('/display/terminal/settle/customer')).toHaveLength(1);

  await client.open('新增陈列检查', { ids: '3' });
  await expect(page.getByText('终端结算：待审核')).toBeVisible();
  await page.getByRole('button', { name: /货架陈列/ }).click();
  await expect(page.getByRole('button', { name: '业务结算', exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '终端结算', exact: true })).toHaveCount(0);
});

test('a photo taken in a cellar counts, can be taken off, and leaves wherever the salesman is by then', async ({
  client,
  page,
}) => {
  await client.open('新增陈列检查', { ids: '7' });
  await page.waitForLoadState('networkidle');
  const camera = page.getByRole('button', { name: /^陈列拍照/ });
  await expect(camera).toHaveAccessibleName('陈列拍照 1张');
  // The photo shall carry it.
  await page.getByRole('button', { name: '删除图片' }).click();
  await expect(page.getByText('照片删除成功！')).toBeVisible();
  await type(page, '水印', '新水印');
  // Stored, but nobody says so. Once it shows the next photos ask no more.
  await client.answerNext('/display/terminal/watermark/set', { lose: true });
  await press(page, '陈列拍照');
  const reloaded = answered(page, '/display/terminal/check/store/detail');
  await photograph(page, /^拍照$/);
  await expect(page.getByText('拍照上传成功！')).toBeVisible();
  expect(await client.sent('/display/terminal/watermark/set')).toEqual([{ id: 7, watermark: '新水印' }]);
  await reloaded;

  await client.connect(false);
  await photograph(page, /^陈列拍照/);
  await photograph(page, /^陈列拍照/);
  await expect(camera).toHaveAccessibleName('陈列拍照 3张');
  await page.getByRole('button', { name: '删除图片' }).last().click();
  await expect(camera).toHaveAccessibleName('陈列拍照 2张');
  await press(page, '返回');
  await client.connect(true);
  await expect
    .poll(() => client.sent('/display/terminal/picture/upload'))
    .toMatchObject([{ displayId: 7 }, { displayId: 7 }]);
});

for (const opened of ['before', 'after'])
  test(`a photo that waits is left to its page, and once that is closed to another one, opened ${opened} it was taken`, async ({
    client,
    page,
    context,
  }) => {
    const second = await context.newPage();
    const camera = second.getByRole('button', { name: /^陈列拍照/ });
    const open = async () => {
      await second.goto(page.url());
      await expect(camera).toHaveAccessibleName('陈列拍照 1张');
    };
    await client.open('新增陈列检查', { ids: '7' });
    if (opened === 'before') await open();
    await client.answerNext('/common/file/upload/minio', { status: 502 });
    const refused = answered(page, '/common/file/upload/minio');
    await photograph(page, /^陈列拍照/);
    await refused;
    await expect(page.getByText('1张照片等待上传')).toBeVisible();
    if (opened === 'after') await open();
    // The client is closed there.
    await page.goto('/favicon.ico');
    await expect(camera).toHaveAccessibleName('陈列拍照 2张');
    await expect.poll(() => client.sent('/display/terminal/picture/upload')).toHaveLength(1);
  });

test('photos of one store are filed one after the other', async ({ client, page }) => {
  await client.open('陈列拍照列表');
  await press(page, '新增陈列拍照');
  await expect(page.getByText(/惠济区/)).toBeVisible();
  await type(page, '门店名称', store);
  await choose(page, '陈列类型', '堆头');
  await chooseBrand(page);
  await press(page, '保存');
  await expect(page.getByText('陈列照片为必填项，请上传！').first()).toBeVisible();
  const upload = '/common/file/upload/minio';
  await client.answerNext(upload, { status: 502, times: 2 });
  await photograph(page, /^陈列照片/);
  await expect(page.getByText('待上传')).toBeVisible();
  await press(page, '保存');
  await expect(page.getByText(/内容没有保存/)).toBeVisible();
  await client.answerNext(upload, { result: { code: 1, msg: '图片格式不对' } });
  await press(page, '保存');
  await expect(page.getByText('图片格式不对')).toBeVisible();
  await client.connect(false);
  await photograph(page, /^陈列照片/);
  await expect(page.getByText('待上传')).toBeVisible();
  await client.connect(true);
  await expect(page.getByText('待上传')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '查看图片' })).toBeVisible();
  await press(page, '保存');
  await answer(page, '继续新增');
  await expect(page.getByRole('textbox', { name: '陈列编号' })).toHaveValue('02');
  await expect(page.getByRole('textbox', { name: '门店名称' })).toHaveValue(store);
  const [filed] = await client.sent('/display/capturing/save');
  expect(filed).toMatchObject({ code: '01', style: '堆头', location: expect.stringContaining(',') });
  await press(page, '返回');
  await expect(page.getByText(store)).toBeVisible();
});
