import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { chooseCustomer, type Picked, pickGoods, press, shop, type } from './hands';

type NewOrder = BodyOf<'/app/sale/save'>;
type ChangedOrder = BodyOf<'/business/sale/save'>;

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

const peanuts: Picked = { name: '豆野香脆花生', small: '12' };

test('an order under work outlives a reload, and the old draft is kept until the question is answered', async ({
  client,
  page,
}) => {
  const prepaying = '千禧便利店（河堤路店）';
  await client.open('新增销售单');
  await chooseCustomer(page, prepaying);
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: '结算方式 先款后货' }).click();
  await page.getByRole('radio', { name: '货到付款' }).click();
  await press(page, '确定');
  await pickGoods(page, '销', [peanuts]);
  await type(page, '数量:袋', '20');
  await pickGoods(page, '退', [{ name: '麦原花生油', small: '1' }]);
  // Two reloads without an answer: the offer must not write over what it offers.
  for (const _ of [1, 2]) {
    await page.waitForTimeout(500);
    await page.reload();
    await expect(page.getByText('当期有一个正在进行的订单，是否继续？')).toBeVisible();
  }
  await press(page, '继续订单');
  await expect(page.getByRole('button', { name: `客户名称：${prepaying}` })).toBeVisible();
  await expect(page.getByRole('textbox', { name: '数量:袋' })).toHaveValue('20');
  await page.waitForLoadState('networkidle');
  await press(page, '退');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('textbox', { name: '数量:桶' })).toHaveValue('1');

  await page.waitForTimeout(500);
  await page.reload();
  await press(page, '新增订单');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await page.reload();
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await expect(page.getByText('当期有一个正在进行的订单')).toHaveCount(0);
});

test('wrong values, a refusal and a lost network leave the order as it is; two presses send one', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await press(page, '销');
  await expect(page.getByText('请选择客户')).toBeVisible();
  await chooseCustomer(page);
  await pickGoods(page, '销', [peanuts]);
  await press(page, '下一步');
  await type(page, '使用资金', '9999');
  await press(page, '完成');
  await expect(page.getByText('使用资金(9999)不能大于可用资金(203)')).toBeVisible();
  await type(page, '使用资金', '');
  await type(page, '收款额', '60');
  await press(page, '完成');
  await expect(page.getByText(/^账户总额\(60\)\+使用资金\(0\).*大于总金额\(52.8\)/)).toBeVisible();
  await type(page, '收款额', '50');
  expect(await client.sent('/app/sale/save')).toHaveLength(0);

  // Nothing can be changed while the order is out.
  await client.answerNext('/app/sale/save', { result: { code: 1, msg: '库存不足' }, delay: 1000 });
  const back = await page.getByRole('button', { name: '上一步' }).boundingBox();
  await press(page, '完成');
  await page.mouse.click((back?.x ?? 0) + 20, (back?.y ?? 0) + 20);
  await expect(page.getByText('库存不足')).toBeVisible();
  await expect(page.getByRole('textbox', { name: '收款额' })).toHaveValue('50');
  await page.context().setOffline(true);
  await press(page, '完成');
  await expect(page.getByText(/^接口请求出错/)).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByRole('textbox', { name: '收款额' })).toHaveValue('50');

  await client.answerNext('/app/sale/save', { delay: 1000 });
  await page.getByRole('button', { name: '完成' }).dblclick();
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  expect(await client.sent('/app/sale/save')).toHaveLength(2);
  // The saved order offers no draft.
  await client.open('新增销售单');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
});

test('an order whose answer was lost is sent again only when the user says so, after a reload too', async ({
  client,
  page,
}) => {
  const save = async () => {
    await press(page, '下一步');
    await press(page, '完成');
  };
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [peanuts]);
  await client.answerNext('/app/sale/save', { lose: true });
  await save();
  await expect(page.getByText(/^接口请求出错/)).toBeVisible();
  await press(page, '完成');
  await expect(page.getByText(/可能已经成功/)).toBeVisible();
  await press(page, '取消');

  await page.reload();
  await expect(page.getByText(/可能已经保存成功[\s\S]*是否继续？/)).toBeVisible();
  await press(page, '继续订单');
  await expect(page.getByRole('button', { name: `客户名称：${shop}` })).toBeVisible();
  await page.waitForLoadState('networkidle');
  await save();
  expect(await client.sent('/app/sale/save')).toHaveLength(1);
  await press(page, '再次提交');
  await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();
  expect(await client.sent('/app/sale/save')).toHaveLength(2);
});

