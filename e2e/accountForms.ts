import type { Page } from '@playwright/test';
import { expect } from './fixtures';
import { choosePhoto, press, type } from './hands';

// What the forms about a user and his company have in common.

export const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });

export async function fill(page: Page, values: Record<string, string>): Promise<void> {
  for (const [name, value] of Object.entries(values)) await field(page, name).fill(value);
}

/** On the screen for it; all but the last press. */
export async function signInAs(page: Page, phone: string): Promise<void> {
  await page.getByText('我已阅读并同意').click();
  await type(page, '手机号码', phone);
  await type(page, '密码', '123456');
}

export async function takePhoto(page: Page, row: string): Promise<void> {
  const uploaded = page.waitForResponse(/upload\/minio/);
  await choosePhoto(page, row);
  await uploaded;
}

/** Takes the first shop in a street from the map. */
export async function takePlace(page: Page, street: string): Promise<void> {
  await press(page, '在地图上选择');
  await page.getByPlaceholder('搜索').fill(street);
  await press(page, '搜索周边');
  await page
    .getByRole('option', { name: new RegExp(`（${street}店）`) })
    .first()
    .click();
  await press(page, '确定');
}

export const uploaded = (name: string) => ({
  fileName: `${name}.png`,
  suffix: '.png',
  url: expect.stringMatching(/^\/upload\//),
});

export const region = { provinceId: '410000', province: '河南省', cityId: '410100', city: '郑州市' };
export const inFlowerRoad = {
  ...region,
  countyId: '410105',
  county: '金水区',
  address: expect.stringMatching(/^花园路/),
  location: expect.stringMatching(/^34\.\d+,113\.\d+$/),
};
