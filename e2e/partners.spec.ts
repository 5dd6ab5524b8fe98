import type { Page } from '@playwright/test';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { addPhoto, choose, goBack, pickGoods, press, type } from './hands';

const said = (page: Page, text: string) =>
  expect(page.getByRole('alert').filter({ hasText: text }).first()).toBeVisible();

/** Opens the sheet of a row and takes one of its entries. */
async function act(page: Page, row: string, entry: string) {
  await page.getByRole('button', { name: row }).first().click();
  await press(page, entry);
}

test.describe('a salesman at the counter', () => {
  test.use({ user: '13800000002' });

  test('opens a customer with position and photo, and writes him an order', async ({ client, page }) => {
    const name = '小满生活超市';
    await client.open('新增客户');
    await press(page, '完成');
    for (const missing of ['请输入客户名称', '请输入联系人', '请输入联系电话']) await said(page, missing);
    await expect(page.getByRole('button', { name: '业务员 李晓峰' })).toBeVisible();
    await type(page, '客户名称', name);
    await type(page, '联系人', '王小满');
    await type(page, '联系电话', '037160001234');
    await page.getByRole('button', { name: /^经营类型/ }).click();
    await page.getByRole('radio', { name: '经销商' }).click();
    await type(page, '客户车辆', '2');
    await type(page, '经营面积', '120平');
    await expect(page.getByText('只能输入数字！')).toBeVisible();
    await type(page, '经营面积', '120.5');

    await press(page, '在地图上选择');
    await page.getByPlaceholder('搜索').fill('花园路');
    await press(page, '搜索周边');
    await page
      .getByRole('option', { name: /（花园路店）/ })
      .first()
      .click();
    await press(page, '确定');
    await expect(page.getByRole('button', { name: '省市区 河南省,郑州市,金水区' })).toBeVisible();
    await addPhoto(page, '企业照片：', '门头.png');

    await client.answerNext('/customer/save', { result: { code: 1, msg: '客户数量已达上限' } });
    await press(page, '完成');
    await expect(page.getByText('客户数量已达上限')).toBeVisible();
    await client.answerNext('/customer/save', { delay: 500 });
    await page.getByRole('button', { name: '完成' }).dblclick();
    await expect(page.getByRole('heading', { name: '客户列表' })).toBeVisible();
    await expect(page.getByRole('button', { name: new RegExp(`^${name}.*km`) })).toBeVisible();

    const sent = (await client.sent('/customer/save')) as BodyOf<'/customer/save'>[];
    expect(sent).toHaveLength(2);
    expect(sent[1]).toMatchObject({
      id: null,
      name,
      settlement: 2,
      type: 2,
      vehicles: '2',
      businessArea: '120.5',
      workerIds: [2],
      county: '金水区',
      countyId: '410105',
      location: expect.stringMatching(/^34\.\d+,113\.\d+$/),
      addImg: { fileName: '门头.png', url: expect.stringContaining('/upload/') },
    });

    await client.open('新增销售单');
    await page.getByRole('button', { name: /^客户名称/ }).click();
    await page.getByPlaceholder('客户名称').fill(name);
    await press(page, '搜索');
    await page.getByRole('dialog').getByRole('button', { name }).click();
    await pickGoods(page, '销', [{ name: '豆野香脆花生', small: '12' }]);
    await press(page, '下一步');
    await press(page, '完成');
    await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
    expect(await client.sent('/app/sale/save')).toMatchObject([{ merchantName: name }]);
  });
});

const shop = '众诚超市（文化路店）';

test('customers wait for the position, and say so', async ({ client, page, context }) => {
  await context.clearPermissions();
  await client.open('客户列表');
  await said(page, '请允许使用您的位置');
  await page.getByPlaceholder('客户名、业务员').fill('众诚');
  await page.waitForTimeout(400);
  expect(await client.sent('/customer/list')).toHaveLength(0);
  await context.grantPermissions(['geolocation']);
  await press(page, '重新加载');
  await expect(page.getByRole('button', { name: new RegExp(`^${shop}.*km`) })).toBeVisible();
  expect(await client.sent('/customer/list')).toMatchObject([{ name: '众诚', pageSize: 200 }]);
});