test('a refused save marks all lines that are wrong until they are right', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [peanuts, { name: '麦原小麦粉', large: '2', dated: true }]);
  const prices = page.getByRole('textbox', { name: '价格:' });
  await prices.first().fill('');
  await page.getByRole('textbox', { name: '生产日期：' }).last().fill('');
  await press(page, '下一步');
  await press(page, '完成');
  await expect(page.getByText('麦原小麦粉的生产日期不能为空')).toBeVisible();
  await press(page, '上一步');
  const marks = page.getByRole('alert');
  await expect(marks.getByText('生产日期不能为空', { exact: true })).toBeVisible();
  await expect(marks.getByText('没有填写价格', { exact: true })).toBeVisible();
  for (const price of await prices.all()) await price.fill('4');
  await expect(marks.getByText('没有填写价格', { exact: true })).toHaveCount(0);
});

test('whoever signs in over the order of another user finds nothing of it', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [peanuts]);
  await press(page, '下一步');
  await page.evaluate(() => localStorage.removeItem('bsv_rn_login_token'));
  await client.answerNext('/app/sale/save', { result: { code: 2, msg: '请先登录' } });
  await press(page, '完成');
  await page.getByText('我已阅读并同意').click();
  await type(page, '手机号码', '13800000001');
  await type(page, '密码', '123456');
  await press(page, '登录');
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
  await client.open('新增销售单');
  await expect(page.getByText('请先选择客户！')).toBeVisible();
  await expect(page.getByText('当期有一个正在进行的订单')).toHaveCount(0);
});

test('goods and categories come once the network is back', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await page.context().setOffline(true);
  await press(page, '销');
  const picker = page.getByRole('dialog');
  await expect(picker.getByRole('button', { name: '重新加载' })).toBeVisible();
  await page.context().setOffline(false);
  await expect(picker.getByText('禾牧里纯牛奶').first()).toBeVisible();
  await expect(picker.getByText('粮油调味')).toBeVisible();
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

test('goods scanned again add up in their line', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await press(page, '扫码');
  const scanner = page.getByRole('dialog').first();
  for (const count of ['2', '3']) {
    // The box for the barcode comes back once the goods before it are taken.
    await expect(scanner.getByRole('button', { name: '添加' })).toBeHidden();
    await scanner.getByRole('textbox').fill('2100345000401');
    await page.keyboard.press('Enter');
    await expect(scanner).toContainText('豆野香脆花生');
    await scanner.getByRole('textbox', { name: /^数量/ }).last().fill(count);
    await scanner.getByRole('button', { name: '添加' }).click();
  }
  await press(page, '累加');
  await scanner.getByRole('button', { name: '返回' }).click();
  await expect(page.getByRole('textbox', { name: '数量:袋' })).toHaveValue('5');
  await expect(page.getByText('22', { exact: true })).toHaveCount(2);
});

test('another customer pays his own prices, and goods of a promotion hold the customer', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [peanuts]);
  await type(page, '价格:', '9');
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: /^选择客户/ }).click();
  await page
    .getByRole('button', { name: /^福万家/ })
    .first()
    .click();
  await expect(page.getByRole('textbox', { name: '价格:' })).toHaveValue('4.4');

  await pickGoods(page, '销', [{ name: '禾牧里纯牛奶', large: '1' }]);
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: /^选择客户/ }).click();
  await expect(page.getByText('当前销售产品中拥有活动产品，请删除活动产品，再修改客户')).toBeVisible();
});

test('gifts go with the last sold line, and leaving with unsaved lines asks', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await pickGoods(page, '销', [peanuts]);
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

test('a stored order is changed and sent whole; one that did not load can’t be saved', async ({
  client,
  page,
}) => {
  await client.answerNext('/business/sale/detail', { result: { code: 1, msg: '服务繁忙' } });
  await client.open('修改销售订单', { id: 30 });
  await expect(page.getByText('服务繁忙')).toBeVisible();
  await press(page, '下一步');
  await press(page, '保存');
  await expect(page.getByText('数据还没有加载，请稍后再试！')).toBeVisible();
  await press(page, '上一步');

  await page.getByRole('textbox', { name: '数量:桶' }).first().fill('9');
  await press(page, '下一步');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '修改销售订单' })).toBeHidden();
  const [order] = (await client.sent('/business/sale/save')) as ChangedOrder[];
  expect(order).toMatchObject({ id: 30, status: 2 });
  expect(order?.saleBusinessItemVoList[0]).toMatchObject({ goodsName: '陶巷料酒' });
});

