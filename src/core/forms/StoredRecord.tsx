import type { ReactNode } from 'react';
import { LoadingRows, Page, Refused } from '../ui';
import type { RecordState } from './useRecord';

interface Props<Value> {
  record: RecordState<Value>;
  children: (stored: Value) => ReactNode;
}

/**
 * A screen that shows or changes a stored record opens on that record only: an empty form must never be saved over
 * what the service holds.
 */
export function StoredRecord<Value extends object>({ record, children }: Props<Value>) {
  const { state, value, msg, retry } = record;
  if (value) return children(value);
  return <Page>{state === 'loading' ? <LoadingRows /> : <Refused text={msg} onRetry={retry} />}</Page>;
}
