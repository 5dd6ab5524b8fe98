import { day } from '../demo-service/clock';
import type { BodyOf } from '../src/core/api/contract';
import { expect, test } from './fixtures';
import { goBack, press, pressTwice, pullDown, ready, shop, slide, type } from './hands';

const amounts = (texts: string[], caption: string) =>
  texts.map((text) => Number(text.match(new RegExp(`${caption}\\s*(-?[\\d.]+)`))?.[1]));

test('a report adds up its rows, waits while its filter is open, and refuses days the wrong way round', async ({
  client,
  page,
}) => {
  await client.open('客户开单统计');
  const rows = page.getByText(/^客户名称/).locator('xpath=ancestor::*[contains(., "客单金额(元)")][1]');
  await expect(rows.first()).toBeVisible();
  const [first] = (await client.sent('/data/io/customer/sale/order/list')) as [
    BodyOf<'/data/io/customer/sale/order/list'>,
  ];
  expect(first).toMatchObject({ customerId: [], pageSize: 30, sortList: [] });
  expect(first.startDate).toMatch(/-01$/);
  expect(first).not.toHaveProperty('workerId');
  expect(first).not.toHaveProperty('departIds');
  await expect.poll(() => client.sent('/data/io/customer/sale/order/summarizing')).toEqual([first]);

  await press(page, '筛选');
  await page.getByRole('tab', { name: '业务员' }).click();
  await page.getByRole('dialog').getByText('李晓峰').click();
  await page.getByRole('dialog').getByText('刘倩').click();
  expect(await client.sent('/data/io/customer/sale/order/list')).toHaveLength(1);
  await press(page, '确认');
  await expect
    .poll(async () => (await client.sent('/data/io/customer/sale/order/summarizing')).at(-1))
    .toMatchObject({ customerId: [], workerId: [6] });
  await expect(page.getByText('张海涛')).toHaveCount(0);
  await expect(async () => {
    const sold = amounts(await rows.allTextContents(), '销售额\\(元\\)：');
    const total = amounts([await page.getByRole('button', { name: /至/ }).innerText()], '销售额\\(元\\)：');
    expect(total[0]).toBeCloseTo(sold.reduce((sum, money) => sum + money, 0));
  }).toPass();

  await page.getByRole('button', { name: /至/ }).click();
  await page.getByRole('button', { name: /^结束时间/ }).click();
  const years = page.getByRole('dialog', { name: '结束时间' }).getByRole('radio', { name: /年$/ });
  await years.filter({ hasText: String(Number(String(first.endDate).slice(0, 4)) - 1) }).click();
  await press(page, '确定');
  await expect(page.getByText('结束时间需要大于开始时间！')).toBeVisible();
  expect(await client.sent('/data/io/customer/sale/order/list')).toHaveLength(2);
});

test('who owes what leads to the documents that are not paid', async ({ client, page }) => {
  await client.open('客户总欠款统计');
  await expect(page.getByText('客户数量：').first()).toBeVisible();
  await page.getByRole('tab', { name: '客户欠款' }).click();
  const row = page.getByRole('button').filter({ hasText: shop }).first();
  await expect(row).toBeVisible();
  expect(await client.sent('/data/io/customer/debt/by/customer/list')).toEqual([
    { condition: '', sortList: [], workerId: null, currentPage: 1, pageSize: 50 },
  ]);
  // The sum follows every letter, the list the search.
  await page.getByPlaceholder('客户名称').fill('阿娟');
  await expect
    .poll(async () => (await client.sent('/data/io/customer/debt/by/customer/summarizing')).at(-1))
    .toMatchObject({ condition: '阿娟', workerId: null });
  expect(await client.sent('/data/io/customer/debt/by/customer/list')).toHaveLength(1);
  const [debt] = amounts([await row.innerText()], '单据总欠款：');
  await row.click();
  await expect(page.getByRole('heading', { name: '客户欠款单据详情' })).toBeVisible();
  const documents = page.getByText(/^欠款额/).locator('..');
  await expect(documents.first()).toBeVisible();
  const owed = amounts(await documents.allInnerTexts(), '欠款额：');
  expect(owed.reduce((sum, money) => sum + money, 0)).toBeCloseTo(debt ?? 0);
});

