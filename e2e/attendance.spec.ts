import type { Page } from '@playwright/test';
import { day } from '../demo-service/clock';
import { expect, test } from './fixtures';
import { choose, press, pressTwice, type } from './hands';

// A salesman. The company's clock can't be set, that of his phone can.
test.use({ user: '13800000002' });

const today = day(0);
const at = (time: string) => new Date(`${today}T${time}+08:00`);
const atWarehouse = { latitude: 34.86834, longitude: 113.61084 };

/** Words that stay for a second only: a busy machine must not look for them too late. */
const told = (page: Page, words: string, act: Promise<unknown>) =>
  Promise.all([page.getByText(words).first().waitFor(), act]);

test('who comes late says why, and a punch whose answer is lost is not made twice', async ({
  client,
  page,
}) => {
  await page.clock.install({ time: at('10:00:00') });
  await client.open('考勤');
  await press(page, '上班打卡');
  await expect(page.getByRole('heading', { name: '迟到打卡' })).toBeVisible();
  await told(page, '请输入原因！', press(page, '确认'));
  await type(page, '原因', '路上堵车');
  await client.answerNext('/attendance/create', { lose: true });
  await press(page, '确认');
  await expect(page.getByText('已打卡')).toBeVisible();
  const punches = await client.sent('/attendance/create');
  expect(punches).toEqual([
    expect.objectContaining({ clockDay: today, ruleId: 1, note: '路上堵车', overRange: 2 }),
  ]);

  const midnight = new Date(at('23:59:59').getTime() + 2000);
  await told(page, '凌晨整点，数据重新加载！', page.clock.setSystemTime(midnight));
});

test('a punch on duty is refused away from the place of the rule', async ({ client, page, context }) => {
  await page.clock.install({ time: at('08:10:00') });
  await client.open('考勤');
  await press(page, '切换考勤');
  await page.getByRole('radio', { name: /仓库早班/ }).click();
  await press(page, '外勤上班打卡');
  await expect(page.getByText('当前位置大于300米，不在打卡范围！')).toBeVisible();
  await press(page, '确定');

  await context.setGeolocation(atWarehouse);
  await client.answerNext('/attendance/create', { delay: 1000 });
  await press(page, '上班打卡');
  await expect(page.getByRole('button', { name: '切换考勤' })).toBeDisabled();
  await expect(page.getByText('已打卡')).toBeVisible();
  expect(await client.sent('/attendance/create')).toEqual([expect.objectContaining({ ruleId: 2 })]);
});

test('without a position the worker is told what to do', async ({ client, page, context }) => {
  await context.clearPermissions();
  await page.clock.install({ time: at('10:00:00') });
  await client.open('考勤');
  await expect(page.getByText(/^没有取得定位/)).toBeVisible();
  await told(page, '未找到定位信息，不能打卡！', press(page, '定位中'));
});

test('the month shows each day with its punches', async ({ client, page }) => {
  await client.open('考勤统计');
  await press(page, '上个月');
  const worked = page.getByRole('button', { name: /^\d{4}-\d\d-\d\d 当天考勤正常$/ }).first();
  const date = (await worked.getAttribute('aria-label'))?.slice(0, 10);
  await worked.click();
  await expect(page.getByRole('heading', { name: `${date}打卡记录` })).toBeVisible();
  await expect(page.getByText(/^上班 07:\d\d$/)).toBeVisible();
});

test('leave is asked for once, and taken back', async ({ client, page }) => {
  await client.open('报休导航');
  await choose(page, '类型', '报休');
  await press(page, '报休');
  await expect(page.getByText('请选择开始时间！').first()).toBeVisible();
  for (const field of ['开始时间', '结束时间']) {
    await press(page, `${field} 请选择`);
    await expect(page.getByRole('heading', { name: new RegExp(`^${field} \\d{4}-`) })).toBeVisible();
    await press(page, '下个月');
    await page.getByRole('dialog').getByRole('button', { name: /-15$/ }).click();
    await press(page, '确定');
  }
  await type(page, '原因', '搬家');
  await pressTwice(page, '报休');
  await expect(page.getByRole('button', { name: '开始时间 请选择' })).toBeVisible();
  expect(await client.sent('/attendance/leave/application')).toEqual([
    { startDate: expect.stringMatching(/-15$/), endDate: expect.any(String), note: '搬家', type: 1 },
  ]);

  await page.getByRole('tab', { name: '请假记录' }).click();
  const repeal = page.getByRole('button', { name: '撤销' });
  await expect(repeal).toHaveCount(2);
  await repeal.first().click();
  await press(page, '确定');
  await expect(repeal).toHaveCount(1);
});

test.describe('his manager', () => {
  test.use({ user: '13800000001' });

  test('answers a request once', async ({ client, page }) => {
    await client.open('报休导航');
    await page.getByRole('tab', { name: '请假审批' }).click();
    const open = page.getByRole('button', { name: '审批', exact: true });
    await expect(open).toHaveCount(2);
    await open.first().click();
    await page.getByRole('button', { name: '审批通过' }).dblclick();
    await expect(open).toHaveCount(1);
    expect(await client.sent('/attendance/leave/application/reply')).toHaveLength(1);
  });

  test('audits what a month earned, also with displays that are not settled', async ({ client, page }) => {
    await client.open('业务奖励');
    await type(page, '业务区域、活动名称', '陈列');
    await press(page, '搜索');
    const row = page
      .getByRole('button')
      .filter({ hasText: '李晓峰' })
      .filter({ hasText: today.slice(0, 7) });
    // The rows of the former search stay until the answer is here.
    await expect(row).toHaveCount(1);
    await expect(row).toContainText('待审核');
    await row.click();
    await press(page, '审核');
    await expect(page.getByText('以下陈列尚未进行业务结算')).toBeVisible();
    await page.getByRole('button', { name: '强制审核' }).dblclick();
    await expect(row).toContainText('已审核');
    const audits = await client.sent('/excitation/statistic/check');
    expect(audits).toMatchObject([{ forceApprove: 0 }, { forceApprove: 1 }]);

    await row.click();
    await press(page, '明细');
    await page.getByRole('button').filter({ hasText: '业务未结算' }).first().click();
    await told(page, '业务未结算不能进行审核', press(page, '审核'));
    await page.getByRole('button').filter({ hasText: '待审核' }).first().click();
    await press(page, '审核');
    await expect(page.getByRole('button').filter({ hasText: '待审核' })).toHaveCount(1);
  });
});
