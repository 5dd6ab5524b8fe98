import type { Page } from '@playwright/test';
import { ahead } from '../demo-service/clock';
import { expect, test } from './fixtures';
import { press, shop, synchronise, type } from './hands';

test.use({ user: '13800000002' });
test.setTimeout(120_000);

const second = '福万家烟酒店（河堤路店）';
const third = '好邻居生鲜超市（河堤路店）';

async function enter(page: Page, customer: string): Promise<void> {
  await page.getByRole('button', { name: new RegExp(`^客户: ${customer}`) }).click();
  await press(page, '离线进店拜访');
}

async function end(page: Page, note: string): Promise<void> {
  await type(page, '备注', note);
  await press(page, '结束拜访');
  await press(page, '确定');
  await expect(page.getByRole('heading', { name: '客户拜访(离线)' })).toBeVisible();
}

test('stores visited without a network are told of once, each with its note', async ({ client, page }) => {
  await synchronise(client);
  await client.connect(false);
  await client.open('离线应用');
  await press(page, '离线客户拜访');
  await enter(page, shop);
  await press(page, '开始拜访');
  await expect(page.getByRole('button', { name: '结束拜访' })).toBeVisible();
  // The client is killed and started again.
  await page.reload();
  await end(page, '缺冰红茶');

  await enter(page, second);
  await press(page, '开始拜访');
  await type(page, '备注', '未写完');
  await press(page, '返回');
  await expect(page.getByRole('button', { name: new RegExp(`${second}.*正在拜访`) })).toBeVisible();
  // The next day it is none of that day's.
  await page.clock.setSystemTime(Date.now() + ahead + 86_400_000);
  await enter(page, second);
  await expect(page.getByText(`您已经对客户：${second}进行拜访。`)).toBeVisible();
  await press(page, '返回上一页');
  await enter(page, third);
  await expect(page.getByText(`您已经对客户：${second}进行拜访。`)).toBeVisible();
  await press(page, '继续拜访');
  await expect(page.getByText(second).last()).toBeVisible();
  await expect(page.getByRole('textbox', { name: '备注' })).toHaveValue('未写完');
  await press(page, '返回');
  await enter(page, third);
  await press(page, '重新拜访');
  await press(page, '开始拜访');
  await end(page, '下周补货');

  await press(page, '返回');
  await press(page, '离线拜访记录');
  await expect(page.getByText('未上传')).toHaveCount(3);
  await client.connect(true);
  const path = '/visiting/daily/create/offline';
  await client.answerNext(path, { result: { code: 1, msg: '客户已停用' } });
  await press(page, '全部上传');
  await press(page, '确认');
  await expect(page.getByText('总共:3条，上传成功：2条')).toBeVisible();
  await expect(page.getByText('客户已停用')).toBeVisible();
  await expect(page.getByText(second)).toBeHidden();
  await page.getByText('上传失败').click();
  await press(page, '上传');
  await expect(page.getByText('暂无数据')).toBeVisible();

  const sent = ((await client.sent(path)) as { note: string; outTime: string }[][]).flat();
  const notes = ['缺冰红茶', '终止该拜访重新开始新拜访', '下周补货', '缺冰红茶'];
  expect(sent.map(({ note }) => note)).toEqual(notes);
  expect(sent.every(({ outTime }) => outTime)).toBe(true);
  expect(sent[3]).toEqual(sent[0]);
});
