/*
 * Follows goods through transfers, in-bound documents and the stock view, using peanuts packed 30
 * to a box for most of the sums. The two helpers at the top do the repeated work: one puts goods
 * into an open document, the other reads what a warehouse holds. The usual path is to read or
 * assume a stock, enter a document, approve it, check the request that went out and then look at
 * the stock again. Other cases hold back or refuse answers to see that nothing is sent twice or
 * saved over.
 */
import type { Page } from '@playwright/test';
import { showBarcode } from './camera';
import type { Client } from './client';
import { expect, test } from './fixtures';
import { choose, peanuts, pickGoods, press, pressTooSoon } from './hands';

/**
 * Needs an open document whose warehouse is chosen already, as the page refuses to add goods
 * before that. The pieces go into the last of the count fields, the one for the smallest unit. Two
 * confirmations follow: the first belongs to the sheet with the counts, the second to the picker
 * below it.
 */
async function addGoods(page: Page, pieces: string): Promise<void> {
  await press(page, '添加产品');
  await page.getByRole('dialog').getByText(peanuts).first().click();
  await press(page, '确定');
  // The picker is still open under this sheet, so the last dialog is the one that asks for the
  // counts. Its own confirm button has to be looked up inside it.
  const asked = page.getByRole('dialog').last();
  const counts = asked.getByRole('textbox', { name: /^数量/ });
  // The sheet puts the caret into the first one when it has risen.
  await expect(counts.first()).toBeFocused();
  await counts.last().fill(pieces);
  await asked.getByRole('button', { name: '确定' }).click();
  await press(page, '确定');
}

/** Looks the goods up in one warehouse. */
async function seeStock(client: Client, warehouse: string, stock: string): Promise<void> {
  const { page } = client;
  await client.open('库存查看');
  await press(page, '筛选 1');
  const filter = page.getByRole('dialog');
  // A click on a warehouse toggles it. The first one takes out the main warehouse that the filter
  // starts with, the second puts in the wanted one, and the stock shown is then that of one
  // warehouse.
  for (const name of ['主仓库', warehouse]) await filter.getByText(name, { exact: true }).click();
  await press(page, '确认');
  await page.getByRole('textbox', { name: '品名、品牌、条码' }).fill(peanuts);
  const row = page.getByRole('button', { name: `${peanuts}(1箱=30袋)` });
  await expect(row).toContainText(`库存：${stock}`);
}

test('goods moved to the van are there, to the last piece', async ({ client, page }) => {
  await seeStock(client, '豫A·车载仓', '6袋');
  await client.open('新增调拨');
  // Pressed before a warehouse is chosen, to get the refusal. The same button works once the
  // choice is made.
  await press(page, '添加产品');
  await expect(page.getByText('请先选择出库仓库！')).toBeVisible();
  await choose(page, '出库仓库', '主仓库');
  await addGoods(page, '300');
  const boxes = page.getByRole('textbox', { name: /^数量/ }).first();
  const pieces = page.getByRole('textbox', { name: /^数量/ }).last();
  // 300 pieces at 30 to a box are shown as 10 boxes.
  await expect(boxes).toHaveValue('10');
  await pieces.clear();
  // Typed key by key, since a field that carried full boxes over while typing would turn 31 into
  // 1. It stays at 31, and the total is 10 × 30 + 31 = 331.
  await pieces.pressSequentially('31');
  await expect(pieces).toHaveValue('31');
  await expect(page.getByText('数量: 331')).toBeVisible();
  await press(page, '操作');
  await press(page, '审核');
  await expect(page.getByText('入库仓库不能为空').first()).toBeVisible();
  await choose(page, '入库仓库', '豫A·车载仓');
  await press(page, '操作');
  await press(page, '审核');
  // The requests below are read once and not polled, so the change of address has to be awaited
  // first.
  await expect(page).toHaveURL(/%E8%B0%83%E6%8B%A8%E5%8D%95%E5%88%97%E8%A1%A8/);
  // An array matches only at equal length, so the attempt without a target warehouse sent nothing.
  // The text of the count is brought into full boxes here: 331 = 11 × 30 + 1.
  expect(await client.sent('/inventory/allocate/order/approve')).toMatchObject([
    {
      warehouseId1: 1,
      warehouseId: 3,
      totalNumber: 331,
      items: [{ basicNumber: 331, numberStr: '11箱1袋' }],
    },
  ]);
  // The 6 pieces from the start and the 331 moved make 337, which is 11 boxes and 7 pieces.
  await seeStock(client, '豫A·车载仓', '11箱7袋');
  await client.open('调拨单明细');
  await expect(page.getByText('331').first()).toBeVisible();
});

