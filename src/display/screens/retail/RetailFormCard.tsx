import Trash2 from 'lucide-react-native/icons/trash-2';
import type { Problem } from '@/core/problem';
import { Field, FieldRow, Figure, Group, IconButton, Pointed } from '@/core/ui';
import { MoneyField } from '@/documents';
import { type EntryForm, formCost, isIncomplete } from '../../rules/retail/entry';
import { UnitCountField } from '../units/UnitCountField';

interface Props {
  form: EntryForm;
  problem: Problem | undefined;
  onChange: (form: EntryForm) => void;
  onRemove: () => void;
}

/** Displays of one form: where, how many, and what each costs. */
export function RetailFormCard({ form, problem, onChange, onRemove }: Props) {
  const { displayTypeName = '', displayTypePosition, displayTypePrice, displayTypeNumber } = form;
  return (
    <Group
      inset
      title={`陈列形式：${displayTypeName}`}
      right={
        <>
          <Figure caption="小计：" value={formCost(form)} />
          <IconButton icon={Trash2} label={`删除 ${displayTypeName}`} color="out" onPress={onRemove} />
        </>
      }
    >
      <Pointed problem={isIncomplete(form) ? problem : undefined}>
        <FieldRow shares={[2, 1, 1]}>
          <Field
            required
            label="陈列位置"
            value={displayTypePosition ?? ''}
            onChangeText={(text) => onChange({ ...form, displayTypePosition: text })}
          />
          <MoneyField
            above
            required
            label="陈列价格"
            value={displayTypePrice}
            onChange={(text) => onChange({ ...form, displayTypePrice: text.replace('-', '') })}
          />
          <UnitCountField
            required
            value={displayTypeNumber}
            onChange={(count) => onChange({ ...form, displayTypeNumber: count })}
          />
        </FieldRow>
      </Pointed>
    </Group>
  );
}
