import { colors } from '../../ui/theme';

const elements =
  'a|abbr|address|article|aside|b|big|blockquote|body|br|caption|center|code|col|colgroup|dd|del|details|div|dl|dt|em|' +
  'figcaption|figure|font|footer|h[1-6]|head|header|hr|html|i|img|ins|label|li|link|main|mark|meta|nav|nobr|ol|p|' +
  'picture|pre|q|s|section|small|span|strike|strong|style|sub|sup|svg|table|tbody|td|tfoot|th|thead|title|tr|tt|u|ul|' +
  'video';

/** Only the names of real elements make a text HTML: companies write <a.b@x.cn> and <新> as well. */
const tag = new RegExp(`</?(?:${elements})(?=[\\s/>])[^<>]*>`, 'i');

/** What could take a tap, a key or the place of the text. */
const working =
  /<(\/?)(input|textarea|select|button|summary|dialog|iframe|frame|object|embed|audio|meta|base)(?=[\s/>])/gi;
const workingAttribute = /([\s"'/:=])(href|contenteditable|tabindex|autofocus)\b/gi;

/**
 * What companies write comes as HTML or, from their phones, as plain text, whose lines stay lines and whose signs stay
 * what they are. Nothing in it works: what looks like a sign-in must not learn a password, and a link would put another
 * site in the place of the text.
 */
export const bodyOf = (written: string) =>
  tag.test(written)
    ? written.replace(workingAttribute, '$1data-$2').replace(working, '<$1no-$2')
    : written.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/\r?\n/g, '<br>');

/** Nobody can scroll within a page that takes no taps: all of it has to fit the phone's width and to show. */
const styles = [
  `body{position:relative;font:16px/1.7 sans-serif;color:${colors.ink}}`,
  'a{color:inherit;text-decoration:none}',
  // The page's height is read from these two: as high as their window they would have no end of their own.
  'html,body{height:auto!important;min-height:0!important;overflow:visible!important}',
  'body{margin:0!important;padding:12px!important}body>:first-child{margin-top:0}body>:last-child{margin-bottom:0}',
  'body *{box-sizing:border-box!important;min-width:0!important;max-width:100%!important}',
  // iPhones let a table grow as wide as its cells want to be.
  'table,col,td,th{width:auto!important}',
  'body *{white-space:inherit!important;word-break:inherit!important;overflow-wrap:inherit!important}',
  // Amounts in a table are whole, unless it is too wide for the phone: whoever measures the page marks it then.
  'body{overflow-wrap:break-word}html[data-tight] body{word-break:break-word}',
  'pre,[style*="white-space:pre"],[style*="white-space: pre"]{white-space:pre-wrap!important}',
  // Boxes are as high as their text; what holds none may be a line or a coloured bar.
  'body :not(img):not(video):not(svg):not(:empty){height:auto!important;max-height:none!important;overflow:visible!important}',
  'img,video{object-fit:contain}',
  'img[width],img[style^=width],img[style*=" width"],img[style*=";width"],video{height:auto!important}',
];

/** A page around a text from the service: no scripts, no links, nothing but pictures from outside. */
export function htmlPage(html: string): string {
  const policy =
    "default-src 'none'; img-src * data:; media-src *; style-src 'unsafe-inline'; form-action 'none'";
  return `<!doctype html><html lang="zh-CN"><head><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy}"><meta name="viewport" content="width=device-width,initial-scale=1,shrink-to-fit=no"><style>${styles.join('')}</style></head><body>${bodyOf(html)}</body></html>`;
}
