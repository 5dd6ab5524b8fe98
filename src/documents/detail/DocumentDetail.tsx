import { type ReactNode, type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RecordState } from '@/core/forms';
import { colors, Group, LoadingView, Page, Refused, space } from '@/core/ui';
import { type DetailPart, DetailPartView, isFilled } from './DetailPart';
import { useDrawnParts } from './useDrawnParts';

/** One white group of a document. */
export type DetailSection = readonly DetailPart[];

interface Props {
  record: Pick<RecordState<unknown>, 'state' | 'msg' | 'retry'>;
  sections: readonly DetailSection[];
  /** What can be done with the document, once it is there; usually a `BottomBar`. */
  footer?: ReactNode;
  /** True while an answer about the document is on its way. */
  frozen?: boolean;
  /** All of the document, for a picture of it; empty until the last line is drawn. */
  view?: RefObject<View | null>;
  /** Draws also the lines that nobody has scrolled to yet. */
  whole?: boolean;
}

/** A stored document for reading. Its first lines show at once, those of a long document follow as its reader does. */
export function DocumentDetail({ record, sections, footer, frozen, view, whole = false }: Props) {
  const groups = sections.map((section) => section.filter(isFilled)).filter(({ length }) => length > 0);
  const [moreBelow, setMoreBelow] = useState(false);
  const { drawn, complete } = useDrawnParts(groups, moreBelow && !whole);
  if (record.state === 'refused') {
    return (
      <Page>
        <Refused text={record.msg} onRetry={record.retry} />
      </Page>
    );
  }
  const ready = record.state === 'ready';
  return (
    <>
      <Page frozen={frozen} footer={ready && footer} onMoreBelow={setMoreBelow}>
        <View ref={ready && complete ? view : undefined} collapsable={false} style={styles.document}>
          {drawn.map((parts, index) => (
            <Group key={index} divided>
              {parts.map((part, place) => (
                <DetailPartView key={place} part={part} />
              ))}
            </Group>
          ))}
        </View>
      </Page>
      <LoadingView loading={record.state === 'loading'} />
    </>
  );
}

const styles = StyleSheet.create({
  // Without a ground of its own, a picture of the document is black between its groups.
  document: { gap: space.m, backgroundColor: colors.ground },
});