test.describe('a company with sales departments', () => {
  test.use({ user: '13800000006' });

  test('orders need one: it comes with the salesman, else it is chosen', async ({ client, page }) => {
    const item = [
      { id: 2, name: '李晓峰' },
      { id: 5, name: '张海涛', salePartmentId: 2 },
    ];
    await client.answerNext('/common/company/worker/list/by/jobtitle/type', { result: { code: 0, item } });
    await client.open('新增销售单');
    await chooseCustomer(page);
    await press(page, '销');
    await expect(page.getByText('请选择营销部门！')).toBeVisible();

    await page.getByRole('button', { name: /^客户名称/ }).click();
    await page.getByRole('button', { name: /^营销部门/ }).click();
    await page.getByRole('radio', { name: '饮品事业部' }).click();
    await page.getByRole('button', { name: /^业务员/ }).click();
    await page.getByRole('radio', { name: '张海涛' }).click();
    await expect(page.getByRole('button', { name: '营销部门 食品事业部' })).toBeDisabled();
    await press(page, '确定');
    await pickGoods(page, '销', [peanuts]);
    await press(page, '下一步');
    await press(page, '完成');
    await expect(page.getByRole('heading', { name: '销售单列表' })).toBeVisible();

    expect((await client.sent('/common/company/goods/list2')).at(-1)).toMatchObject({ saleDepartId: 2 });
    const [order] = (await client.sent('/app/sale/save')) as NewOrder[];
    expect(order).toMatchObject({ companyWorkerId: 5, departId: 2, departName: '食品事业部' });
  });
});

test('a slip loses no chosen goods, and one tap too many saves no order', async ({ client, page }) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await press(page, '销');
  await page.getByRole('dialog').getByText('豆野香脆花生').first().click();
  await page.keyboard.press('Escape');
  await press(page, '继续选择');
  await press(page, '确定');
  const count = page.getByRole('textbox', { name: '数量：', exact: true });
  await expect(count).toBeFocused();
  await count.fill('2');
  const tap = () => page.mouse.click(330, 815);
  const save = page.getByRole('button', { name: '完成' });
  while (!(await save.isVisible())) {
    await tap();
    await page.waitForTimeout(100);
  }
  await tap();
  await expect(save).toBeEnabled();
  expect(await client.sent('/app/sale/save')).toHaveLength(0);
});

test('the return key leads through the counts of chosen goods and offers a date that is needed', async ({
  client,
  page,
}) => {
  await client.open('新增销售单');
  await chooseCustomer(page);
  await press(page, '销');
  const picker = page.getByRole('dialog').first();
  for (const name of ['麦原小麦粉', '豆野香脆花生']) await picker.getByText(name).first().click();
  await press(page, '确定');
  const first = page.getByRole('textbox', { name: '数量：', exact: true });
  const typeCounts = async () => {
    await expect(first).toBeFocused();
    await expect(first).toHaveValue('');
    for (const key of ['2', 'Enter', '3', 'Enter']) await page.keyboard.press(key);
  };
  await typeCounts();
  await page
    .getByRole('button', { name: /^生产日期：/ })
    .first()
    .click();
  await page.keyboard.press('Enter');
  await typeCounts();
  await press(page, '确定');
  await expect(page.getByText('数量: 74')).toBeVisible();
});

test('changes to a stored order wait on the device, and go on with that order whichever is opened', async ({
  client,
  page,
}) => {
  await client.open('修改销售订单', { id: 30 });
  await page.getByRole('textbox', { name: '数量:桶' }).first().fill('9');
  await page.getByRole('button', { name: '返回' }).first().click();
  await press(page, '退出');
  await expect(page.getByRole('heading', { name: '应用', exact: true })).toBeVisible();

  await client.open('修改销售订单', { id: 31 });
  await press(page, '继续');
  await expect(page.getByRole('textbox', { name: '数量:桶' }).first()).toHaveValue('9');
  await press(page, '下一步');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '修改销售订单' })).toBeHidden();
  expect(await client.sent('/business/sale/save')).toMatchObject([{ id: 30 }]);

  await client.open('修改销售订单', { id: 31 });
  await expect(page.getByRole('button', { name: /^客户名称:./ })).toBeVisible();
  await expect(page.getByText('本地缓存存在已编辑未保存单据')).toHaveCount(0);
});
