/**
 * Opens the client as it stands in the sources and takes pictures.
 *
 *   npx tsx scripts/try.ts goods.ts [--size 360x640] [--user 13800000002] [--goods 20000] [--notch] [--entry src/x.tsx]
 *
 * goods.ts, anywhere outside the repository:
 *
 *   export default async ({ open, page, shot }) => {
 *     await open('商品管理');
 *     await page.getByText('溪澄天然饮用水').first().click();
 *     await shot('detail');
 *   };
 *
 * `--notch` gives the window the unsafe edges of a phone without a home button, which no browser has.
 * `--entry` shows a file that registers a root of its own instead of the client; `scripts/largeLetters.ts` is the client
 * with the large letters that many older users have set.
 * All of e2e/client.ts is at hand (`client.sent(path)`, `client.answerNext(path, ...)`). Pictures land in the folder that
 * is printed. Everybody shares one bundler (scripts/bundler.ts): the first picture after a change takes a second or two.
 */
import { mkdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { chromium, type Page } from '@playwright/test';
import { Client } from '../e2e/client';
import { browserOptions } from './browser';
import { bundlerPort, ensureBundler } from './bundler';
import { startService } from './service';

interface Trial {
  page: Page;
  url: string;
  client: Client;
  open: Client['open'];
  shot: (name: string) => Promise<void>;
}

type Snippet = (trial: Trial) => Promise<void>;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '390x844' },
    user: { type: 'string', default: '13800000001' },
    goods: { type: 'string', default: '1000' },
    notch: { type: 'boolean', default: false },
    entry: { type: 'string', default: 'index.ts' },
  },
});

/** Expo's own tools look for a connection that the shared bundler does not offer. */
const toolNoise = /expo-dev-plugins|devtools client/;

async function addNotch(page: Page): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 47, bottom: 34 } });
}

/** Page errors, warnings and what the bundler could not build, as they come. */
function report(page: Page): void {
  page.on('pageerror', (error) => console.log('页面出错', error.stack ?? error.message));
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type()) && !toolNoise.test(message.text()))
      console.log(message.type(), message.text().slice(0, 1500));
  });
  page.on('response', async (answer) => {
    if (answer.status() < 500 || !answer.url().includes('.bundle')) return;
    const { message } = (await answer.json().catch(() => ({}))) as { message?: string };
    console.log('bundle', message ?? answer.status());
  });
}

async function main(): Promise<void> {
  const file = positionals[0];
  if (!file) throw new Error('npx tsx scripts/try.ts snippet.ts (see the top of scripts/try.ts)');
  // A file outside the repository is read as CommonJS, which wraps its default export once more.
  const { default: found }: { default: Snippet | { default: Snippet } } = await import(
    pathToFileURL(resolve(file)).href
  );
  const run = typeof found === 'function' ? found : found.default;
  const pictures = join(tmpdir(), 'pictures', basename(file).replace(/\.\w+$/, ''));
  mkdirSync(pictures, { recursive: true });
  const [service, options] = await Promise.all([
    startService({ DEMO_GOODS: values.goods, BUNDLER_PORT: String(bundlerPort) }),
    browserOptions(),
    ensureBundler(),
  ]);
  const browser = await chromium.launch(options);
  try {
    const [width = 390, height = 844] = values.size.split('x').map(Number);
    const context = await browser.newContext({
      viewport: { width, height },
      deviceScaleFactor: 2,
      hasTouch: true,
      locale: 'zh-CN',
      timezoneId: 'Asia/Shanghai',
      geolocation: { latitude: 34.8748, longitude: 113.6225 },
      permissions: ['geolocation'],
    });
    context.setDefaultTimeout(15_000);
    const page = await context.newPage();
    report(page);
    if (values.notch) await addNotch(page);
    await page.route(/\/index\.ts\.bundle/, (route) =>
      route.continue({ url: route.request().url().replace('/index.ts.bundle', `/${values.entry}.bundle`) }),
    );
    const client = new Client(page, service.url);
    await client.install();
    if (values.user !== 'none') await client.signIn(values.user);
    const shot = async (name: string) => {
      await page.waitForLoadState('networkidle');
      await page.screenshot({ path: join(pictures, `${name}.png`) });
      console.log(join(pictures, `${name}.png`));
    };
    await run({ page, url: service.url, client, open: client.open.bind(client), shot });
  } finally {
    await browser.close();
    service.stop();
  }
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
