import { expect, test } from './fixtures';
import { addPhoto, choose, press } from './hands';

test('the company keeps its own certificates', async ({ client, page }) => {
  await client.open('公司证件');
  await page.getByRole('button', { name: '本公司证件' }).click();
  await press(page, '新增证件');
  await press(page, '保存');
  await expect(page.getByText('请选择证件类型')).toBeVisible();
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
  const ask = async (name: RegExp) => {
    await page.getByRole('button', { name }).click();
    await press(page, '索证');
  };
  await ask(/禾牧里/);
  await press(page, '保存');
  await expect(page.getByText('不是平台供货商，不能索证，请线下索证！')).toBeVisible();
  await page.keyboard.press('Escape');
  await ask(/溪澄/);
  await page.getByRole('switch', { name: '经营许可证' }).click();
  await page.getByRole('switch', { name: '营业执照' }).click();
  await press(page, '保存');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await client.sent('/certificates/ask/cert/deal/company/commit')).toEqual([
    [{ onlineId: 9001, typeList: [1, 3] }],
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
  await expect(page.getByRole('button', { name: /福万家/ })).toBeVisible();
  const [body] = await client.sent('/certificates/company/cert/partner/save');
  expect(Object.keys(body as object).sort()).toEqual(['partnerId', 'partnerName', 'partnerType', 'yyzzcert']);
});
