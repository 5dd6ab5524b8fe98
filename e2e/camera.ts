import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext } from '@playwright/test';
import { prepareZXingModule, type WriterOptions, writeBarcode } from 'zxing-wasm/writer';

const film = join(tmpdir(), `brisvane-camera-${process.pid}.mjpeg`);

const writer = readFileSync(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(writer).buffer } });

/** The browser's camera shows what lies in a file, and is allowed without a question. */
export const cameraArgs = [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  `--use-file-for-fake-video-capture=${film}`,
];

/** Holds a barcode before the camera. A camera that is running already goes on showing its old picture. */
export async function showBarcode(
  context: BrowserContext,
  format: WriterOptions['format'],
  text: string,
): Promise<void> {
  const { svg, error } = await writeBarcode(text, { format, scale: 3 });
  if (error) throw new Error(error);
  const table = await context.newPage();
  await table.setViewportSize({ width: 640, height: 480 });
  await table.setContent(`<body style="margin:0;height:100vh;display:grid;place-items:center">${svg}`);
  writeFileSync(film, await table.screenshot({ type: 'jpeg', quality: 90, scale: 'css' }));
  await table.close();
}

/** From here on the device has no camera. */
export function takeCameraAway(): void {
  if (existsSync(film)) rmSync(film);
}
