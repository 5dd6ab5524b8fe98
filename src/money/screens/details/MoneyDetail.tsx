import { StyleSheet, View } from 'react-native';
import type { ApiResult } from '@/core/api';
import { useRecord } from '@/core/forms';
import { ImageThumbView } from '@/core/pickers';
import { space, Txt } from '@/core/ui';
import { type DetailSection, DocumentDetail } from '@/documents';

interface Props<Document> {
  id?: number;
  load: (id: number) => Promise<ApiResult<Document>>;
  sections: (document: Document) => readonly DetailSection[];
}

/** A stored money document for reading. */
export function MoneyDetail<Document>({ id = 0, load, sections }: Props<Document>) {
  const record = useRecord(() => load(id), id);
  return <DocumentDetail record={record} sections={record.value ? sections(record.value) : []} />;
}

interface VouchersProps {
  caption: string;
  vouchers: readonly { url?: string }[];
  height?: number;
}

export function Vouchers({ caption, vouchers, height = 80 }: VouchersProps) {
  return (
    <View style={styles.vouchers}>
      <Txt color="ink2">{caption}</Txt>
      <View style={styles.pictures}>
        {vouchers.map(({ url }) => url && <ImageThumbView key={url} url={url} height={height} />)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  vouchers: { gap: space.m, paddingHorizontal: space.l, paddingVertical: 10 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 },
});