test('a changed customer keeps what the form does not show, and is never saved unloaded', async ({
  client,
  page,
}) => {
  await client.open('客户列表');
  await client.answerNext('/customer/detail', { result: { code: 1, msg: '服务正忙' } });
  await act(page, shop, '修改');
  await said(page, '服务正忙');
  await expect(page.getByRole('button', { name: '完成' })).toHaveCount(0);
  await press(page, '重新加载');
  await type(page, '联系人', '郭勇');
  await press(page, '完成');
  await expect(page.getByRole('heading', { name: '客户列表' })).toBeVisible();
  expect(await client.sent('/customer/save')).toMatchObject([
    { contactor: '郭勇', location: expect.stringMatching(/^34\./), addImg: { fileName: '门头.svg' } },
  ]);

  await act(page, shop, '详情');
  await expect(page.getByText('联系人：郭勇')).toBeVisible();
  await goBack(page);
  await act(page, shop, '修改客户状态');
  await expect(page.getByText(`是否把客户：${shop}的状态修改为： 无效`)).toBeVisible();
  // Done, though nobody says so: another switch would undo it.
  await client.answerNext('/customer/status/switch', { lose: true });
  const reloaded = page.waitForResponse(/customer\/list$/);
  await press(page, '确定');
  await reloaded;
  // The list shows no states: it is drawn once the page rests.
  await page.evaluate(() => new Promise((rests) => requestIdleCallback(() => rests(null))));
  await act(page, shop, '修改客户状态');
  await expect(page.getByText(/状态修改为： 有效$/)).toBeVisible();
  await press(page, '取消');
  await page.getByRole('button', { name: '在地图上查看 文化路608号' }).click();
  await expect(page.getByRole('dialog').getByText(shop)).toBeVisible();
});

test('a supplier is opened, changed, and related to his company', async ({ client, page }) => {
  const name = '麦浪粮油有限公司';
  await client.open('供货商列表');
  await page.goto(`${client.url}/${encodeURIComponent('新增供货商')}`);
  await press(page, '保存');
  await expect(page.getByText('供货商名字不能为空！').last()).toBeVisible();
  await type(page, '供货商', name);
  await type(page, '联系电话', '137 2115 2019');
  await type(page, '联系人', '刘勇');
  await type(page, '期初金额', '-5');
  await page.getByRole('button', { name: /^结算方式/ }).click();
  await page.getByRole('radio', { name: '账期' }).click();
  await type(page, '对账日', '29');
  await press(page, '保存');
  await said(page, '对账日不能为空并且是1-28的数字！');
  await type(page, '对账日', '28');
  await type(page, '账期天数', '30');
  await addPhoto(page, '营业执照：', '执照.png');
  await press(page, '保存');
  await expect(page.getByText('保存成功！')).toBeVisible();

  await act(page, name, '修改');
  await press(page, '删除图片');
  await press(page, '确定');
  await addPhoto(page, '供货商logo：', '标志.png');
  await choose(page, '采购员', '李晓峰');
  await choose(page, '供货商类型', '区域代理');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '供货商列表' })).toBeVisible();
  const [opened, changed] = (await client.sent('/supplier/save')) as BodyOf<'/supplier/save'>[];
  expect(opened).toMatchObject({
    id: null,
    phone: '13721152019',
    initialMoney: '-5',
    settlement: 3,
    workerId: 1,
    addLicenseList: [{ fileName: '执照.png' }],
  });
  expect(changed).toMatchObject({
    id: 13,
    worker: '李晓峰',
    supplierTypeName: '区域代理',
    reconciliationStartDate: '28',
    addLicenseList: [],
    delLicenseIdList: [expect.any(Number)],
    addLogo: { fileName: '标志.png' },
  });

  await act(page, name, '供货商关联');
  await page
    .getByRole('button', { name: /^企业名称:/ })
    .first()
    .click();
  await press(page, '确认');
  await expect(page.getByRole('button', { name }).first()).toContainText('供货商账户：查看');
  await act(page, name, '查看供货商关联');
  await expect(page.getByRole('dialog')).toContainText('联系电话: 13721152019');
  await press(page, '取消关联');
  await press(page, '确定');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await act(page, name, '删除');
  await press(page, '确定');
  await expect(page.getByRole('button', { name })).toHaveCount(0);
});
