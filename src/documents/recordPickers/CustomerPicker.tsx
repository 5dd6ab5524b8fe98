import { useAsk, useOnDevice } from '@/core/api';
import { trimSpace } from '@/core/numbers';
import { RecordPicker } from '@/core/pickers';
import type { CustomerRecord } from './records';

interface Props {
  /** Called with the customer in a list, or with nothing when none was chosen. */
  close: (chosen?: CustomerRecord[]) => void;
  /** Asks before it takes a customer; on unless false, and always where the device answers. */
  confirm?: boolean | null;
  /** Narrows the list. */
  params?: Record<string, unknown>;
}

/** Chooses one customer; the whole content of a pop-up that its caller shows and hides. */
export function CustomerPicker({ close, confirm, params = {} }: Props) {
  const ask = useAsk();
  const asksFirst = useOnDevice() || confirm !== false;
  return (
    <RecordPicker<CustomerRecord, undefined, CustomerRecord[]>
      list={{
        load: ({ text }) => ask('/customer/name/list', { keyword: trimSpace(text), ...params }),
        growOn: 'never',
        pull: 'none',
        search: { on: 'submit' },
        refused: { rows: 'keep', show: 'none' },
      }}
      confirm={asksFirst ? '确认选择客户:' : undefined}
      placeholder="客户名称"
      onClose={close}
    />
  );
}
