import { dataUrlOf } from './dataUrl';

/** A picture inside a picture may load nothing from outside, so its images travel as data. */
async function inline(address: string): Promise<string> {
  if (address.startsWith('data:')) return address;
  try {
    return await dataUrlOf(await (await fetch(address)).blob());
  } catch {
    return '';
  }
}

async function inlineImages(copy: HTMLElement): Promise<void> {
  const images = Array.from(copy.querySelectorAll('img')).map(async (image) => {
    image.src = await inline(image.src);
  });
  const backgrounds = Array.from(copy.querySelectorAll<HTMLElement>('[style*="url("]')).map(
    async (element) => {
      const address = /url\("?(.*?)"?\)/.exec(element.style.backgroundImage)?.[1];
      if (address) element.style.backgroundImage = `url("${await inline(address)}")`;
    },
  );
  await Promise.all([...images, ...backgrounds]);
}

function pageStyles(): string {
  return Array.from(document.styleSheets)
    .flatMap((sheet) => {
      try {
        return Array.from(sheet.cssRules, (rule) => rule.cssText);
      } catch {
        // A sheet of another origin can't be read.
        return [];
      }
    })
    .join('\n');
}

function load(address: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error('截图失败'));
    image.src = address;
  });
}

/** What a canvas gives that is larger than its browser can draw. */
const nothing = 'data:,';

function draw(picture: HTMLImageElement, width: number, height: number): string {
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width);
  canvas.height = Math.round(height);
  const context = canvas.getContext('2d');
  if (!context) return nothing;
  context.fillStyle = '#FFFFFF';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/png');
}

/**
 * Draws an element as the page shows it: its copy and the page's styles, wrapped in an SVG picture. A very long one is less
 * sharp than the screen.
 */
export async function domPicture(element: HTMLElement): Promise<string> {
  const { offsetWidth: width, offsetHeight: height } = element;
  const copy = element.cloneNode(true) as HTMLElement;
  await inlineImages(copy);
  copy.style.width = `${width}px`;
  copy.style.height = `${height}px`;
  const style = document.createElement('style');
  style.textContent = pageStyles();
  copy.prepend(style);
  copy.setAttribute('xmlns', 'http://www.w3.org/1999/xhtml');
  const content = new XMLSerializer().serializeToString(copy);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><foreignObject width="100%" height="100%">${content}</foreignObject></svg>`;
  const picture = await load(`data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`);
  for (let scale = window.devicePixelRatio; scale > 0.2; scale /= 1.5) {
    const drawn = draw(picture, width * scale, height * scale);
    if (drawn !== nothing) return drawn;
  }
  throw new Error('截图失败');
}
