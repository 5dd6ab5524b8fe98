import { useEffect, useRef, useState } from 'react';
import { htmlPage } from './htmlPage';

export interface HtmlContentProps {
  html: string;
  /** Read aloud. */
  label?: string;
  /**
   * Takes the height of its page, as part of a screen that scrolls, and lets all taps and keys pass. Otherwise it fills its
   * parent and scrolls by itself.
   */
  whole?: boolean;
}

/** As far as the page's height goes; one that can't be loaded takes room, too. */
const hasArrived = ({ naturalHeight, complete }: HTMLImageElement) => naturalHeight > 0 || complete;

/** Tells the height of a page now and whenever a picture arrives or the phone is turned, until the answer is called. */
function watchHeight(page: Document, tell: (height: number) => void): () => void {
  let before = '';
  const { documentElement: root, body } = page;
  const watch = new ResizeObserver(() => {
    // What is as high as its window grows with the frame, and would do so for ever.
    const now = `${root.clientWidth} ${[...page.images].filter(hasArrived).length}`;
    if (now === before) return;
    before = now;
    root.removeAttribute('data-tight');
    if (root.scrollWidth > root.clientWidth) root.setAttribute('data-tight', '');
    tell(Math.max(1, body.scrollHeight));
  });
  watch.observe(root);
  return () => watch.disconnect();
}

/** HTML text in a frame of its own; another text gets another one, whose page can't be taken for that of the former. */
export const HtmlContentView = (props: HtmlContentProps) => <Frame key={props.html} {...props} />;

function Frame({ html, label = '正文', whole = false }: HtmlContentProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [height, setHeight] = useState(1);
  useEffect(() => {
    if (!whole) return;
    let stop = () => {};
    // The frame's own event waits for the slowest picture, while the text can be read.
    const look = setInterval(() => {
      const page = frame.current?.contentDocument;
      if (page?.URL !== 'about:srcdoc' || page.readyState === 'loading') return;
      clearInterval(look);
      stop = watchHeight(page, setHeight);
    }, 50);
    return () => {
      clearInterval(look);
      stop();
    };
  }, [whole]);
  return (
    <iframe
      ref={frame}
      title={label}
      // Scripts, forms, windows and navigation of the page stay forbidden.
      sandbox="allow-same-origin"
      srcDoc={htmlPage(html)}
      tabIndex={whole ? -1 : undefined}
      style={{
        width: '100%',
        border: 0,
        ...(whole ? { height, pointerEvents: 'none' } : { flex: 1, minHeight: 0 }),
      }}
    />
  );
}