test('the stock’s history wants goods first, and leads to the document that moved them', async ({
  client,
  page,
}) => {
  await client.open('库存历史明细');
  await expect(page.getByText('请选择商品！')).toBeVisible();
  await page.getByRole('button', { name: '筛选 1' }).click();
  await type(page, '请输入查询值', '谷语糯米家庭装');
  await page.getByRole('dialog').getByText('谷语糯米家庭装', { exact: true }).first().click();
  expect(await client.sent('/data/io/inventory/history/list')).toEqual([]);
  await press(page, '确认');
  const sale = page.getByRole('button').filter({ hasText: '销售出库' });
  await expect(sale.first()).toBeVisible();
  expect(await client.sent('/data/io/inventory/history/list')).toMatchObject([
    { goodsIds: [301], warehouseId: 1, pageSize: '50', sortList: [] },
  ]);
  expect(await client.sent('/data/io/inventory/history/list/sum')).toMatchObject([{ pageSize: 50 }]);
  await press(page, '查看合计');
  await expect(page.getByText(/库存合计：\s*[1-9]/)).toBeVisible();
  await press(page, '关闭');
  // Those of other rows never stand in for what is late or refused.
  const refusal = { delay: 2000, result: { code: 1, msg: '统计超时' } };
  await client.answerNext('/data/io/inventory/history/list/sum', refusal);
  await pullDown(page);
  await press(page, '查看合计');
  await expect(page.getByText('合计还没有加载出来')).toBeVisible();
  await expect(page.getByText('统计超时')).toBeVisible();
  await expect(page.getByText(/库存合计/)).toHaveCount(0);
  await press(page, '关闭');
  await sale.first().click();
  await expect(page.getByRole('heading', { name: '销售出库单详情' })).toBeVisible();
});

test('each statistics of shared profits keeps its own figures, and a row shows its sales', async ({
  client,
  page,
}) => {
  await client.open('流量产品统计');
  const head = page.getByRole('button', { name: /至/ });
  await expect(page.getByText('业务提成(元)：').first()).toBeVisible();
  await client.answerNext('/data/io/flow/goods/customer', { result: { code: 1, msg: '统计正在更新' } });
  await page.getByRole('tab', { name: '客户统计' }).click();
  await expect(page.getByText('统计正在更新').first()).toBeVisible();
  await expect(head).toContainText(/业务提成：\s*0/);
  await press(page, '重新加载');
  const rows = page.getByRole('button').filter({ hasText: '客户：' });
  await expect(rows.first()).toBeVisible();
  const [earned] = amounts([await rows.first().innerText()], '业务提成\\(元\\)：');
  await rows.first().click();
  await expect(page.getByRole('heading', { name: '流量产品销售统计详情' })).toBeVisible();
  const sales = page.getByText(/^业务提成：/).filter({ visible: true });
  await expect(sales.first()).toBeVisible();
  const each = amounts(await sales.allInnerTexts(), '业务提成：');
  expect(each.reduce((sum, money) => sum + money, 0)).toBeCloseTo(earned ?? 0);
});

