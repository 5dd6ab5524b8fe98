import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { useOperations } from '@/core/login';
import { useHeader, useRouteParams } from '@/core/nav';
import { offerActions } from '@/core/records';
import { refresh } from '@/core/refresh';
import { EmptyView, FieldCard, Page } from '@/core/ui';
import {
  type Operation,
  openOperations,
  operations,
  type TerminalDisplayCheck,
  withCheck,
} from '../../rules/checks/check';
import { settledBy } from '../../rules/checks/settlement';
import { CheckCard } from './CheckCard';
import { OpenedStore, type StoreProps } from './OpenedStore';
import { OperationSheet } from './OperationSheet';
import { useCheckPhotos } from './useCheckPhotos';

export default function TerminalDisplayCheckScreen() {
  const { ids } = useRouteParams<'新增陈列检查'>();
  useHeader({ title: '陈列检查' });
  const load = (displays: string[]) =>
    apiRequest('/display/terminal/check/store/detail', { displayDate: formatNow('yyyy-MM'), ids: displays });
  return (
    <OpenedStore ids={ids} load={load}>
      {(opened) => <Checks {...opened} />}
    </OpenedStore>
  );
}

/** The displays of one store: photographed by its salesman, audited and settled by whoever may. */
function Checks({ store, record }: StoreProps) {
  const { displayItemList: checks = [] } = store;
  const granted = useOperations('销售', '终端陈列检查', operations) ?? [];
  const [chosen, setChosen] = useState<{ id: number; operation: Operation }>();

  const { take, remove, waitingOf } = useCheckPhotos(record, { imgType: 0 });
  const offer = (check: TerminalDisplayCheck, open: readonly Operation[]) =>
    offerActions(
      `${check.displayStyle ?? ''}(${check.brandName ?? ''})`,
      open.map((operation) => ({ text: operation, run: () => setChosen({ id: check.id, operation }) })),
    );

  const operated = checks.find(({ id }) => id === chosen?.id);
  // A reload may show that it is done already. Rights that rest while its user signs in anew close nothing.
  const stillOpen = chosen && operated && openOperations(operated, [chosen.operation]).length > 0;
  return (
    <Page>
      <FieldCard title={store.storeName} lines={[[['业务员：', store.workerName]]]} />
      {checks.length === 0 && <EmptyView />}
      {checks.map((check) => {
        const open = openOperations(check, granted);
        return (
          <CheckCard
            key={check.id}
            check={check}
            waiting={waitingOf(check)}
            onOperate={open.length > 0 ? () => void offer(check, open) : undefined}
            onPhotograph={() => void take(check)}
            onDelete={(photo) => void remove(check, photo)}
          />
        );
      })}
      {stillOpen && (
        <OperationSheet
          store={store}
          check={operated}
          operation={chosen.operation}
          askedAt={record.askedAt}
          onClose={() => setChosen(undefined)}
          onDone={() => {
            // Paid from now on, even if the reload fails.
            record.change((now) => withCheck(now, operated.id, () => settledBy[chosen.operation]));
            refresh('终端陈列检查');
          }}
        />
      )}
    </Page>
  );
}
