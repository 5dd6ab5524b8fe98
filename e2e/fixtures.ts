import { test as base, expect } from '@playwright/test';
import { ahead } from '../demo-service/clock';
import { browserOptions } from '../scripts/browser';
import { cameraArgs, takeCameraAway } from './camera';
import { Client } from './client';

interface Flow {
  /** Phone number of the signed-in user: `test.use({ user: '13800000002' })`; '' for nobody. */
  user: string;
  /** A fresh installation with a sample company of its own. Errors of its page fail the flow. */
  client: Client;
}

export const test = base.extend<Flow>({
  browser: [
    async ({ playwright }, use) => {
      const { args = [], ...options } = await browserOptions();
      const browser = await playwright.chromium.launch({ ...options, args: [...args, ...cameraArgs] });
      await use(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],
  user: ['13800000001', { option: true }],
  client: async ({ page, baseURL, user }, use) => {
    const client = new Client(page, baseURL ?? '');
    page.on('pageerror', (error) => client.faults.push(error.stack ?? error.message));
    // What the client survives, a screen that can't be drawn or a reply that can't be read, it tells the console only.
    page.on('console', (message) => {
      // Code that can't come while a flow keeps the network away is no fault.
      if (/(?<!AsyncRequire)Error: /.test(message.text())) client.faults.push(message.text());
    });
    // The client lives on the day of its company.
    if (ahead) await page.clock.install({ time: Date.now() + ahead });
    await client.install();
    if (user) await client.signIn(user);
    await use(client);
    // Answers that a flow held back may still be on their way.
    if (!page.isClosed()) await page.unrouteAll({ behavior: 'ignoreErrors' });
    // The next flow of this worker would scan what this one held before the camera.
    takeCameraAway();
    expect(client.faults).toEqual([]);
  },
});

export { expect };
