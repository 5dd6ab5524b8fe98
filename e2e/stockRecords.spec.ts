/*
 * Works through the lists of out-bound, in-bound and transfer documents as a warehouse keeper. One
 * locator finds the rows of all three lists, and one helper opens the action sheet of a row and
 * returns the names of its buttons. The cases compare these names or go straight on to press one
 * of them, so the sheet must still be open at that point. Filters, searches, prints and changes of
 * date are then checked both on the page and in the recorded requests.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { goBack, press } from './hands';

test.use({ user: '13800000003' });

/**
 * The name of a row begins with the type of an in-bound or out-bound document, or with the source
 * warehouse of a transfer. A list whose rows begin with another label would look empty to this
 * locator.
 */
const rows = (page: Page) => page.getByRole('button', { name: /^([出入]库类型|出库仓库)：/ });

/** What the sheet of the first row with this text offers; leaves it open. */
async function offered(page: Page, text: string): Promise<string[]> {
  // Several rows may hold the text, and a click needs exactly one. The dialog is awaited before
  // its buttons are read, because reading all texts does not wait and would return an empty list.
  await rows(page).filter({ hasText: text }).first().click();
  await expect(page.getByRole('dialog')).toBeVisible();
  return page.getByRole('dialog').getByRole('button').allTextContents();
}

test('a keeper finds what left a warehouse, and each document opens where it was made', async ({
  client,
  page,
}) => {
  await client.open('应用');
  await press(page, '编辑');
  await page.getByRole('checkbox', { name: '出库单列表', exact: true }).click();
  await page.getByRole('button', { name: /保存/ }).click();
  await press(page, '出库单列表');
  // Compares the whole list in order, so an added, dropped or moved action fails here.
  expect(await offered(page, '采购退货出库')).toEqual(['详情', '修改(未审核)', '审核', '删除', '取消']);
  await press(page, '审核');
  await expect(page.getByText('单据类型错误')).toBeVisible();
  // The sheet has to be opened anew after the refused approval. The details then open under the
  // heading of a purchase return, though the row was found in the general out-bound list.
  await offered(page, '采购退货出库');
  await press(page, '详情');
  await expect(page.getByRole('heading', { name: '采购退货单详情' })).toBeVisible();
  await press(page, '返回');

  await page.getByRole('button', { name: '筛选' }).click();
  await page.getByRole('dialog').getByText('销售出库').click();
  await page.getByRole('tab', { name: '时间' }).click();
  await page.getByRole('button', { name: '选择开始时间' }).click();
  await page.getByRole('dialog', { name: '开始时间' }).getByRole('button', { name: '确定' }).click();
  // Still the one request from opening the list: choices in the filter send nothing until they are
  // confirmed.
  expect(await client.sent('/inventory/outbound/list')).toHaveLength(1);
  await press(page, '确认');
  // Type and start time count as one filter each, which makes 2.
  await expect(page.getByRole('button', { name: '筛选 2' })).toBeVisible();
  // The date depends on the day of the run, so only its form is fixed. The end was not chosen and
  // must go out as null.
  const startDate = expect.stringMatching(/^\d{4}-\d\d-\d\d$/);
  await expect
    .poll(async () => (await client.sent('/inventory/outbound/list')).at(-1))
    .toMatchObject({ outboundType: 1, startDate, endDate: null, workerIds: [], pageSize: 50 });
  await press(page, '返回');
  await expect(page.getByRole('tab', { name: '应用' })).toHaveAttribute('aria-selected', 'true');
});