test('a refused transfer leads to the line that it speaks of, each time', async ({ client, page }) => {
  await client.open('新增调拨');
  await choose(page, '出库仓库', '主仓库');
  const undated = ['禾牧里纯牛奶', peanuts, '麦原花生油', '白榆抽纸'].map((name) => ({ name, small: '1' }));
  // Five lines of goods lengthen the form, so the place of an error can be out of view.
  await pickGoods(page, '添加产品', [{ name: '陶巷酿造酱油', small: '1' }, ...undated]);
  const wrong = page.getByRole('alert').filter({ hasText: '生产日期请输入' });
  const audit = async () => {
    await press(page, '操作');
    await press(page, '审核');
  };
  await audit();
  await expect(page.getByRole('button', { name: /^入库仓库/ })).toBeInViewport();
  await choose(page, '入库仓库', '豫A·车载仓');
  // Scrolls away from the goods on purpose. Without this the faulty line might be in view anyway,
  // and the check after the second refusal would prove nothing.
  await page.getByPlaceholder('备注信息...').scrollIntoViewIfNeeded();
  await audit();
  await expect(wrong.first()).toBeInViewport();
  // The keyboard of a phone may have no hyphen.
  const date = page.getByRole('textbox', { name: '生产日期：' }).first();
  await date.fill('20260101');
  await expect(date).toHaveValue('2026-01-01');
});

test('an in-bound document outlives a reload, and its goods come in once', async ({ client, page }) => {
  await client.open('新增入库');
  await choose(page, '入库类型', '其他入库');
  await choose(page, '入库仓库', '豫A·车载仓');
  await choose(page, '采购员', '张海涛');
  await addGoods(page, '12');
  await expect(page.getByText('数量: 12')).toBeVisible();
  // No text on the page tells when the draft has been kept, so a fixed pause stands between the
  // last change and the reload.
  await page.waitForTimeout(500);
  // Whoever enters the document is named in it before the list of workers is there.
  await client.answerNext('/common/company/worker/list', { delay: 8000 });
  await page.reload();
  await press(page, '继续');
  await expect(page.getByText('数量: 12')).toBeVisible();
  // Half a second without an answer leaves the first approval pending while the second click of
  // the double click arrives. One request in the list below means that this click was ignored.
  await client.answerNext('/inventory/inbound/approve', { delay: 500 });
  await press(page, '操作');
  await page.getByRole('button', { name: '审核' }).dblclick();
  await expect(page).toHaveURL(/%E5%85%A5%E5%BA%93%E5%8D%95%E5%88%97%E8%A1%A8/);
  expect(await client.sent('/inventory/inbound/approve')).toMatchObject([
    { type: 6, subType: 10, warehouseId: 3, companyWorker: '张海涛', exPerson: '陈立国', merchantId: null },
  ]);
  // 6 pieces at the start and 12 brought in.
  await seeStock(client, '豫A·车载仓', '18袋');
  await client.open('新增入库');
  // Waiting for the empty form comes first: a count of zero is also met by a page that has not
  // drawn anything yet, so the next line alone could pass too early.
  await expect(page.getByText('请选择产品', { exact: true })).toBeVisible();
  await expect(page.getByText('是否继续')).toHaveCount(0);
});