test('the day’s business: salesmen are put in order by the service, brands here', async ({
  client,
  page,
}) => {
  // The sheet stays open when the sign-in is answered late.
  await client.answerNext('/portal/login/with/token', { delay: 1500 });
  await client.open('经营日报');
  await expect(page.getByText(/排名：\s*2/)).toBeVisible();
  await press(page, '排序');
  await page.getByRole('button', { name: '销售额 不排序' }).click();
  await page.getByRole('button', { name: '销售额 升序' }).click();
  const asked = () => client.sent('/data/io/business/daily/report');
  await expect
    .poll(async () => (await asked()).slice(-2))
    .toMatchObject([
      { column: 'totalSale', sort: 0 },
      { column: 'totalSale', sort: 1 },
    ]);
  const before = (await asked()).length;
  await press(page, '关闭');
  await press(page, '合计');
  await expect(page.getByRole('dialog', { name: '业务员合计' })).toContainText(/开单数量：\s*4/);
  await press(page, '关闭');

  await page.getByRole('tab', { name: '品牌日报' }).click();
  await press(page, '排序');
  await page.getByRole('button', { name: '毛利额 不排序' }).click();
  await press(page, '关闭');
  const profits = amounts(await page.getByText(/^毛利额：/).allInnerTexts(), '毛利额：');
  expect(profits.length).toBeGreaterThan(1);
  expect(profits).toEqual([...profits].sort((a, b) => a - b));
  expect(await asked()).toHaveLength(before);

  // Within 应用 a pull loads it again, and so does a new day once nothing lies over it.
  await page.clock.install({ time: `${day(0)}T23:58:00+08:00` });
  await client.open('应用');
  await page.getByRole('tab', { name: '经营日报' }).click();
  await expect(page.getByText(/排名：\s*2/)).toBeVisible();
  await pullDown(page);
  await expect.poll(async () => (await asked()).length).toBe(before + 2);
  await press(page, '编辑');
  await expect(page.getByRole('heading', { name: '编辑应用' })).toBeVisible();
  await page.clock.fastForward('03:00');
  await ready(page);
  expect(await asked()).toHaveLength(before + 2);
  await client.answerNext('/data/io/business/daily/report', { result: { code: 1, msg: '系统繁忙' } });
  await goBack(page);
  await expect.poll(async () => (await asked()).at(-1)).toMatchObject({ queryDate: day(1) });
  // Nothing of yesterday passes for today's, even if that is refused.
  await expect(page.getByRole('button', { name: '重新加载' }).last()).toBeVisible();
  await expect(page.getByText(/排名：/)).toHaveCount(0);
});

test('a goods gets its heat map, which grows under two fingers', async ({ client, page }) => {
  await client.open('产品热点');
  await page.getByPlaceholder('品名/条码/品牌').fill('果屿芒果干');
  await press(page, '搜索');
  const row = page.getByRole('button').filter({ hasText: '2100345030804' });
  await expect(row).toContainText('河南省');
  await row.click();
  await press(page, '重置热点地图');
  await press(page, '确定');
  await expect(row).not.toContainText('热点时间');
  await row.click();
  await press(page, '创建热点地图');
  await press(page, '创建热点');
  await expect(page.getByText('开始时间和结束时间不能为空！')).toBeVisible();
  await type(page, '开始时间', '20200101');
  await page.getByRole('button', { name: '选择结束时间' }).click();
  await press(page, '确定');
  await page.getByRole('button', { name: /^地区/ }).click();
  await page.getByRole('dialog').getByText('河南省').click();
  await page.getByRole('dialog').getByText('郑州市').click();
  await page.getByRole('dialog').getByText('金水区').click();
  await page.getByRole('button', { name: '清除地区' }).click();
  await page.getByRole('button', { name: /^地区/ }).click();
  await page.getByRole('dialog').getByText('河南省').click();
  await page.getByRole('dialog').getByText('郑州市').click();
  await press(page, '关闭');
  await client.answerNext('/product/hot/spot/generate/automatic', { delay: 300 });
  await pressTwice(page, '创建热点');
  await expect(page.getByText('创建成功！')).toBeVisible();
  expect(await client.sent('/product/hot/spot/generate/automatic')).toMatchObject([
    { code: '410100', startTime: '2020-01-01' },
  ]);

  await expect(row).toContainText('郑州市');
  await row.click();
  await press(page, '查看热点地图');
  const map = page.getByRole('img', { name: '地图' });
  await expect(map.getByText(/管城回族区：[1-9]/)).toBeVisible();
  const crowded = map.getByText(/中原区：[1-9]/);
  await expect(crowded).toHaveCount(0);
  // A busy machine may take two fingers for one.
  await expect(async () => {
    await slide(page, { x: 180, y: 340, right: -120 }, { x: 260, y: 340, right: 120 });
    await expect(crowded).toBeVisible({ timeout: 1000 });
  }).toPass();
});

test('a map without its outline says so and shows the figures', async ({ client, page }) => {
  await client.open('产品热点地图', { spotId: 1, districtCode: 330100, goodsName: '谷语糯米家庭装' });
  await expect(page.getByText('编码：330100不存在,无法加载地图！').first()).toBeVisible();
  await expect(page.getByText(/^金水区：/)).toBeVisible();
});
