import { expect, test } from './fixtures';
import { addPhoto, choose, press, type } from './hands';

test('the company keeps its own certificates', async ({ client, page }) => {
  await client.open('公司证件');
  await page.getByRole('button', { name: '本公司证件' }).click();
  await press(page, '新增证件');
  await press(page, '保存');
  await expect(page.getByText('请选择证件类型').first()).toBeVisible();
  await choose(page, '证件类型', '生产许可证');
  await addPhoto(page, '添加证件：', 'licence.png');
  await press(page, '保存');
  const licence = page.getByRole('button', { name: /^生产许可证/ });
  await expect(licence).toBeVisible();

  await licence.click();
  await press(page, '编辑');
  // It goes without a question; the stored picture is named in the save.
  await page.getByRole('button', { name: '删除图片' }).click();
  await press(page, '保存');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const [first, second] = (await client.sent('/certificates/company/cert/my/save')) as {
    id: number | null;
    addFiles: object[];
    delFileIds: number[];
  }[];
  expect(first).toMatchObject({ id: null, type: 2, name: '生产许可证', addFiles: [{ suffix: '.png' }] });
  expect([second?.addFiles, second?.delFileIds.length]).toEqual([[], 1]);
});

test('suppliers on the platform are asked for copies, each with what was asked last', async ({
  client,
  page,
}) => {
  await client.open('供货商证件');
  await page.getByRole('button', { name: /净朗/ }).click();
  await press(page, '索证');
  await press(page, '保存');
  await expect(page.getByText('不是平台供货商，不能索证，请线下索证！')).toBeVisible();
  await page.keyboard.press('Escape');
  // The whole card of the first one answers to a tap.
  await page.getByText('其他证件：').first().click();
  await press(page, '索证');
  await page.getByRole('switch', { name: '经营许可证' }).click();
  await page.getByRole('switch', { name: '营业执照' }).click();
  await press(page, '保存');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await client.sent('/certificates/ask/cert/deal/company/commit')).toEqual([
    [{ onlineId: 2000, typeList: [1, 3] }],
  ]);

  await client.open('我的索证');
  await page.getByRole('button', { name: /已处理/ }).click();
  await press(page, '详情');
  await expect(page.getByRole('dialog').getByRole('button', { name: '查看图片' }).first()).toBeVisible();
});

test('a customer gets his answer once, and his certificates are kept', async ({ client, page }) => {
  await client.open('客户索证');
  const request = page.getByRole('button', { name: /公司证件/ });
  await request.click();
  await press(page, '处理');
  await press(page, '处理');
  await expect(page.getByText('索证处理成功！')).toBeVisible();
  await expect(request).toContainText('已处理');

  await client.open('客户证件');
  await press(page, '新增');
  await press(page, '保存');
  await expect(page.getByText('没有找到要添加的证件，不能保存！')).toBeVisible();
  await press(page, '添加客户');
  await page
    .getByRole('button', { name: /福万家/ })
    .first()
    .click();
  await press(page, '确认');
  await addPhoto(page, '营业执照：', 'licence.png');
  await press(page, '保存');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: /福万家/ })).toBeVisible();
  const [body] = await client.sent('/certificates/company/cert/partner/save');
  expect(Object.keys(body as object).sort()).toEqual(['partnerId', 'partnerName', 'partnerType', 'yyzzcert']);

  await client.open('其他公司证件');
  await press(page, '新增');
  await press(page, '添加客户');
  await page.getByRole('button', { name: '豫检食品检验所' }).click();
  await press(page, '确认');
  await press(page, '保存');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '豫检食品检验所' })).toBeVisible();
});

test('reports of goods are entered, changed and asked for', async ({ client, page }) => {
  await client.open('产品证件');
  const goods = page.getByRole('button', { name: /^溪澄天然饮用水/ });
  await goods.click();
  await press(page, '证件详情');
  const report = page.getByRole('button', { name: /^批次：P01/ });
  await expect(report).toBeVisible();
  await expect(page.getByRole('button', { name: '检验明细.pdf' })).toBeVisible();
  await report.click();
  await press(page, '发给客户');
  await expect(report).toContainText(/上次发送证件时间：\d{4}/);
  await report.click();
  await press(page, '编辑');
  // The other file of the report stays.
  await page.getByRole('dialog').getByRole('button', { name: '删除图片' }).click();
  await type(page, '检验批次', 'P01-B');
  await press(page, '保存');
  await expect(page.getByRole('button', { name: /^批次：P01-B/ })).toBeVisible();
  expect(await client.sent('/certificates/goods/cert/save')).toMatchObject([
    { batchReport: { id: 51, files: [{ id: 71 }], filesAdd: [], filesDel: [51] } },
  ]);

  await page.getByRole('button', { name: /^批次：P01-B/ }).click();
  await press(page, '索证');
  await press(page, '保存');
  await expect(page.getByText('请选择要索取的证件！')).toBeVisible();
  await page.getByRole('switch', { name: '批次报告：' }).click();
  await press(page, '保存');
  await expect(page.getByText(/索证成功/)).toBeVisible();
  expect(await client.sent('/certificates/ask/cert/deal/goods/commit')).toMatchObject([
    [{ onlineId: 2000, goodsList: [{ askType: 2, batch: '' }] }],
  ]);
  await client.open('我的索证');
  await expect(page.getByRole('button', { name: /^溪澄饮品有限公司/ }).first()).toContainText('产品证件');
});

test('a report of goods that are chosen first is found under them', async ({ client, page }) => {
  await client.open('产品证件');
  await press(page, '新增');
  await page.getByRole('button', { name: /^品名/ }).click();
  await press(page, '添加 麦原小麦粉');
  await press(page, '确定');
  await expect(page.getByRole('dialog').getByText('品类：米面')).toBeVisible();
  await page.getByRole('button', { name: /^生产日期/ }).click();
  await press(page, '确定');
  await addPhoto(page, '批次报告', 'report.png');
  await press(page, '保存');
  await expect(page.getByText('产品证件新增成功！')).toBeVisible();
  await type(page, '品牌/品名/条码/供货商/生产厂家', '麦原粮油');
  await press(page, '搜索');
  await page.getByRole('button', { name: /^麦原小麦粉.*最新证件时间：\d/ }).click();
  await press(page, '证件详情');
  await expect(page.getByRole('button', { name: /^批次：\d{4}-/ })).toBeVisible();
});
