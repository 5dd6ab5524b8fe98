import type { Browser } from '@playwright/test';
import { Client } from '../../e2e/client';
import { plainFields } from './entryOpening';
import { pageTasks } from './pageWork';

const rounds = 3;
/** Until what a screen asks for has come and is drawn. */
const settled = 1200;

/** A grid, a form over a list of cards, and a long form: the screen before, the button there, and the row that has it. */
const openings = [
  ['应用', '编辑'],
  ['displayapplys', '修改', 'CL000001'],
  ['商品管理', '修改', '溪澄天然饮用水'],
] as const;

async function longestBlock(
  browser: Browser,
  url: string,
  opening: (typeof openings)[number],
): Promise<number> {
  const [before, name, row] = opening;
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const client = new Client(page, url);
  await client.install();
  await client.signIn();
  await client.open(before);
  if (row) await page.getByText(row).first().click();
  const button = page.getByRole('button', { name, exact: true });
  await button.waitFor();
  await page.waitForTimeout(settled);
  const place = await button.boundingBox();
  if (!place) throw new Error(`No button ${name} in view.`);
  const tasks = await pageTasks(await context.newCDPSession(page), async () => {
    // To look for the button now would count as work of the page.
    await page.mouse.click(place.x + place.width / 2, place.y + place.height / 2);
    await page.waitForTimeout(settled);
  });
  await context.close();
  return Math.max(...tasks);
}

/**
 * For how long a screen that opens for the first time leaves a tap unanswered at most, in the time that 100 plain fields
 * take to open.
 */
export async function firstOpenings(browser: Browser, client: string, empty: string): Promise<number> {
  // What else the machine does makes single ones slower.
  const quickest = async (measure: () => Promise<number>) => {
    const times: number[] = [];
    for (let round = 0; round < rounds; round++) times.push(await measure());
    return Math.min(...times);
  };
  const blocks: number[] = [];
  for (const opening of openings) blocks.push(await quickest(() => longestBlock(browser, client, opening)));
  return Math.max(...blocks) / ((await quickest(() => plainFields(browser, empty))) / 10);
}
