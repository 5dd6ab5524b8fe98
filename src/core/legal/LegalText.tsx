import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { HtmlContentView } from '../ports/html/HtmlContentView';
import { Page, space, Txt } from '../ui';
import { useLatest } from '../useLatest';

interface Props {
  title: string;
  html: string;
  /** Draws the title above the text as well. */
  titled?: boolean;
  /** Called once when the screen is gone, whichever way the user left it. */
  onLeft?: () => void;
  footer?: ReactNode;
}

/** A long fixed text that scrolls by itself. */
export function LegalText({ title, html, titled, onLeft, footer }: Props) {
  const left = useLatest(onLeft);
  useEffect(() => () => left.current?.(), []);
  const heading = titled && (
    <Txt size={20} bold align="center" role="heading" style={styles.title}>
      {title}
    </Txt>
  );
  return (
    <Page scroll={false} plain banner={heading} footer={footer}>
      <HtmlContentView html={html} label={title} />
    </Page>
  );
}

const styles = StyleSheet.create({ title: { paddingTop: space.xl, paddingHorizontal: space.l } });
