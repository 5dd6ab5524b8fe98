/*
 * Cell for picking the worker who takes the documents, searched by name on the server. The chosen
 * worker is kept by the caller and passed back in.
 */
import { apiRequest } from '@/core/api';
import { SearchedCell } from '@/core/pickers';
import { toast } from '@/core/ui';
import type { Pickup } from '../../rules/pickup/documentPickup';

type Taker = NonNullable<Pickup['taker']>;

interface Props {
  taker?: Taker;
  /**
   * Takes `undefined` too, since the cell can be cleared.
   */
  onChange: (taker: Taker | undefined) => void;
}

const format = { label: 'name', value: 'id' };

/**
 * A blank search becomes `undefined` rather than an empty name. A refusal is told in a toast, and
 * the reply is still returned for the cell to deal with.
 */
async function load(name: string) {
  const everyone = { jobTitleType: null, lvl: null, salePartmentId: null };
  const reply = await apiRequest('/common/company/worker/list', { ...everyone, name: name || undefined });
  if (reply.code !== 0) toast.fail(reply.msg ?? '');
  return reply;
}

/** Who takes the documents. */
export function TakerRow({ taker, onChange }: Props) {
  return (
    <SearchedCell<Taker>
      label="取单人："
      title="取单人"
      required
      clear
      format={format}
      chosen={taker?.id}
      value={taker?.name}
      load={load}
      onPick={onChange}
    />
  );
}
