import { colors } from '../../ui/theme';

/** Where a page ends is read from it: one that is only as high as its window would have no end of its own. */
const ownHeight = 'html,body{height:auto!important;min-height:0!important;overflow:visible!important}';
const narrow = 'body *{max-width:100%!important}img,video,table{height:auto}pre{white-space:pre-wrap}';

/** Links lead nowhere: one that opens in its own window would put another site in the place of the text. */
const withoutLinks = (html: string) => html.replace(/([\s"'/:=])href\b/gi, '$1data-href');

/** A page around a piece of HTML from the service: no scripts, no links, nothing but pictures from outside. */
export function htmlPage(html: string): string {
  const policy =
    "default-src 'none'; img-src * data:; media-src *; style-src 'unsafe-inline'; form-action 'none'";
  const style = `body{margin:12px;font:16px/1.7 sans-serif;color:${colors.ink};overflow-wrap:anywhere}a{color:inherit;text-decoration:none}${narrow}${ownHeight}`;
  return `<!doctype html><html lang="zh-CN"><head><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy}"><meta name="viewport" content="width=device-width,initial-scale=1"><base target="_blank"><style>${style}</style></head><body>${withoutLinks(html)}</body></html>`;
}
