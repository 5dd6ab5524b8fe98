import { StyleSheet, View } from 'react-native';
import { type RecordState, StoredRecord } from '@/core/forms';
import { FileStrip } from '@/core/pickers';
import type { StoredFile } from '@/core/storedFile';
import { type Fact, Facts, type FactsProps, Figure, Group, Page, space, Txt } from '@/core/ui';

interface Shown {
  name: Fact;
  lines: FactsProps['lines'];
  photos: readonly { label: string; files: readonly (StoredFile | undefined)[] }[];
  note?: FactsProps['lines'];
}

interface Props<Partner extends object> {
  record: RecordState<Partner>;
  show: (partner: Partner) => Shown;
}

/** A customer or supplier for reading. */
export function PartnerDetail<Partner extends object>({ record, show }: Props<Partner>) {
  return (
    <StoredRecord record={record}>
      {(partner) => {
        const { name, lines, photos, note = [] } = show(partner);
        return (
          <Page>
            <Group inset>
              <View style={styles.facts}>
                <Figure caption={name[0]} value={name[1]} size={16} />
                <Facts size={15} lines={lines} />
              </View>
              <View style={styles.photos}>
                {photos.map(({ label, files }) => (
                  <PhotosOf key={label} label={label} files={files} />
                ))}
              </View>
              <Facts size={15} lines={note} />
            </Group>
          </Page>
        );
      }}
    </StoredRecord>
  );
}

function PhotosOf({ label, files }: Shown['photos'][number]) {
  return (
    <View style={styles.kind}>
      <Txt color="ink2">{label}</Txt>
      <FileStrip files={files.filter((file) => file !== undefined)} height={70} />
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: space.xs },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: space.l, paddingVertical: space.m },
  // Below the columns of the facts.
  kind: { flexGrow: 1, flexBasis: '40%', gap: space.xs },
});
