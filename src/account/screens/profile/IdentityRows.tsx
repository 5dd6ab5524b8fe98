import type { Fields } from '@/core/forms';
import { CellField, PickerCell } from '@/core/ui';
import { genders, type IdentityForm } from '../../rules/profile';

/** Name, gender and identity card number. */
export function IdentityRows({ form }: { form: Fields<IdentityForm> }) {
  return (
    <>
      <CellField label="姓名" required placeholder="输入姓名" {...form.field('realname', 'cardId')} />
      <PickerCell
        label="性别"
        required
        options={genders}
        value={form.values.gender}
        onPick={(gender) => form.change({ gender })}
      />
      <CellField label="身份证号" required placeholder="输入身份证号" {...form.field('cardId')} />
    </>
  );
}
