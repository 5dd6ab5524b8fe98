import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RecordState } from '@/core/forms';
import { colors, Group, LoadingView, Page, Refused, space } from '@/core/ui';
import { type DetailPart, DetailPartView, isFilled } from './DetailPart';

/** One white group of a document. */
export type DetailSection = readonly DetailPart[];

interface Props {
  record: Pick<RecordState<unknown>, 'state' | 'msg' | 'retry'>;
  sections: readonly DetailSection[];
  /** All of the document, for a picture of it. */
  view?: RefObject<View | null>;
}

/** A stored document for reading. */
export function DocumentDetail({ record, sections, view }: Props) {
  if (record.state === 'refused') {
    return (
      <Page>
        <Refused text={record.msg} onRetry={record.retry} />
      </Page>
    );
  }
  return (
    <>
      <Page>
        <View ref={view} collapsable={false} style={styles.document}>
          {sections.map(
            (section, index) =>
              section.length > 0 && (
                <Group key={index} divided>
                  {section.filter(isFilled).map((part, place) => (
                    <DetailPartView key={place} part={part} />
                  ))}
                </Group>
              ),
          )}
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
