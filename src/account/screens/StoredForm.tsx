import type { ReactNode } from 'react';
import type { RecordState } from '@/core/forms';
import { LoadingRows, Page, Refused } from '@/core/ui';

interface Props<Value> {
  record: RecordState<Value>;
  children: (stored: Value) => ReactNode;
}

/** A form opens on its stored record only: an empty one must never be saved over what the service holds. */
export function StoredForm<Value extends object>({ record, children }: Props<Value>) {
  const { state, value, msg, retry } = record;
  if (value) return children(value);
  return (
    <Page>{state === 'loading' ? <LoadingRows /> : <Refused text={msg || '出错！'} onRetry={retry} />}</Page>
  );
}