test('a stored document that did not load is never saved over', async ({ client, page }) => {
  await client.answerNext('/inventory/outbound/detail', { result: { code: 1, msg: '服务繁忙' } });
  await client.open('新增出库', { id: 1 });
  await expect(page.getByText('服务繁忙')).toBeVisible();
  // Queued before the menu is opened, so that a second request for the document fails as well and
  // the form still has nothing to save.
  await client.answerNext('/inventory/outbound/detail', { result: { code: 1, msg: '还是很忙' } });
  await press(page, '操作');
  await pressTooSoon(page, '完成');
  expect(await client.sent('/inventory/outbound/save')).toEqual([]);
});

// The group exists to change the user for this one case; the others in the file keep the user they
// start with.
test.describe('a keeper looks the stock up', () => {
  test.use({ user: '13800000003' });

  test('by goods, warehouse and batch', async ({ client, page }) => {
    await client.open('库存查看');
    const water = page.getByRole('button', { name: /^溪澄天然饮用水\(/ }).first();
    await expect(water).toContainText('库存：');
    // His role sees no cost.
    await expect(page.getByText('成本总额：')).toHaveCount(0);
    await page.getByRole('textbox', { name: '品名、品牌、条码' }).fill('豆野香脆');
    await expect(water).toHaveCount(0);
    await press(page, '筛选 1');
    // The filter starts with warehouses 1 and 2. These clicks take both out and put 3 in, which
    // gives the [3] expected further down.
    await page.getByRole('dialog').getByText('主仓库').click();
    await page.getByRole('dialog').getByText('北环分仓').click();
    await page.getByRole('dialog').getByText('豫A·车载仓').click();
    await press(page, '确认');
    await page.getByRole('tab', { name: '可用库存' }).click();
    const goods = page.getByRole('button', { name: /^豆野香脆花生\(/ }).first();
    await expect(goods).toContainText('库存：');
    // Polled, because the request for this tab may leave some time after the click. Only the last
    // one counts, as earlier ones can carry other conditions.
    await expect
      .poll(async () => (await client.sent('/inventory/info/remind/list')).at(-1))
      .toEqual({ condition: '豆野香脆', currentPage: 1, pageSize: 30, supplierIds: [], warehouseIds: [3] });
    // This path serves the tab that is open at first. Its first request shows the filter before
    // any change: no search text and both preset warehouses.
    const [first] = await client.sent('/inventory/info/remind/real/list');
    expect(first).toMatchObject({ condition: '', warehouseIds: [1, 2] });
    await goods.click();
    await press(page, '批次明细');
    await expect(page.getByRole('dialog')).toContainText('基本数量：');
    await press(page, '返回');
  });
});

test('scanned goods add up in an in-bound document, and are found in the stock', async ({ client, page }) => {
  // The code has to be in front of the camera before the page starts to scan.
  await showBarcode(page.context(), 'EAN-13', '2100345000401');
  await client.open('新增入库');
  await press(page, '扫码');
  await expect(page.getByText('请先选择入库仓库！')).toBeVisible();
  await choose(page, '入库仓库', '主仓库');
  for (const pieces of ['7', '5']) {
    await press(page, '扫码');
    const panel = page.getByRole('dialog').last();
    await expect(panel).toContainText(peanuts);
    await panel.getByRole('textbox', { name: /^数量/ }).last().fill(pieces);
    await press(page, '添加');
    // Only the second round meets goods that are in the document already, and only then does the
    // page ask what to do. Adding up gives 7 + 5 = 12.
    if (pieces === '5') await press(page, '累加');
    await press(page, '返回');
  }
  await expect(page.getByText('数量: 12')).toBeVisible();
  await client.open('库存查看');
  await press(page, '扫码');
  // In the stock view a scan fills the search field with the code itself and does not open a panel
  // for the goods.
  await expect(page.getByRole('textbox', { name: '品名、品牌、条码' })).toHaveValue('2100345000401');
  await expect(page.getByRole('button', { name: `${peanuts}(1箱=30袋)` })).toBeVisible();
});