test('a sales ticket is counted, and a damage report gets another day', async ({ client, page }) => {
  await client.open('出库单列表');
  expect(await offered(page, '销售出库')).toContain('打印');
  await press(page, '打印');
  await expect(page.getByText('小票预览')).toBeVisible();
  // The count is sent apart from drawing the preview, so it may come a little later and is polled.
  await expect.poll(() => client.sent('/print/business/count')).toMatchObject([{ businessType: 3 }]);
  await press(page, '关闭');
  await page.getByRole('button', { name: '筛选' }).click();
  await page.getByRole('dialog').getByText('报损出库').click();
  await press(page, '确认');
  await offered(page, '报损出库');
  await press(page, '详情');
  await page.getByRole('button', { name: /^出库时间：/ }).click();
  await page.getByRole('dialog').getByRole('radio', { name: '1日', exact: true }).click();
  await press(page, '确定');
  // Whatever the month, the first day ends in -01, so the check holds on any day of the run.
  await expect(page.getByRole('button', { name: /^出库时间：.*-01$/ })).toBeVisible();
  expect(await client.sent('/inventory/outbound/sale/ex/date')).toMatchObject([{ type: 5, subType: 3 }]);
  await goBack(page);
  // Going back has to show the new day in the row as well, not the one that was loaded before the
  // change.
  await expect(rows(page).first()).toContainText(/出库时间：\d{4}-\d\d-01/);
});

test('what came in is found while typing; a deleted document goes without a question', async ({
  client,
  page,
}) => {
  await client.open('入库单列表');
  await expect(rows(page).first()).toBeVisible();
  // Slows the next list request, the search for CGRK. Its answer is due after those of the later
  // searches and must not replace them.
  await client.answerNext('/inventory/inbound/list', { delay: 1200 });
  await page.getByRole('textbox').fill('CGRK');
  // One request for the opening and one for CGRK. Typing on before the second has left could hand
  // the delay to another search.
  await expect.poll(async () => (await client.sent('/inventory/inbound/list')).length).toBe(2);
  await page.getByRole('textbox').fill('RK26');
  await page.getByRole('textbox').fill('报溢');
  await expect(page.getByText('暂无数据')).toBeVisible();
  await page.getByRole('textbox').fill('');
  // Longer than the 1200 ms delay, so the late answer has arrived by now. The rows read next must
  // belong to the empty search.
  await page.waitForTimeout(1300);
  expect(await offered(page, '采购入库')).toContain('打印');
  await press(page, '打印');
  // The first digit may not be 0, so a ticket with an empty total fails.
  await expect(page.getByRole('img', { name: /总金额:[1-9]/ })).toBeVisible();
  await press(page, '关闭');

  const other = rows(page).filter({ hasText: '待审核' }).filter({ hasText: '其他入库' });
  // Exactly one such row makes the click unambiguous, and the zero after the deletion then means
  // that this very document is gone.
  await expect(other).toHaveCount(1);
  await other.click();
  await press(page, '删除');
  await expect(page.getByText('删除成功', { exact: true })).toBeVisible();
  await expect(other).toHaveCount(0);
  expect((await client.sent('/inventory/inbound/list')).at(-1)).toMatchObject({
    condition: '',
    pageSize: 30,
  });
});

test('a transfer is printed, read and given another day', async ({ client, page }) => {
  await client.open('调拨单列表');
  // An approved transfer can be neither changed nor approved again, so both actions are absent.
  expect(await offered(page, '已审核')).toEqual(['详情', '打印', '删除', '取消']);
  await press(page, '打印');
  await expect(page.getByRole('img', { name: /调出仓库:\s+主仓库/ })).toBeVisible();
  await press(page, '关闭');
  await offered(page, '待审核');
  await press(page, '详情');
  await page.getByRole('button', { name: /^调拨时间/ }).click();
  await page.getByRole('dialog').getByRole('radio', { name: '1日', exact: true }).click();
  await press(page, '确定');
  await expect(page.getByText('修改成功')).toBeVisible();
  // Reached after one print, one opening and one change of day. An extra or a dropped load of the
  // document changes the number.
  expect(await client.sent('/inventory/allocate/order/detail')).toHaveLength(3);
  const [sent] = await client.sent('/inventory/outbound/sale/ex/date');
  // Transfers use the same address as out-bound documents to change the day. They are told apart
  // by type 7 and carry no subtype, whereas the damage report sends 5 and 3.
  expect(sent).toMatchObject({ type: 7 });
  expect(sent).not.toHaveProperty('subType');
});
