import { colors } from '../../ui/theme';

/** Where a page ends is read from it: one that is only as high as its window would have no end of its own. */
const ownHeight = 'html,body{height:auto!important;min-height:0!important;overflow:visible!important}';
const narrow = 'body *{max-width:100%!important}img,video,table{height:auto}pre{white-space:pre-wrap}';

const tag = /<\/?[a-z][a-z\d]*(\s[^<>]*)?\/?>/i;

/**
 * What companies write comes as HTML or, from their phones, as plain text, whose lines stay lines and whose angle
 * brackets stay what they are. Links lead nowhere: one that opens in its own window would put another site in the place
 * of the text.
 */
export const bodyOf = (written: string) =>
  tag.test(written)
    ? written.replace(/([\s"'/:=])href\b/gi, '$1data-href')
    : written.replace(/</g, '&lt;').replace(/\r?\n/g, '<br>');

/** A page around a text from the service: no scripts, no links, nothing but pictures from outside. */
export function htmlPage(html: string): string {
  const policy =
    "default-src 'none'; img-src * data:; media-src *; style-src 'unsafe-inline'; form-action 'none'";
  const style = `body{margin:12px;font:16px/1.7 sans-serif;color:${colors.ink};overflow-wrap:anywhere}a{color:inherit;text-decoration:none}${narrow}${ownHeight}`;
  return `<!doctype html><html lang="zh-CN"><head><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy}"><meta name="viewport" content="width=device-width,initial-scale=1"><base target="_blank"><style>${style}</style></head><body>${bodyOf(html)}</body></html>`;
}
