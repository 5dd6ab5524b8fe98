import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { defineConfig } from '@playwright/test';
import { bundlerPort } from './scripts/bundler';

// Workers read this file again: they must find the port that the first reading chose.
process.env.FLOWS_PORT ??= String(20_000 + (process.pid % 20_000));
const port = process.env.FLOWS_PORT;
/** `npm run flows` tries the built client; a single run by hand the sources, through the shared bundler. */
const built = process.env.CLIENT === 'built';
/** `LATE=7 npm run flows`: each answer comes up to two seconds late, in an order that the number decides. */
const late = process.env.LATE ?? '';
/** `DAY=2027-03-31 npm run flows`: the client and the company live on that day. */
const day = process.env.DAY ?? '';
const patience = late ? 3 : 1;

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  retries: process.env.CI ? 1 : 0,
  workers: built ? 6 : 2,
  timeout: 45_000 * patience,
  expect: { timeout: 10_000 * patience },
  reporter: [['list'], ['json', { outputFile: 'test-results/flows.json' }]],
  globalSetup: built ? undefined : './e2e/useSources.ts',
  webServer: {
    command: 'tsx demo-service/index.ts',
    url: `http://localhost:${port}/demo/calls`,
    env: {
      PORT: port,
      LATE: late,
      DAY: day,
      DEMO_DATA: join(tmpdir(), `brisvane-flows-${port}`),
      BUNDLER_PORT: built ? '' : String(bundlerPort),
    },
  },
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    geolocation: { latitude: 34.8748, longitude: 113.6225 },
    permissions: ['geolocation'],
    actionTimeout: 10_000 * patience,
    screenshot: 'only-on-failure',
  },
});
