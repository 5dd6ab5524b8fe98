import { useState } from 'react';
import { awaited } from '@/core/choices';
import { CascadePicker } from '@/core/pickers';
import { Cell, Pointed } from '@/core/ui';
import type { Named } from '../../rules/partner';
import type { PartnerForm } from './formRows';

const format = { label: 'name', value: 'id' } as const;

/** The salesmen who look after a customer. */
export function SalesmenRow({ form }: { form: PartnerForm }) {
  const [open, setOpen] = useState(false);
  const { values, change, problemOf } = form.fields;
  const chosen = values.workerList ?? [];
  return (
    <Pointed problem={problemOf('workerList')}>
      <Cell
        label="业务员"
        required
        value={chosen.map(({ name }) => name).join(',')}
        placeholder="请选择"
        onPress={() => setOpen(true)}
      />
      <CascadePicker<Named>
        visible={open}
        title="业务员"
        multiple
        clear
        data={form.lists.workers ?? awaited}
        format={format}
        chooseData={chosen}
        close={(workers) => {
          if (workers) change({ workerList: workers.map(({ id, name }) => ({ id, name })) });
          setOpen(false);
        }}
      />
    </Pointed>
  );
}
