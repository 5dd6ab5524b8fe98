import { htmlPage } from './htmlPage';

export interface HtmlBodyProps {
  html: string;
  /** Read aloud. */
  label?: string;
}

/** HTML text in a frame of its own. Fills its parent and scrolls by itself. */
export function HtmlBody({ html, label = '正文' }: HtmlBodyProps) {
  return (
    <iframe
      title={label}
      // Scripts, forms, windows and navigation of the page stay forbidden.
      sandbox="allow-same-origin"
      srcDoc={htmlPage(html)}
      style={{ flex: 1, width: '100%', minHeight: 0, border: 0 }}
    />
  );
}
