import { StyleSheet, View } from 'react-native';
import { Field, FieldRow, Group, Switch } from '@/core/ui';

interface Invoiced {
  /** Whom the invoice is made out to. */
  reservedStr1?: string | null;
  /** His tax number. */
  reservedStr2?: string | null;
}

interface Props {
  title: string;
  wanted: boolean;
  header: Invoiced;
  readOnly?: boolean;
  onToggle: (wanted: boolean) => void;
  onNote: (fields: { reservedStr1: string } | { reservedStr2: string }) => void;
}

/** Whether a document comes with an invoice, and for whom. */
export function InvoiceFields({ title, wanted, header, readOnly, onToggle, onNote }: Props) {
  return (
    <Group
      title={title}
      right={<Switch label={title} value={wanted} disabled={readOnly} onChange={onToggle} />}
    >
      {wanted ? (
        <View style={styles.fields}>
          <FieldRow columns={2}>
            <Field
              label="抬头:"
              placeholder="输入抬头"
              readOnly={readOnly}
              value={header.reservedStr1 ?? ''}
              onChangeText={(text) => onNote({ reservedStr1: text })}
            />
            <Field
              label="税号:"
              placeholder="输入税号"
              readOnly={readOnly}
              value={header.reservedStr2 ?? ''}
              onChangeText={(text) => onNote({ reservedStr2: text })}
            />
          </FieldRow>
        </View>
      ) : null}
    </Group>
  );
}

const styles = StyleSheet.create({ fields: { paddingHorizontal: 12, paddingBottom: 10 } });
