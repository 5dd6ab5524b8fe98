import { type ReactNode, useEffect, useRef } from 'react';
import { HtmlBody } from '../ports/html/HtmlBody';
import { Page } from '../ui';

interface Props {
  title: string;
  html: string;
  /** Called once when the screen is gone, whichever way the user left it. */
  onLeft?: () => void;
  footer?: ReactNode;
}

/** A long fixed text that scrolls by itself. */
export function LegalText({ title, html, onLeft, footer }: Props) {
  const left = useRef(onLeft);
  useEffect(() => () => left.current?.(), []);
  return (
    <Page scroll={false} plain footer={footer}>
      <HtmlBody html={html} label={title} />
    </Page>
  );
}
