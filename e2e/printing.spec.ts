import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

interface FakePrinter {
  bytes: number[];
  off: boolean;
  open: boolean;
}

declare global {
  interface Window {
    printer: FakePrinter;
  }
}

/**
 * A serial printer on the desk: the browser offers it when the page asks, and remembers the choice. It takes a moment to send
 * what was written, and a port that closes before forgets it.
 */
async function plugIn(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const printer: FakePrinter = { bytes: [], off: false, open: false };
    const waiting: number[] = [];
    const send = () => void printer.bytes.push(...waiting.splice(0));
    const port = {
      writable: null as WritableStream<Uint8Array> | null,
      getInfo: () => ({ usbVendorId: 0x0416, usbProductId: 0x5011 }),
      open: async () => {
        if (printer.off) throw new DOMException('Failed to open serial port.', 'NetworkError');
        printer.open = true;
        port.writable = new WritableStream({
          write: (bytes) => {
            waiting.push(...bytes);
            setTimeout(send, 200);
          },
        });
      },
      close: async () => {
        waiting.length = 0;
        printer.open = false;
        port.writable = null;
      },
    };
    const requestPort = async () => {
      localStorage.setItem('port', 'given');
      return port;
    };
    const getPorts = async () => (localStorage.getItem('port') ? [port] : []);
    window.printer = printer;
    Object.defineProperty(navigator, 'serial', { value: { requestPort, getPorts } });
  });
}

/** What came out of the printer since the last look, commands included. */
async function printed(page: Page): Promise<string[]> {
  const bytes = await page.evaluate(() => window.printer.bytes.splice(0));
  return new TextDecoder('gbk').decode(Uint8Array.from(bytes)).split('\n');
}

test('a printer is found, chosen by a long press, tested and let go', async ({ client, page }) => {
  await plugIn(page);
  await client.open('打印设置');
  await page.getByRole('button', { name: '打印测试', exact: true }).click();
  await page.getByRole('button', { name: '确定' }).click();

  await page.getByRole('button', { name: '查找设备' }).click();
  await page.getByRole('button', { name: /设备:.*0416:5011/ }).click({ delay: 700 });
  await expect(page.getByText('已连接')).toBeVisible();

  await page.getByLabel('纸张宽度:').fill('80');
  await page.getByRole('button', { name: '打印测试', exact: true }).click();
  await expect.poll(() => page.evaluate(() => window.printer.bytes.length)).toBeGreaterThan(200);
  const ticket = await printed(page);
  expect(ticket[0]).toMatch(/Brisvane测试打印$/);
  expect(ticket[1]).toMatch(/单号: {27}DD20210101$/);
  expect(ticket[4]).toBe('-'.repeat(42));

  await page.getByRole('button', { name: '断开连接' }).click();
  await expect(page.getByText('未连接')).toBeVisible();
  expect(await page.evaluate(() => window.printer.open)).toBe(false);
});

test('a printer that is off says so, and the next print works', async ({ client, page }) => {
  await plugIn(page);
  await client.open('打印设置');
  await page.getByRole('button', { name: '查找设备' }).click();
  await page.getByRole('button', { name: /设备:/ }).click({ delay: 700 });
  await page.getByRole('button', { name: '断开连接' }).click();
  await expect(page.getByText('未连接')).toBeVisible();

  await page.evaluate(() => {
    window.printer.off = true;
  });
  await page.getByRole('button', { name: '独立打印测试' }).click();
  await expect(page.getByText('请确保打印机开机状态！')).toBeVisible();
  expect(client.faults.splice(0)).toEqual([expect.stringContaining('Failed to open serial port')]);
  await page.getByRole('button', { name: '确定' }).click();

  await page.evaluate(() => {
    window.printer.off = false;
  });
  await page.getByRole('button', { name: '独立打印测试' }).click();
  await expect.poll(() => page.evaluate(() => window.printer.bytes.length)).toBeGreaterThan(200);
  await expect.poll(() => page.evaluate(() => window.printer.open)).toBe(false);
  expect((await printed(page)).slice(-2)).toEqual(['-'.repeat(32), '']);

  await client.open('历史明细', { customerId: 1, customerName: '阿娟便利店（河堤路店）' });
  await page.getByText('XSTH2').first().click();
  await page.getByText('打印', { exact: true }).click();
  await expect
    .poll(() => client.sent('/print/business/count'), { timeout: 10_000 })
    .toEqual([{ businessType: 4, businessId: expect.any(Number) }]);
});

test('a browser without printers says so and shows the ticket', async ({ client, page }) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'serial', { value: undefined }));
  await client.open('Printers');
  await expect(page.getByText(/此浏览器不能连接打印机/)).toBeVisible();
  await page.getByLabel('纸张宽度:').fill('58');
  for (const name of ['独立打印测试', '打印测试']) {
    await page.getByRole('button', { name, exact: true }).click();
    const ticket = page.getByLabel(/Brisvane测试/);
    await expect(ticket.getByText('-'.repeat(30), { exact: true })).toBeVisible();
    await page.getByRole('button', { name: '关闭' }).click();
  }
});
