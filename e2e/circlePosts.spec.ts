import { expect, test } from './fixtures';
import { choose, press, type } from './hands';

test('everybody reads what the portal brings', async ({ client, page }) => {
  await client.open();
  await press(page, '公告 更多');
  await page
    .getByRole('button', { name: /系统将于本周日凌晨维护/ })
    .last()
    .click();
  await expect(page.frameLocator('iframe').getByText('感谢您的理解与支持。')).toBeVisible();

  await client.open('更多招商');
  await type(page, '招商标题、关键字', '坚果');
  await expect(page.getByRole('button', { name: /饮用水县级代理招商/ })).toHaveCount(0);
  await page
    .getByRole('button', { name: /坚果炒货诚招经销商/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: '豆野食品公司活动' })).toBeVisible();
  await expect(page.getByText('溪澄苏打水400ml')).toBeVisible();
});

test('a company renews and deletes its own posts, which it writes elsewhere', async ({ client, page }) => {
  await client.open('招商招聘');
  const post = page.getByRole('button', { name: /线路业务员/ });
  await post.click();
  await press(page, '修改');
  await expect(page.getByText('暂不支持在此编辑！')).toBeVisible();
  await press(page, '关闭');
  const before = (await post.textContent()) ?? '';
  await post.click();
  await press(page, '刷新');
  await expect(post).not.toHaveText(before);
  await client.answerNext('/business/circle/recruit/del', { result: { code: 1, msg: '招聘进行中' } });
  await post.click();
  await press(page, '删除');
  await expect(page.getByText('招聘进行中')).toBeVisible();
  await post.click();
  await press(page, '删除');
  await expect(post).toHaveCount(0);
  expect(await client.sent('/business/circle/recruit/del')).toEqual([[22], [22]]);
});

test('an announcement is written once, and what it holds can run nothing', async ({ client, page }) => {
  await client.open('我的公告');
  await press(page, '新增');
  await press(page, '保存');
  await expect(page.getByText('请输入标题！').first()).toBeVisible();
  await type(page, '标题：', '春节放假');
  await choose(page, '发布范围', '公开');
  await type(
    page,
    '公告内容：',
    [
      '<style>html{height:100%} td{white-space:nowrap}</style><p>初八开工</p>',
      `<table width="900"><tr>${'<td width="300">请提前订货，以免断货</td>'.repeat(4)}</tr></table>`,
      `<div style="height:20px">${'放假期间电话照常接听。'.repeat(9)}</div>`,
      '<a href="/">更多</a><input placeholder="登录密码">',
      '<img src="x" onerror="top.document.title=\'run\'"><script>top.document.title="run"</script>',
    ].join(''),
  );
  await press(page, '保存');
  const row = page.getByRole('button', { name: /春节放假/ });
  await row.click();
  await press(page, '详情');
  const text = page.frameLocator('iframe');
  await expect(text.getByText('初八开工')).toBeVisible();
  await expect(page.locator('iframe')).not.toHaveCSS('height', '1px');
  const cutOff = await text.locator('html').evaluate((html) => ({
    right: html.scrollWidth - html.clientWidth,
    below: html.scrollHeight - html.clientHeight,
  }));
  expect(cutOff).toEqual({ right: 0, below: 0 });
  // Nothing in it works: neither the drawn sign-in, nor the link, nor the scripts.
  await expect(text.getByRole('textbox').or(text.getByRole('link'))).toHaveCount(0);
  expect(await page.title()).not.toBe('run');
  const [body] = await client.sent('/business/circle/anouncement/save');
  expect(body).toMatchObject({ id: null, title: '春节放假', showRange: '2', status: 1 });
  await page.getByRole('button', { name: '返回' }).last().click();

  // Whoever stops it can't change it any more.
  await row.click();
  await press(page, '修改');
  await page.getByRole('switch', { name: '发布状态:' }).click();
  await press(page, '保存');
  await expect(row).toContainText('无效');
  await row.click();
  await expect(page.getByRole('button', { name: '修改', exact: true })).toHaveCount(0);
});

test('an announcement that did not load is never saved over', async ({ client, page }) => {
  await client.answerNext('/business/circle/anouncement/detail', { result: { code: 1, msg: '请稍后再试' } });
  await client.open('新增公告', { id: 1 });
  await expect(page.getByText('请稍后再试').first()).toBeVisible();
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
  await press(page, '重新加载');
  await expect(page.getByRole('textbox', { name: '标题：' })).toHaveValue('元旦期间正常送货');
});
