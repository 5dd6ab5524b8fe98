import { randomBytes } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from './fixtures';
import { slide } from './hands';

/** Noise, which no compression makes small. Browsers look into a file, not at its name. */
function noisePicture(name: string, width: number, height: number): string {
  const header = Buffer.alloc(54);
  const pixels = randomBytes(width * height * 3);
  header.write('BM');
  header.writeUInt32LE(header.length + pixels.length, 2);
  header.writeUInt32LE(header.length, 10);
  header.writeUInt32LE(40, 14);
  header.writeInt32LE(width, 18);
  header.writeInt32LE(height, 22);
  header.writeUInt16LE(1, 26);
  header.writeUInt16LE(24, 28);
  const path = test.info().outputPath(name);
  writeFileSync(path, Buffer.concat([header, pixels]));
  return path;
}

test.beforeEach(async ({ client, page }) => {
  await page.goto(`${client.url}/${encodeURIComponent('选择器一览')}?gallery`);
});

test('the filter hands every choice over at once and keeps dates in order', async ({ page }) => {
  const row = page.getByRole('button', { name: /^筛选/ });
  await row.click();
  const filter = page.getByRole('dialog', { name: '请选择' });
  await filter.getByRole('option', { name: '待收货' }).click();
  await filter.getByRole('option', { name: '待审核' }).click();
  await expect(filter.getByRole('tab', { name: '状态 2' })).toBeVisible();

  await filter.getByRole('tab', { name: '制单时间' }).click();
  const pick = async (which: string, year: string) => {
    await filter.getByRole('button', { name: new RegExp(`^${which}`) }).click();
    const dates = page.getByRole('dialog', { name: which });
    await dates.getByRole('radio', { name: year }).click();
    await dates.getByRole('button', { name: '确定' }).click();
  };
  await pick('结束时间', '2024年');
  await pick('开始时间', '2025年');
  await expect(page.getByText('开始时间需要小于结束时间！')).toBeVisible();
  await filter.getByRole('button', { name: '清除结束时间' }).click();
  await pick('结束时间', '2024年');
  await expect(filter.getByRole('button', { name: /^结束时间 ?2024-/ })).toBeVisible();

  await filter.getByRole('tab', { name: '业务员' }).click();
  await filter.getByLabel('请输入查询值').fill('林');
  await expect(filter.getByRole('option')).toHaveText(['林秀英']);
  await filter.getByRole('option').click();
  await filter.getByRole('button', { name: '确认' }).click();
  await expect(filter).toBeHidden();
  await expect(row).toHaveAccessibleName(/"状态":\[2,3\],"制单时间":\["","2024-.*"\],"业务员":\[2\]/);
});

test('a region is chosen to its end; the back key leaves it as it was', async ({ page }) => {
  const row = page.getByRole('button', { name: /^省市区/ }).first();
  const picker = page.getByRole('dialog', { name: '请选择省市区' });
  await row.click();
  await picker.getByRole('option', { name: '河南省' }).click();
  await picker.getByRole('button', { name: '关闭' }).click();
  await expect(page.getByText('请选择到最后一级！')).toBeVisible();
  await picker.getByRole('option', { name: '郑州市' }).click();
  await picker.getByRole('option', { name: '金水区' }).click();
  await expect(row).toHaveAccessibleName('省市区 河南省,郑州市,金水区');

  await row.click();
  await picker.getByRole('tab', { name: '河南省' }).click();
  await picker.getByRole('option', { name: '河北省' }).click();
  await page.keyboard.press('Escape');
  await expect(row).toHaveAccessibleName('省市区 河南省,郑州市,金水区');
});

test('a place taken from the map fills region, address and point', async ({ client, page }) => {
  const region = page.getByRole('button', { name: /^省市区/ }).last();
  // Where the phone stands, before anything is chosen.
  await expect(region).toHaveAccessibleName('省市区 河南省,郑州市,惠济区');
  await page.getByRole('button', { name: '在地图上选择' }).click();
  await page.getByPlaceholder('搜索').fill('花园路');
  await page.getByRole('button', { name: '搜索周边' }).click();
  const place = page.getByRole('option', { name: /（花园路店）/ }).first();
  await place.click();
  await expect(place).toHaveAttribute('aria-selected', 'true');
  // Taken back, it leaves the pin where it is, free to be dragged.
  const searches = async () => (await client.sent('/demo/map/places')).length;
  const before = await searches();
  await place.click();
  await expect(place).toHaveAttribute('aria-selected', 'false');
  expect(await searches()).toBe(before);
  await page.getByTitle('花园路店').hover();
  await page.mouse.down();
  await page.mouse.move(90, 150, { steps: 4 });
  await page.mouse.up();
  await expect.poll(searches).toBe(before + 1);
  await place.click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(region).toHaveAccessibleName('省市区 河南省,郑州市,金水区');
  await expect(page.getByLabel('地址', { exact: true })).toHaveValue(/^花园路\d+号$/);
  await expect(page.getByText(/当前纬度 {2}34\.\d+/)).toBeVisible();
});

