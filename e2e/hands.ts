import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, type Page } from '@playwright/test';
import type { ServicePath } from '../src/core/api/contract';
import { toGcj02 } from '../src/core/ports/map/gcj02';
import { notLoaded } from '../src/core/problem';
import type { Client } from './client';

// Screens and sheets lie on one another: the topmost is meant.

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** Where answers come late a press may come too soon for them: who is told so waits, and presses again. */
async function pressInTime(page: Page, act: () => Promise<void>): Promise<void> {
  if (!process.env.LATE) return act();
  const tooSoon = page.getByText(notLoaded).first();
  const isTold = () =>
    tooSoon.waitFor({ timeout: 300 }).then(
      () => true,
      () => false,
    );
  do {
    await tooSoon.waitFor({ state: 'hidden' });
    await act();
  } while (await isTold());
}

export const press = (page: Page, name: string): Promise<void> =>
  pressInTime(page, () => button(page, name).click());

/** Twice in a row, as fast as an impatient finger. */
export const pressTwice = (page: Page, name: string): Promise<void> =>
  pressInTime(page, () => button(page, name).dblclick());

/** What this needs has not come, and the user is told so. */
export async function pressTooSoon(page: Page, name: string): Promise<void> {
  await button(page, name).click();
  await expect(page.getByText(notLoaded)).toBeVisible();
}

export const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** Opens 我的 with these words on it; while its user is being signed in the tab only says so. */
export const openMine = (page: Page, words: string): Promise<void> =>
  expect(async () => {
    await tab(page, '我的').click();
    const wait = page.getByRole('dialog', { name: /^正在自动登录/ });
    await expect(page.getByText(words).or(wait)).toBeVisible({ timeout: 3000 });
    if (await wait.isVisible()) await press(page, '确定');
    await expect(page.getByText(words)).toBeVisible({ timeout: 1000 });
  }).toPass();

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export const type = (page: Page, name: string, text: string): Promise<void> =>
  field(page, name).last().fill(text);

/** In a row of a form whose value is one of a column. */
export async function choose(page: Page, row: string, choice: string): Promise<void> {
  await page
    .getByRole('button', { name: new RegExp(`^${row}`) })
    .last()
    .click();
  await page.getByRole('radio', { name: choice, exact: true }).click();
}

/** The customer whom most documents are written for, their supplier, and what he sells: 30 bags in a box. */
export const shop = '阿娟便利店（河堤路店）';
export const supplier = '豆野食品有限公司';
export const peanuts = '豆野香脆花生';

/** On the entry screen of a document. */
export async function chooseCustomer(page: Page, name = shop): Promise<void> {
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name }).click();
  await expect(page.getByRole('button', { name: `客户名称：${name}` })).toBeVisible();
}

/** The same for an order that has a customer. */
export async function changeCustomer(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name: /^客户名称/ }).click();
  await page.getByRole('button', { name: /^选择客户/ }).click();
  await page.getByRole('button', { name }).click();
  await expect(page.getByRole('button', { name: `客户名称：${name}` })).toBeVisible();
}

/** On the entry screen of a purchase document. */
export async function chooseSupplier(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^供货商/ }).click();
  await page.getByRole('dialog').getByRole('button').filter({ hasText: supplier }).click();
  await press(page, '确认');
  await press(page, '确定');
}

/** Waits for the next answer of each path: for what a save needs but no screen shows. */
export const answered = (page: Page, ...paths: ServicePath[]) =>
  Promise.all(paths.map((path) => page.waitForResponse((answer) => answer.url().endsWith(path))));

/** In the sheet of an order to a supplier: its goods come in. */
export async function auditByReceipt(page: Page): Promise<void> {
  // The receipt can't be saved before it knows the supplier's balance and prepayments; the latter show nowhere.
  const terms = answered(page, '/common/supplier/get/one', '/purchase/orient/goods');
  await press(page, '审核');
  await terms;
  await press(page, '下一步');
  await press(page, '审核');
}

/** Keeps what the service answers on a path back until the returned function is called; `instead` takes its place. */
export async function holdBack(page: Page, path: ServicePath, instead?: object): Promise<() => void> {
  let letCome = () => {};
  const wanted = new Promise<void>((resolve) => {
    letCome = resolve;
  });
  await page.route(`**/api${path}`, async (route) => {
    await wanted;
    await (instead ? route.fulfill({ json: instead }) : route.continue());
  });
  return letCome;
}

interface Picked {
  name: string;
  /** Counts of the largest and of the sale unit. */
  large?: string;
  small?: string;
  /** Goods of which stock is kept by date: takes the first batch. */
  dated?: true;
}

/** A line that most orders do with. */
export const bags: Picked = { name: peanuts, small: '12' };

