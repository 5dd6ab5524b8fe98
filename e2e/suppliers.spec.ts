import { expect, test } from './fixtures';
import { answered, press, pressTooSoon, type } from './hands';

const supplier = '溪澄饮品有限公司';

test('a supplier is found, asked to deliver once, and opens what he does with the buyer', async ({
  client,
  page,
}) => {
  await client.open('我的供货商');
  await expect(page.getByRole('button', { name: `${supplier} 公告 1` })).toBeVisible();
  await press(page, '新增');
  await press(page, '搜索');
  await expect(page.getByText('请输入完整的手机号或者供货商名称！')).toBeVisible();
  await type(page, '请输入完整手机号搜索入驻平台商户', '雪坡冷饮有限公司');
  await press(page, '搜索');
  await client.answerNext('/business/circle/supplier/add', { lose: true });
  await press(page, '添加 雪坡冷饮有限公司');
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  await press(page, '添加 雪坡冷饮有限公司');
  await expect(page.getByText('上次提交后没有收到答复')).toBeVisible();
  await press(page, '取消');
  expect(await client.sent('/business/circle/supplier/add')).toEqual([{ id: 2005 }]);
  await press(page, '返回');

  await page.getByText(supplier).click();
  await press(page, '更多...');
  await press(page, '首页');
  await expect(page.getByText('敬请期待')).toBeVisible();
  await press(page, '确定');
  await press(page, '销售目标');
  await page.getByText('待确认').first().click();
  await press(page, '确定');
  await expect(page.getByText('待确认')).toHaveCount(1);
});

test('companies that are asked one right after the other all get their request', async ({ client, page }) => {
  await client.open('我的供货商');
  await press(page, '新增');
  await client.answerNext('/business/circle/supplier/query/company/for/supplier', {
    result: {
      code: 0,
      item: [
        { id: 2005, name: '雪坡冷饮有限公司' },
        { id: 2006, name: '雪坡食品有限公司' },
      ],
    },
  });
  await type(page, '请输入完整手机号搜索入驻平台商户', '13720523645');
  await press(page, '搜索');
  await client.answerNext('/business/circle/supplier/add', { delay: 2000 });
  await press(page, '添加 雪坡冷饮有限公司');
  await press(page, '添加 雪坡食品有限公司');
  await expect.poll(() => client.sent('/business/circle/supplier/add')).toEqual([{ id: 2005 }, { id: 2006 }]);
});

test('what a supplier announces is read without running anything of it', async ({ client, page }) => {
  await client.open('供货商公告列表', { supplierId: 2000, supplierName: supplier });
  await expect(page.getByRole('heading', { name: `${supplier}的公告` })).toBeVisible();
  await client.answerNext('/business/circle/supplier/announcement/detail', {
    result: {
      code: 0,
      item: {
        id: 102,
        title: '满减政策',
        startDate: '2026-01-01',
        content:
          '<p>单笔满 500 元减 30 元</p><img src="x:" onerror="top.ran = 1"><script>top.ran = 1</script>',
      },
    },
  });
  await page.getByText(/待阅读/).click();
  const body = page.frameLocator('iframe[title="正文"]');
  await expect(body.getByText('单笔满 500 元减 30 元')).toBeVisible();
  expect(await page.evaluate(() => 'ran' in window)).toBe(false);
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(page.getByText(/待阅读/)).toHaveCount(0);
});

test('a month is looked at, disputed with a reason that a refusal keeps, and listed as such', async ({
  client,
  page,
}) => {
  await client.open('对账列表', { supplierId: 2000 });
  await page.getByText('待对账').click();
  await page.getByText('资金变动额：').click();
  await expect(page.getByText('DJ1000')).toBeVisible();
  await page.getByRole('button', { name: '开始时间 请选择' }).click();
  await page.getByRole('dialog', { name: '开始时间' }).getByRole('button', { name: '确定' }).click();
  await press(page, '确定');
  await page.getByRole('tab', { name: '定向-余额' }).click();
  await page.getByText('新品预存').click();
  await expect(page.getByText('未查到详情数据')).toBeVisible();
  await page.getByText('夏季预存').click();
  await expect(page.getByText('XSCK1200')).toBeVisible();
  await press(page, '确定');

  await page.getByRole('tab', { name: '资金与费用' }).click();
  await page.getByText('资金变动额：').click();
  await expect(page.getByRole('button', { name: /^开始时间 \d{4}/ })).toBeVisible();
  await press(page, '确定');

  await press(page, '错误反馈');
  await press(page, '确定');
  await expect(page.getByText('请输入反馈信息')).toBeVisible();
  await type(page, '反馈信息', '冰柜押金没有退');
  await client.answerNext('/business/circle/reconciliation/confirm', {
    result: { code: 1, msg: '请稍后再试' },
  });
  await press(page, '确定');
  await expect(page.getByText('请稍后再试')).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('冰柜押金没有退')).toBeVisible();
  await expect(page.getByText('待对账')).toHaveCount(0);
  expect(await client.sent('/business/circle/reconciliation/confirm')).toMatchObject([
    {},
    { approveType: 0, reason: '冰柜押金没有退', supplierCompanyId: 2000 },
  ]);
});

test('a month whose figures did not come is not agreed with', async ({ client, page }) => {
  await client.answerNext('/business/circle/reconciliation/balance/list', {
    result: { code: 1, msg: '读取失败' },
  });
  await client.open('对账列表', { supplierId: 2000 });
  const refused = answered(page, '/business/circle/reconciliation/balance/list');
  await page.getByText('待对账').click();
  await expect(page.getByText('资金变动额：')).toBeVisible();
  await refused;
  await press(page, '确认无误');
  await pressTooSoon(page, '确定');
  // The question has asked for the figures again.
  await page.getByRole('tab', { name: '定向-余额' }).click();
  await expect(page.getByText('夏季预存')).toBeVisible();
  await press(page, '错误反馈');
  await type(page, '反馈信息', '先写着');
  await press(page, '取消');
  // The service has taken it, and nobody says so: the month itself does.
  await client.answerNext('/business/circle/reconciliation/confirm', { lose: true });
  await press(page, '确认无误');
  await press(page, '确定');
  await expect(page.getByText('对账状态：对账符合')).toBeVisible();
  await expect(page.getByRole('heading', { name: '对账列表' })).toBeVisible();
  await expect(page.getByText('待对账')).toHaveCount(0);
  expect(await client.sent('/business/circle/reconciliation/confirm')).toMatchObject([
    { approveType: 1, reason: null },
  ]);
});
