import type { ReactNode } from 'react';
import type { ApiResult } from '../api/contract';
import { StoredRecord } from './StoredRecord';
import { useRecord } from './useRecord';

interface Props<Id, Value> {
  /** 0 or empty for a new record. */
  id: Id;
  load: (id: Id) => Promise<ApiResult<Value>>;
  /** The form: of the stored record, or without one of a new record. */
  children: (stored?: Value) => ReactNode;
}

/** A form that changes the stored record with this id, or begins a new one. With another id it begins anew. */
export function StoredOrNew<Id extends number | string, Value extends object>(props: Props<Id, Value>) {
  const { id, load, children } = props;
  const record = useRecord(() => load(id), id, Boolean(id));
  return id ? <StoredRecord record={record}>{children}</StoredRecord> : children();
}
