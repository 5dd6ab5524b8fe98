import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium } from '@playwright/test';
import { Client } from '../../e2e/client';
import { createDatabase } from '../../src/core/ports/database/createDatabase';
import { openDriver } from '../../src/core/ports/database/openMemoryDriver';
import { makeTables } from '../../src/offline_store/testing';
import { browserOptions } from '../browser';
import { startService } from '../service';
import { detailOverList } from './detailOverList';
import { entryOpening } from './entryOpening';
import { firstOpenings } from './firstOpenings';
import { importSample } from './importSample';
import { median } from './median';
import { orderKeystroke } from './orderKeystroke';
import { pageWork } from './pageWork';

const root = join(__dirname, '../..');
const builds = {
  client: join(tmpdir(), 'brisvane-bench-client'),
  empty: join(tmpdir(), 'brisvane-bench-empty'),
};

function build(project: string, folder: string): void {
  const expo = require.resolve('expo/bin/cli');
  execFileSync(process.execPath, [expo, 'export', '--platform', 'web', '--output-dir', folder], {
    cwd: project,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CI: 'true', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  execFileSync(process.execPath, ['--import', 'tsx', join(root, 'scripts/finishWebBuild.ts'), folder], {
    cwd: root,
  });
}

/** Kilobytes that the browser fetches before the first screen. */
function firstBundle(folder: string): number {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/src="(\/_expo[^"]+)"/g)].map(([, path = '']) => join(folder, path));
  return scripts.reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0) / 1024;
}

/** Milliseconds of processor that the page takes, with an empty cache, until a text of the first screen stands. */
async function firstScreen(browser: Browser, url: string, text: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const client = new Client(page, url);
  await client.install();
  const work = await pageWork(await context.newCDPSession(page), async () => {
    await client.open();
    await page.getByText(text).first().waitFor();
  });
  await context.close();
  return work;
}

/** Ten seconds' worth of quick scrolling: frames a second, and the most rows that were mounted at once. */
async function scrollList(browser: Browser, url: string): Promise<[frames: number, rows: number]> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(`${url}/list`);
  await page.getByTestId('row').first().waitFor();
  const measured = await page.evaluate(async () => {
    const row = document.querySelector('[data-testid=row]');
    let scroller = row?.parentElement;
    while (scroller && scroller.scrollHeight <= scroller.clientHeight + 100)
      scroller = scroller.parentElement;
    let rows = 0;
    const started = performance.now();
    for (let frame = 0; frame < 600; frame++) {
      scroller?.scrollBy(0, 60);
      await new Promise(requestAnimationFrame);
      rows = Math.max(rows, document.querySelectorAll('[data-testid=row]').length);
    }
    return { frames: 600_000 / (performance.now() - started), rows, moved: scroller?.scrollTop ?? 0 };
  });
  await page.close();
  if (measured.moved < 10_000) throw new Error('The list did not scroll.');
  return [measured.frames, measured.rows];
}

/**
 * How much longer the offline database takes for 200,000 rows in the browser than the same code over better-sqlite3 in
 * Node. The browser has a profile on the disk, as users have: a private window keeps its files elsewhere.
 */
async function importRows(url: string): Promise<number> {
  const profile = mkdtempSync(join(tmpdir(), 'brisvane-profile-'));
  const context = await chromium.launchPersistentContext(profile, await browserOptions());
  const page = await context.newPage();
  const here: number[] = [];
  const there: number[] = [];
  for (let round = 0; round < 3; round++) {
    await page.goto(`${url}/import`);
    await page.waitForFunction(() => document.querySelector('[data-testid=result]')?.textContent);
    there.push(Number(await page.getByTestId('result').textContent()));

    const database = createDatabase(openDriver);
    await database.exec(makeTables);
    here.push(await importSample(database));
    await database.close();
  }
  await context.close();
  rmSync(profile, { recursive: true, force: true });
  // Of each the quickest: what else the machine does makes single ones slower.
  return Math.min(...there) / Math.min(...here);
}

/** Milliseconds that a goods search takes on a device with 20,000 goods. */
async function searchGoods(browser: Browser, url: string): Promise<number> {
  const page = await browser.newPage();
  await page.goto(`${url}/search`);
  const time = await page.getByTestId('result').textContent({ timeout: 60_000 });
  await page.close();
  return Number(time);
}

async function main(): Promise<void> {
  build(root, builds.client);
  build(join(__dirname, 'app'), builds.empty);
  const client = await startService({ CLIENT_FOLDER: builds.client });
  const empty = await startService({ CLIENT_FOLDER: builds.empty });
  const browser = await chromium.launch(await browserOptions());
  const lines: [name: string, measured: number, limit: number, atLeast?: 'at least'][] = [];
  try {
    const times = { client: [] as number[], empty: [] as number[] };
    for (let round = 0; round < 9; round++) {
      times.client.push(await firstScreen(browser, client.url, '首页'));
      times.empty.push(await firstScreen(browser, empty.url, '空白应用'));
    }
    const [frames, rows] = await scrollList(browser, empty.url);
    const [first, again] = await entryOpening(browser, client.url, empty.url);
    lines.push(
      ['first screen against an empty app', median(times.client) / median(times.empty), 1.8],
      ['first bundle, KB gzipped', firstBundle(builds.client), 300],
      ['list of 5,000 rows, frames a second', frames, 58, 'at least'],
      ['list of 5,000 rows, rows mounted', rows, 30],
      ['order of 200 lines, ms of script a key', await orderKeystroke(browser, client.url), 16],
      [
        'detail over a grown list against one over a short one',
        await detailOverList(browser, client.url),
        1.5,
      ],
      ['delivery entry of 200 lines against 1,000 plain fields, first opening', first, 1.4],
      ['the same, opened again', again, 1.1],
      [
        'first openings, longest wait of a tap against 100 plain fields',
        await firstOpenings(browser, client.url, empty.url),
        0.6,
      ],
      ['import of 200,000 rows against better-sqlite3 in Node', await importRows(empty.url), 2.5],
      ['search of 20,000 goods without a network, ms', await searchGoods(browser, empty.url), 100],
    );
  } finally {
    await browser.close();
    client.stop();
    empty.stop();
  }
  const missed = lines.filter(([, value, limit, atLeast]) => !(atLeast ? value >= limit : value <= limit));
  for (const line of lines) {
    const [name, value, limit, atLeast = 'at most'] = line;
    console.log(`${missed.includes(line) ? '✗' : '✓'} ${name}: ${value.toFixed(2)} (${atLeast} ${limit})`);
  }
  process.exit(missed.length ? 1 : 0);
}

main();
