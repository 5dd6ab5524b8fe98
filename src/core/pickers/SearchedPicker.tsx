import { useCallback, useState } from 'react';
import { answerOf } from '../api/answerOf';
import type { ApiResult } from '../api/contract';
import { awaited, type Choices, refusedChoices } from '../choices';
import { useLatest } from '../useLatest';
import { useNewest } from '../useNewest';
import { CascadePicker } from './cascade/CascadePicker';
import type { CascadeFormat } from './cascade/cascadePath';
import type { Choice } from './records';

export interface SearchedPickerProps<Row extends Choice> {
  /** Follows 请选择 above the records. */
  title: string;
  format: Pick<CascadeFormat, 'label' | 'value'>;
  /** The chosen record's own value. */
  chosen?: string | number | null;
  /** The choice can be taken back. */
  clear?: boolean;
  load: (keyword: string) => Promise<ApiResult<Row[]>>;
  onPick: (chosen: Row | undefined) => void;
}

interface Props<Row extends Choice> extends SearchedPickerProps<Row> {
  onClose: () => void;
}

/** Chooses one record of those that the service searches for. It is open as long as its caller draws it. */
export function SearchedPicker<Row extends Choice>(props: Props<Row>) {
  const { title, format, chosen, clear, load, onPick, onClose } = props;
  const [rows, setRows] = useState<Choices<Row>>(awaited);
  const begin = useNewest();
  const latest = useLatest(load);
  const search = useCallback(async (keyword: string) => {
    const isNewest = begin();
    // Else a refusal stands there whose second try would ask for the former text.
    setRows((old) => (old.length > 0 ? old : awaited));
    const { code, item, msg } = await answerOf(() => latest.current(keyword));
    if (!isNewest()) return;
    if (code === 0) setRows(item ?? []);
    else setRows((old) => (old.length > 0 ? old : refusedChoices(msg, () => void search(keyword))));
  }, []);
  return (
    <CascadePicker<Row>
      visible
      title={title}
      search
      clear={clear}
      data={rows}
      format={format}
      chooseData={chosen}
      searchPage={search}
      close={(taken) => {
        if (taken) onPick(taken[0]);
        onClose();
      }}
    />
  );
}
