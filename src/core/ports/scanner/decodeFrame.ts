import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import decoder from 'zxing-wasm/reader/zxing_reader.wasm';

// The decoder comes with the client; left alone, the library would fetch it from elsewhere.
prepareZXingModule({ overrides: { locateFile: () => decoder } });

const canvas = document.createElement('canvas');

/** The text of a barcode in the present picture, or the empty text. */
export async function readFrame(video: HTMLVideoElement): Promise<string> {
  const { videoWidth: width, videoHeight: height } = video;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context || width === 0) return '';
  canvas.width = width;
  canvas.height = height;
  context.drawImage(video, 0, 0);
  const [code] = await readBarcodes(context.getImageData(0, 0, width, height), { maxNumberOfSymbols: 1 });
  return code?.text ?? '';
}