test('the pin follows the map to its rest, after a glide and a zoom', async ({ client, page }) => {
  await page.getByRole('button', { name: '在地图上选择' }).click();
  const map = page.getByRole('application', { name: '地图' });
  const pin = map.getByTitle('中心点');
  const searches = async () => (await client.sent('/demo/map/places')).length;
  /** Points between the tip of the pin and the middle of the map. */
  const apart = async () => {
    const [mark, whole] = await Promise.all([pin.boundingBox(), map.boundingBox()]);
    return mark && whole ? Math.abs(mark.y + 31 - whole.y - whole.height / 2) : undefined;
  };
  await expect(pin).toBeVisible();
  await expect.poll(searches).toBe(1);
  await slide(page, { x: 195, y: 300, down: 160 });
  await expect.poll(searches).toBe(2);
  await expect.poll(apart).toBeLessThan(3);
  await page.mouse.move(100, 200);
  await page.mouse.wheel(0, 200);
  await expect.poll(searches).toBe(3);
  await expect.poll(apart).toBeLessThan(3);
});

test('photos are uploaded, looked at and deleted after a question; large ones are refused', async ({
  client,
  page,
}) => {
  const icon = join(__dirname, '../assets/icon.png');
  const choose = async (file: string) => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '企业照片' }).click();
    await page.getByText('从相册选取').click();
    await (await chooser).setFiles(file);
  };
  await choose(icon);
  const photo = page.getByRole('button', { name: '查看图片' });
  await photo.click();
  await expect(page.getByText('1/1')).toBeVisible();
  await page.getByRole('button', { name: '关闭' }).click();
  await page.getByRole('button', { name: '删除图片' }).click();
  await expect(page.getByText('确定删除图片吗？')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(photo).toHaveCount(0);

  await client.answerNext('/common/file/upload/minio', { result: { code: 1 } });
  await choose(icon);
  await expect(page.getByText('上传失败请重新操作！')).toBeVisible();

  await choose(noisePicture('噪点.png', 1800, 1200));
  await expect(page.getByText('上传文件大小超过了5M,上传失败请重新上传')).toBeVisible();
  expect(await client.sent('/common/file/upload/minio')).toHaveLength(2);
});

test('a phone that has moved on is told so once, then its new place holds', async ({ page }) => {
  const row = page.getByRole('button', { name: /^当前位置/ });
  await expect(row).toHaveAccessibleName(/惠济区/);
  // The second fix refines the first; later ones are only compared.
  await page.context().setGeolocation({ latitude: 34.8749, longitude: 113.6225 });
  await row.click();
  await expect(page.getByText('ok', { exact: true })).toBeVisible();
  await page.context().setGeolocation({ latitude: 34.7903, longitude: 113.6748 });
  await row.click();
  await expect(page.getByText('moved', { exact: true })).toBeVisible();
  await expect(row).toHaveAccessibleName(/金水区/);
  await row.click();
  await expect(page.getByText('ok', { exact: true })).toBeVisible();
});

test('a phone that stands still is found while its position is being watched', async ({ page }) => {
  const row = page.getByRole('button', { name: /^当前位置/ });
  await expect(row).toHaveAccessibleName(/惠济区/);
  await row.click();
  await expect(page.getByText('ok', { exact: true })).toBeVisible({ timeout: 4000 });
});

test('a text from outside takes the height of its page with its pictures, and runs nothing', async ({
  page,
}) => {
  const text = page.getByTitle('公告正文');
  // Heading, paragraph and a picture of 300 points.
  await expect.poll(async () => (await text.boundingBox())?.height).toBeGreaterThan(380);
  await expect(text.contentFrame().getByText('春节期间')).toBeVisible();
});
