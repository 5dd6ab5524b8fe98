import type { ReactNode } from 'react';
import type { ApiResult } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useHeader } from '@/core/nav';
import type { EntryKind } from '../../rules/deductionInput';
import { entryWords } from './entryWords';

interface Props<Stored> {
  kind: EntryKind;
  id: number;
  load: (id: number) => Promise<ApiResult<Stored>>;
  children: (stored: Stored) => ReactNode;
}

/** Opens an entry on the stored document that it changes, which keeps its id even where the service does not tell it. */
export function StoredEntry<Stored extends { id: number }>({ kind, id, load, children }: Props<Stored>) {
  useHeader({ title: `修改${entryWords[kind].document}` });
  const record = useRecord(() => load(id));
  return <StoredRecord record={record}>{(stored) => children({ ...stored, id })}</StoredRecord>;
}
