import { colors } from '../../ui/theme';

/**
 * A page around a piece of HTML from the service: no scripts, nothing but pictures from outside, and links that lead
 * nowhere, since the frame may open no window.
 */
export function htmlPage(html: string): string {
  const policy =
    "default-src 'none'; img-src * data:; media-src *; style-src 'unsafe-inline'; form-action 'none'";
  const style = `body{margin:12px;font:16px/1.7 sans-serif;color:${colors.ink};overflow-wrap:anywhere}a{color:inherit;text-decoration:none}img,video,table{max-width:100%;height:auto}`;
  return `<!doctype html><html lang="zh-CN"><head><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy}"><meta name="viewport" content="width=device-width,initial-scale=1"><base target="_blank"><style>${style}</style></head><body>${html}</body></html>`;
}
