import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { bags, changeCustomer, chooseCustomer, field, pickGoods, press, shop, type } from './hands';

type NewOrder = BodyOf<'/app/sale/save'>;

test.use({ user: '13800000002' });

test('an order with mixed units, a promotion’s gift, part of the fund and cash', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [
    { name: '禾牧里纯牛奶', large: '6', small: '5' },
    { name: '豆野香脆花生', small: '12' },
    { name: '麦原小麦粉', large: '2', dated: true },
  ]);
  await expect(page.getByText('销售小计')).toBeVisible();
  await press(page, '赠');
  await page.keyboard.press('Escape');
  await expect(page.getByText('[活动赠品]')).toBeVisible();

  await press(page, '下一步');
  await type(page, '使用资金', '100.5');
  await type(page, '优惠金额', '2.7');
  await type(page, '收款额', '200');
  await press(page, '完成');
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();

  const [order, ...more] = (await client.sent('/app/sale/save')) as NewOrder[];
  expect(more).toHaveLength(0);
  expect(order).toMatchObject({
    merchantName: shop,
    companyWorkerId: 2,
    warehouseName: '主仓库',
    totalAmount: 665.5,
    totalNumber: 97,
    subCost: 2.7,
    fund: 100.5,
    paidMoney: 200,
    businessAccountList: [{ money: '200', accountName: '现金' }],
  });
  expect(order?.itemVoList).toMatchObject([
    {
      goodsName: '禾牧里纯牛奶',
      numberStr: '6箱5盒',
      basicNumber: 77,
      basicUnit: '盒',
      reservedNumber5: 4.3,
    },
    { goodsName: '豆野香脆花生', numberStr: '12袋', basicNumber: 12 },
    {
      goodsName: '麦原小麦粉',
      numberStr: '2件',
      basicNumber: 8,
      produceDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    },
    { goodsName: '禾牧里酸奶', basicNumber: 6, gift: 1, giftFrom: 0, price: 0 },
  ]);
});

test('another customer pays his own prices, and goods of a promotion hold the customer', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags]);
  await type(page, '价格:', '9');
  await changeCustomer(page, '福万家烟酒店（河堤路店）');
  const price = page.getByRole('textbox', { name: '价格:' });
  await expect(price).toHaveValue('4');
  await press(page, '价格: 单位 元/袋');
  await press(page, '箱');
  await expect(price).toHaveValue('120');

  await pickGoods(page, '销', [{ name: '禾牧里纯牛奶', large: '1' }]);
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: /^选择客户/ }).click();
  await expect(page.getByText('当前销售产品中拥有活动产品，请删除活动产品，再修改客户')).toBeVisible();
});

test('gifts go with the last sold line, and leaving with unsaved lines asks', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [bags]);
  await pickGoods(page, '赠', [{ name: '麦原花生油', small: '1' }]);
  await page.getByRole('button', { name: '返回' }).first().click();
  await press(page, '继续开单');
  await press(page, '销');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: /^删除/ }).click();
  await press(page, '取消');
  await expect(page.getByText('豆野香脆花生')).toBeVisible();
  await page.getByRole('button', { name: /^删除/ }).click();
  await press(page, '确定');
  await expect(page.getByText('暂无销售数据,请点击下方按钮添加数据')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).first().click();
  await expect(page.getByRole('heading', { name: '销售开单' })).toBeHidden();
});

test('who brings back more than he buys can be paid in cash', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '退', [bags]);
  await press(page, '下一步');
  const cash = page.getByRole('textbox', { name: '收款额' });
  // The number pads of phones have no minus.
  await expect(cash).toHaveAttribute('inputmode', 'text');
  await cash.fill('-50');
  await press(page, '完成');
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  const [order] = await client.sent('/app/sale/save');
  expect(order).toMatchObject({ totalAmount: -52.8, paidMoney: -50 });
});

test('a sign-in that expired leaves no list of the order empty', async ({ client, page }) => {
  await client.open('应用');
  await expect(page.getByText('我的应用')).toBeVisible();
  await page.waitForLoadState('networkidle');
  const expired = { result: { code: 2, msg: '请重新登录' } };
  await client.answerNext('/common/warehouse/list', expired);
  await client.answerNext('/company/cash/account/list', expired);
  await page.getByRole('button', { name: '编辑' }).click();
  await page.getByText('新增销售单', { exact: true }).click();
  await page.getByRole('button', { name: /保存$/ }).click();
  await page.getByRole('button', { name: '新增销售单' }).click();
  await chooseCustomer(page);
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await expect(page.getByRole('button', { name: '出库仓库 主仓库' })).toBeVisible();
  await press(page, '确定');
  await press(page, '下一步');
  await expect(page.getByText('现金')).toBeVisible();
});

test.describe('a company with sales departments', () => {
  test.use({ user: '13800000006' });

  test('orders need one: it comes with the salesman, else it is chosen', async ({ client, page }) => {
    const item = [
      { id: 2, name: '李晓峰' },
      { id: 5, name: '张海涛', salePartmentId: 2 },
    ];
    await client.answerNext('/common/company/worker/list/by/jobtitle/type', {
      result: { code: 0, item },
      times: 2,
    });
    await client.open('新增销售单');
    await chooseCustomer(page);
    // Until his terms have come nobody knows whether he brings one.
    await expect(page.getByRole('button', { name: /^客户名称.*资金/ })).toBeVisible();
    await press(page, '销');
    await expect(page.getByText('请选择营销部门！')).toBeVisible();

    await page.getByRole('button', { name: /^客户名称/ }).click();
    await page.getByRole('button', { name: /^营销部门/ }).click();
    await page.getByRole('radio', { name: '饮品事业部' }).click();
    await page.getByRole('button', { name: /^业务员/ }).click();
    await page.getByRole('radio', { name: '张海涛' }).click();
    await expect(page.getByRole('button', { name: '营销部门 食品事业部' })).toBeDisabled();
    await press(page, '确定');
    await pickGoods(page, '销', [bags]);
    await press(page, '下一步');
    await press(page, '完成');
    await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();

    expect((await client.sent('/common/company/goods/list2')).at(-1)).toMatchObject({ saleDepartId: 2 });
    const [order] = (await client.sent('/app/sale/save')) as NewOrder[];
    expect(order).toMatchObject({ companyWorkerId: 5, departId: 2, departName: '食品事业部' });
  });
});

test('the receiver’s phone, pasted in groups, keeps all its digits', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await page.getByRole('button', { name: /^客户名称/ }).click();
  const phone = field(page, '收货电话:');
  await phone.selectText();
  await page.keyboard.insertText('+86 138 0371 2200');
  await expect(phone).toHaveValue('13803712200');
  // A digit too many is not taken, and the caret stays where it was.
  await page.keyboard.press('Home');
  for (const key of ['ArrowRight', 'ArrowRight', 'ArrowRight', '9', 'Backspace', '5'])
    await page.keyboard.press(key);
  await expect(phone).toHaveValue('13503712200');
});
