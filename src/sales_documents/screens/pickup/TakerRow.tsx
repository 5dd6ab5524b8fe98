import { useCallback, useState } from 'react';
import { apiRequest } from '@/core/api';
import { awaited, type Choices, refusedChoices } from '@/core/choices';
import { CascadePicker } from '@/core/pickers';
import { Cell, toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';
import type { Pickup } from '../../rules/pickup/documentPickup';

type Taker = NonNullable<Pickup['taker']>;

interface Props {
  taker?: Taker;
  onChange: (taker: Taker | undefined) => void;
}

const format = { label: 'name', value: 'id' } as const;

/** Who takes the documents. */
export function TakerRow({ taker, onChange }: Props) {
  const [open, setOpen] = useState(false);
  const [workers, setWorkers] = useState<Choices<Taker>>(awaited);
  const begin = useNewest();
  const search = useCallback(async (text: string) => {
    const isNewest = begin();
    const everyone = { jobTitleType: null, lvl: null, salePartmentId: null };
    const { code, item, msg } = await apiRequest('/common/company/worker/list', {
      ...everyone,
      name: text || undefined,
    });
    if (!isNewest()) return;
    if (code === 0) setWorkers(item ?? []);
    else {
      toast.fail(msg ?? '');
      setWorkers((old) => (old.length > 0 ? old : refusedChoices(msg, () => void search(text))));
    }
  }, []);
  return (
    <>
      <Cell
        label="取单人："
        required
        value={taker?.name}
        placeholder="请选择"
        onPress={() => setOpen(true)}
      />
      <CascadePicker<Taker>
        // Each opening starts with everybody, also after a search and after a refusal.
        key={String(open)}
        visible={open}
        title="取单人"
        search
        clear
        data={workers}
        format={format}
        chooseData={taker?.id}
        searchPage={search}
        close={(chosen) => {
          if (chosen) onChange(chosen[0]);
          setOpen(false);
        }}
      />
    </>
  );
}
