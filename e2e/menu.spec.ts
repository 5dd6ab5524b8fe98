import type { Page } from '@playwright/test';
import { menusOf } from '../demo-service/sample/menus';
import type { SampleRole } from '../demo-service/sample/people';
import { expect, test } from './fixtures';
import { answered, goBack, holdBack, tab } from './hands';

/** Functions whose label is not the key that the service grants. */
const labels: Record<string, string> = {
  修改销售退货单: '新增销售退货单',
  销售调整单编辑: '新增销售调整单',
  新增采购退货单: '新增采购退货',
  采购订单列表: '采购单列表',
  产品热点: '产品热点图',
};

const accounts: [phone: string, role: SampleRole][] = [
  ['13800000001', 'manager'],
  ['13800000002', 'salesman'],
  ['13800000003', 'keeper'],
];

for (const [user, role] of accounts) {
  test.describe(role, () => {
    test.use({ user });

    test('the menu editor offers what the service grants, and nothing else', async ({ client, page }) => {
      const granted = menusOf(role)
        .filter(
          ({ pid, url }) => pid > 0 && menusOf(role).find(({ id }) => id === pid)?.url !== 'sub90' && url,
        )
        .map(({ url }) => labels[url] ?? url);
      await client.open('编辑应用');
      await expect(page.getByRole('checkbox')).toHaveCount(granted.length + 1);
      const offered = await page.getByRole('checkbox').allInnerTexts();
      expect(offered.sort()).toEqual(['待审核', ...granted].sort());
    });
  });
}

test('the applications can be chosen while the automatic sign-in is on its way', async ({ client, page }) => {
  await client.answerNext('/portal/login/with/token', { delay: 3000 });
  await client.open('应用');
  await page.getByRole('button', { name: '编辑' }).click();
  await expect(page.getByText('正在加载')).toBeVisible();
  await expect(page.getByRole('checkbox', { name: '客户列表', exact: true })).toBeVisible();
});

async function signInAgain(page: Page, phone: string): Promise<void> {
  await page.evaluate((token) => localStorage.setItem('bsv_rn_login_token', token), `demo-login-${phone}`);
  await page.reload();
}

test('favourites survive a restart and belong to their user', async ({ client, page }) => {
  const tile = (name: string) => page.getByRole('button', { name, exact: true });
  await client.open('应用');
  await page.getByRole('button', { name: '编辑' }).click();
  for (const name of ['客户列表', '新增出库', '拜访']) {
    await page.getByRole('checkbox', { name, exact: true }).click();
  }
  await page.getByRole('checkbox', { name: '客户列表', exact: true }).click();
  await page.getByRole('button', { name: /2.*保存/ }).click();
  await expect(tile('新增出库')).toBeVisible();
  await expect(tile('客户列表')).toBeHidden();

  await signInAgain(page, '13800000003');
  await expect(page.getByText('还没有应用')).toBeVisible();
  await expect(tile('新增出库')).toBeHidden();

  await signInAgain(page, '13800000001');
  await tile('新增出库').click();
  await page.getByText('一般出库').click();
  await expect(page.getByRole('heading', { name: '新增出库' })).toBeVisible();
});

test('favourites stay without a network, and nobody saves before he sees them', async ({
  client,
  page,
  context,
}) => {
  const tile = page.getByRole('button', { name: '客户列表', exact: true });
  const save = page.getByRole('button', { name: /保存/ });
  await client.open('应用');
  await page.getByRole('button', { name: '编辑' }).click();
  await page.getByRole('checkbox', { name: '客户列表', exact: true }).click();
  // The tab asks too: the answers that are planned below are for the editor.
  const tabShown = answered(page, '/portal/menu/app/menus');
  await save.click();
  await tabShown;
  await expect(tile).toBeVisible();

  const letMenusCome = await holdBack(page, '/portal/menu/app/menus');
  await page.getByRole('button', { name: '编辑' }).click();
  await expect(page.getByText('正在加载')).toBeVisible();
  await expect(save).toBeHidden();
  letMenusCome();
  await expect(save).toHaveText('已添加个1应用，保存');
  await goBack(page);

  await client.answerNext('/portal/menu/app/menus', { result: { code: 1, msg: '服务繁忙' } });
  await page.getByRole('button', { name: '编辑' }).click();
  await expect(page.getByRole('alert').filter({ hasText: '服务繁忙' }).last()).toBeVisible();
  await expect(save).toBeHidden();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(save).toHaveText('已添加个1应用，保存');
  await goBack(page);

  await context.setOffline(true);
  await expect(page.getByText('当前无法连接网络，请检查网络设置是否正常。')).toBeVisible();
  await tab(page, '首页').click();
  await tab(page, '应用').click();
  await expect(tile).toBeVisible();
});
