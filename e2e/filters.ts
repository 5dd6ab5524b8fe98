import { expect, type Page } from '@playwright/test';

/** Another first day, or a choice that was none before. */
async function chooseInTab(page: Page): Promise<void> {
  const filter = page.getByRole('dialog').last();
  const start = filter.getByRole('button', { name: /^开始时间/ });
  const option = filter.getByRole('option', { selected: false }).first();
  await expect(start.or(option).first()).toBeVisible();
  if (await option.isVisible()) return option.click();
  await start.click();
  const days = page.getByRole('dialog', { name: '开始时间' });
  // The first column holds the years: an earlier one lies before any last day.
  await days.getByRole('radio', { checked: false }).first().click();
  await days.getByRole('button', { name: '确定', exact: true }).click();
}

/**
 * Call it before the list opens. What it returns chooses something in each tab of the list's filter, where it has one, and
 * fails for those after which the service is asked the same as before.
 */
export function watchFilter(page: Page): () => Promise<void> {
  const asked = new Map<string, string | null>();
  let changed = false;
  page.on('request', (request) => {
    const body = request.postData();
    changed ||= asked.has(request.url()) && asked.get(request.url()) !== body;
    asked.set(request.url(), body);
  });
  return async () => {
    const button = page.getByRole('button', { name: /^筛选/ }).first();
    if (!(await button.isVisible())) return;
    await button.click();
    const tabs = page.getByRole('dialog').last().getByRole('tab');
    const titles = await tabs.allTextContents();
    let deaf = titles.map((_, index) => index);
    // Some lists ask only once there is a choice in several tabs: those are tried again with all chosen.
    for (const timeout of [3000, 10_000]) {
      const left = deaf;
      deaf = [];
      for (const index of left) {
        if (!(await tabs.first().isVisible())) await button.click();
        await tabs.nth(index).click();
        await chooseInTab(page);
        changed = false;
        await page.getByRole('button', { name: '确认', exact: true }).click();
        await expect
          .poll(() => changed, { timeout })
          .toBe(true)
          .catch(() => deaf.push(index));
      }
    }
    expect(deaf.map((index) => titles[index])).toEqual([]);
  };
}
