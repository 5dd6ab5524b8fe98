import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { auditByReceipt, goBack, press } from './hands';

const rows = (page: Page) => page.getByRole('button', { name: /^供货商：/ });
const choices = (page: Page) => page.getByRole('dialog').getByRole('button').allTextContents();

/** What the sheet of the first row in this state offers; leaves it open. */
async function offered(page: Page, status: string): Promise<string[]> {
  await rows(page).filter({ hasText: status }).first().click();
  await expect(page.getByRole('dialog')).toBeVisible();
  return choices(page);
}

test('an order is found, printed, audited by its receipt and deleted', async ({ client, page }) => {
  await client.open('采购订单列表');
  await expect(page.getByRole('heading', { name: '采购单列表' })).toBeVisible();
  expect(await offered(page, '已审核')).toEqual(['详情', '打印', '删除', '取消']);
  await press(page, '取消');

  await page.getByRole('button', { name: '筛选' }).click();
  await page.getByRole('dialog').getByText('待审核').click();
  await page.getByRole('tab', { name: '采购员' }).click();
  await page.getByRole('dialog').getByText('陈立国').click();
  await press(page, '确认');
  await expect(rows(page).filter({ hasText: '已审核' })).toHaveCount(0);
  await page.getByRole('textbox').fill(' 糖果 ');
  await press(page, '搜索');
  await expect(rows(page)).toHaveCount(1);
  expect((await client.sent('/purchase/list')).at(-1)).toEqual({
    condition: '糖果',
    currentPage: 1,
    pageSize: 50,
    workerIds: [1],
    status: [3],
  });

  expect(await offered(page, '待审核')).toEqual(['详情', '修改(未审核)', '审核', '打印', '删除', '取消']);
  await press(page, '打印');
  await expect(page.getByRole('img', { name: /采购单\s+供货商:\s+乐町糖果/ })).toBeVisible();
  await press(page, '关闭');
  await offered(page, '待审核');
  await auditByReceipt(page);
  // The list behind it learns that the order is done.
  await expect(page.getByRole('heading', { name: '采购单列表' })).toBeVisible();
  await expect(rows(page)).toHaveCount(0);

  await page.getByRole('textbox').fill('海汐');
  await press(page, '搜索');
  await offered(page, '待审核');
  await press(page, '删除');
  await press(page, '确定');
  await expect(page.getByText('删除成功！')).toBeVisible();
  await expect(rows(page)).toHaveCount(0);
  // Its receipt went with it.
  await client.open('采购入库单列表');
  await expect(rows(page).first()).toBeVisible();
  await expect(rows(page).filter({ hasText: '海汐' })).toHaveCount(0);
});

test('an audited receipt stays, and a refusal is told in full', async ({ client, page }) => {
  await client.open('采购入库单列表');
  expect(await offered(page, '已审核')).toEqual(['详情', '打印', '取消']);
  await press(page, '打印');
  await expect(page.getByRole('img', { name: /\[购\]/ })).toBeVisible();
  await press(page, '关闭');
  await client.answerNext('/inventory/inbound/purchase/del', { result: { code: 1, msg: '单据已被锁定' } });
  await offered(page, '待审核');
  await press(page, '删除');
  await press(page, '确定');
  await expect(page.getByRole('dialog', { name: '提示' })).toContainText('单据已被锁定');
  await press(page, '确定');
  await client.answerNext('/inventory/inbound/purchase/list', { result: { code: 1, msg: '服务繁忙' } });
  await press(page, '搜索');
  await expect(rows(page)).toHaveCount(0);
});

test('a return is read, gets another day and is shared as a picture', async ({ client, page }) => {
  await client.open('采购退货单列表');
  expect(await offered(page, '已审核')).toEqual(['详情', '打印', '删除', '取消']);
  await press(page, '详情');
  await expect(page.getByText('审核人：')).toBeVisible();
  await client.answerNext('/inventory/outbound/sale/ex/date', {
    result: { code: 1, msg: '已结账，不能修改' },
  });
  const day = page.getByRole('button', { name: /^退货时间/ });
  const before = await day.textContent();
  for (const answer of ['refused', 'taken']) {
    await day.click();
    await page.getByRole('dialog').getByRole('radio', { name: '1日', exact: true }).click();
    await press(page, '确定');
    if (answer === 'refused') {
      await expect(page.getByText('已结账，不能修改')).toBeVisible();
      await expect(day).toHaveText(before ?? '');
    }
  }
  await expect(day).toContainText(/-01$/);
  expect((await client.sent('/inventory/outbound/sale/ex/date')).at(-1)).toMatchObject({
    type: 2,
    subType: 2,
    busiExTimes: [{ exTime: expect.stringMatching(/-01$/) }],
  });

  const picture = page.waitForEvent('download');
  await press(page, '分享');
  await press(page, '图片分享');
  expect((await picture).suggestedFilename()).toMatch(/\.png$/);
  await goBack(page);
  await expect(rows(page).filter({ hasText: '已审核' }).first()).toContainText(/退货时间：\d{4}-\d\d-01/);
});
