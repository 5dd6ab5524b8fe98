import { useEffect, useRef, useState } from 'react';
import { htmlPage } from './htmlPage';

export interface HtmlBodyProps {
  html: string;
  /** Read aloud. */
  label?: string;
  /** Takes the height of its page, as part of a screen that scrolls. Otherwise it fills its parent and scrolls by itself. */
  whole?: boolean;
}

/** HTML text in a frame of its own. */
export function HtmlBody({ html, label = '正文', whole = false }: HtmlBodyProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const watch = useRef<ResizeObserver | null>(null);
  const [height, setHeight] = useState(1);
  useEffect(() => () => watch.current?.disconnect(), []);
  // Pictures that arrive later, and a turned phone, change the height once more.
  const measure = () => {
    const page = frame.current?.contentDocument?.documentElement;
    watch.current?.disconnect();
    if (!page) return;
    watch.current = new ResizeObserver(() => setHeight(Math.max(1, page.offsetHeight)));
    watch.current.observe(page);
  };
  return (
    <iframe
      ref={frame}
      title={label}
      // Scripts, forms, windows and navigation of the page stay forbidden.
      sandbox="allow-same-origin"
      srcDoc={htmlPage(html)}
      onLoad={whole ? measure : undefined}
      style={{ width: '100%', border: 0, ...(whole ? { height } : { flex: 1, minHeight: 0 }) }}
    />
  );
}