/** Taps the goods one after the other, then answers what the picker asks about each. */
export async function pickGoods(page: Page, button: string, goods: Picked[]): Promise<void> {
  await press(page, button);
  const picker = page.getByRole('dialog');
  for (const { name } of goods) await picker.getByText(name).first().click();
  await press(page, '确定');
  for (const { name, large, small, dated } of goods) {
    const asked = page.getByRole('dialog').last();
    await expect(asked).toContainText(name);
    const counts = asked.getByRole('textbox', { name: /^数量/ });
    if (large) await counts.first().fill(large);
    if (small) await counts.last().fill(small);
    if (dated) {
      await asked.getByRole('button', { name: '选择生产日期' }).click();
      await page
        .getByRole('button', { name: /^生产日期：/ })
        .first()
        .click();
    }
    // A second tap within this time counts as one meant for what was there before.
    await page.waitForTimeout(300);
    await asked.getByRole('button', { name: '确定' }).click();
  }
  await press(page, '确定');
  await expect(picker).toHaveCount(0);
}

/** In a list of suppliers' goods: taps one and counts it in the sheet that opens. */
export async function count(page: Page, goods: string, number: string, unit?: string): Promise<void> {
  await page
    .getByRole('button', { name: `添加 ${goods}` })
    .first()
    .click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByRole('textbox', { name: '数量：' })).toBeFocused();
  if (unit) {
    await press(page, '切换单位');
    await press(page, unit);
    await expect(sheet.getByRole('textbox', { name: '数量：' })).toBeFocused();
  }
  await page.keyboard.type(number);
  await sheet.getByRole('button', { name: '确定' }).click();
  await expect(sheet).toHaveCount(0);
}

/** Into the field of a form that asks for a picture; the upload starts by itself. */
export async function choosePhoto(page: Page, label: string, name = `${label}.png`): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await press(page, label);
  await press(page, '从相册选取');
  const buffer = readFileSync(join(__dirname, '../assets/icon.png'));
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer });
}

/** Waits until the form shows the picture. */
export async function addPhoto(page: Page, label: string, name: string): Promise<void> {
  await choosePhoto(page, label, name);
  await expect(page.getByRole('button', { name: '查看图片' }).last()).toBeVisible();
}

/**
 * Waits until the page is drawn and takes touches, which it does not when it starts, nor right after a sheet or question has
 * opened or closed. Clicks on controls wait by themselves, though one that has to try again may scroll the list; hands that
 * work at a place or with the browser's arrows need this.
 */
export async function ready(page: Page): Promise<void> {
  await page.evaluate(async () => {
    for (let drawn = 0; drawn < 3; drawn++) {
      await new Promise(requestAnimationFrame);
      if (document.querySelector('[data-testid=firstTaps]')) drawn = 0;
    }
  });
}

/** The browser's arrow. */
export async function goBack(page: Page): Promise<void> {
  await ready(page);
  await page.goBack();
}

/** Turns the wheel over the middle of the page. */
export async function scroll(page: Page, way: number): Promise<void> {
  const { width = 390, height = 844 } = page.viewportSize() ?? {};
  await ready(page);
  await page.mouse.move(width / 2, height / 2);
  await page.mouse.wheel(0, way);
}

export async function doubleTap(page: Page, x: number, y: number): Promise<void> {
  await ready(page);
  await page.mouse.dblclick(x, y);
}

interface Way {
  x: number;
  y: number;
  right?: number;
  down?: number;
}

/** Moves one finger for each way over the page. */
export async function slide(page: Page, ...ways: Way[]): Promise<void> {
  await ready(page);
  const fingers = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints });
  const after = (part: number) =>
    ways.map(({ x, y, right = 0, down = 0 }, id) => ({ id, x: x + right * part, y: y + down * part }));
  await touch('touchStart', after(0));
  for (let step = 1; step <= 8; step++) await touch('touchMove', after(step / 8));
  await touch('touchEnd', []);
  await fingers.detach();
}

/** Pulls the page or list down with a finger, from a third of its height. */
export async function pullDown(page: Page): Promise<void> {
  const { width = 390, height = 844 } = page.viewportSize() ?? {};
  await slide(page, { x: width / 2, y: height / 3, down: 160 });
}

/** Takes the user to the place of a position text. Records hold positions as the maps count, devices do not. */
export async function walkTo(page: Page, location: string): Promise<void> {
  const [latitude = 0, longitude = 0] = location.split(',').map(Number);
  const shifted = toGcj02({ latitude, longitude });
  await page.context().setGeolocation({
    latitude: 2 * latitude - shifted.latitude,
    longitude: 2 * longitude - shifted.longitude,
  });
}

/** Switches offline order entry on and brings the company's data onto the device. */
export async function synchronise(client: Client): Promise<void> {
  const { page } = client;
  await client.open('离线配置');
  await page.getByRole('switch').click();
  await page.getByText('同步数据').click();
  await press(page, '同步全部离线资源');
  await press(page, '确认');
  await expect(page.getByText('同步完成！')).toBeVisible({ timeout: 60_000 });
}
