import type { ReactNode, RefObject } from 'react';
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
  /** All of the document, for a picture of it; empty until the last line is drawn. */
  view?: RefObject<View | null>;
}

/** A stored document for reading. Its first lines show at once, the rest of a long document follows. */
export function DocumentDetail({ record, sections, footer, view }: Props) {
  const groups = sections.map((section) => section.filter(isFilled)).filter(({ length }) => length > 0);
  const { drawn, complete } = useDrawnParts(groups);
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
      <Page footer={ready && footer}>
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
