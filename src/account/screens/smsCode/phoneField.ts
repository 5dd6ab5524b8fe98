import type { Fields } from '@/core/forms';
import { groupedPhone, plainPhone, typedPhone } from '../../rules/phone';

/** The properties of a field for a mobile number, its digits in groups. */
export function phoneField<Form extends { phone: string }>(
  form: Pick<Fields<Form>, 'values' | 'change'>,
  field: ReturnType<Fields<Form>['field']>,
) {
  const { phone } = form.values;
  const change = (typed: string) => form.change({ phone: typed } as Partial<Form>);
  return {
    ...field,
    keyboard: 'phone' as const,
    onChangeText: (typed: string) => change(typedPhone(phone, typed)),
    onBlur: () => {
      const grouped = groupedPhone(phone);
      // A digit too many stays for the user to see; cutting the last one would make another number of it.
      if (grouped !== phone && plainPhone(grouped) === plainPhone(phone)) change(grouped);
    },
  };
}
