import { expect, test } from './fixtures';
import { goBack } from './hands';

test('messages are marked when they are opened, and more come at the end', async ({ client, page }) => {
  await client.open('我的消息');
  const unread = page.getByText('[待阅读]');
  await expect(unread).toHaveCount(3);
  await page
    .getByRole('button', { name: /^系统维护通知/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: '系统维护通知' })).toBeVisible();
  expect(await client.sent('/message/read')).toEqual([[63]]);
  await goBack(page);
  await expect(unread).toHaveCount(2);
  await page
    .getByRole('button', { name: /^企业还没有认证/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: '企业信息' })).toBeVisible();
  await goBack(page);

  const sizes = async () =>
    (await client.sent('/message/list')).map((body) => (body as { pageSize: number }).pageSize);
  await page
    .getByRole('button', { name: /^客户欠款提醒/ })
    .first()
    .hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    expect(await sizes()).toContain(100);
  }).toPass();
});
