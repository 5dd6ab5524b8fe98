import type { ReactNode } from 'react';
import type { ApiResult } from '@/core/api';
import { type ChangingRecord, StoredRecord, useRecord } from '@/core/forms';
import { useRefresh } from '@/core/refresh';
import { EmptyView, Page } from '@/core/ui';
import { idsOf } from '../../rules/agreements/agreement';
import type { TerminalDisplayCheckStoreDetail } from '../../rules/checks/check';

export interface StoreProps {
  store: TerminalDisplayCheckStoreDetail;
  record: ChangingRecord<TerminalDisplayCheckStoreDetail>;
}

interface Props {
  /** The displays that are to be checked there, joined by commas. */
  ids?: string;
  load: (ids: string[]) => Promise<ApiResult<TerminalDisplayCheckStoreDetail>>;
  children: (opened: StoreProps) => ReactNode;
}

/** A store with its checks. What became of a settlement without an answer shows in the check itself. */
export function OpenedStore({ ids, load, children }: Props) {
  const record = useRecord(() => load(idsOf({ ids })), ids, !!ids);
  useRefresh(['终端陈列检查', '没有答复的提交'], record.retry);
  if (!ids) {
    return (
      <Page>
        <EmptyView />
      </Page>
    );
  }
  return <StoredRecord record={record}>{(store) => children({ store, record })}</StoredRecord>;
}
