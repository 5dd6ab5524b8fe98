import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { type ChangingRecord, StoredRecord, useSubmit } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { ImageThumbView } from '@/core/pickers';
import { refresh, useRefresh } from '@/core/refresh';
import { alertBox, BottomBar, Button, Group, Page, Sheet, scrollableAlert, space } from '@/core/ui';
import type { RetailInspection } from '../../rules/retail/application';
import { awaitsAudit, openedPayment, settlementCounts } from '../../rules/retail/settlement';
import { unitStatus } from '../../rules/units';
import { ApplicationFacts } from './ApplicationFacts';
import { SettlementForm } from './SettlementForm';
import { StoreDisplayRow } from './StoreDisplayRow';
import { type StoreDisplays, useStoreDisplays } from './useStoreDisplays';

/** Audits what a store displayed in a month, and pays for what passed. */
export default function RetailDisplaySettlementScreen() {
  const { storeDisplayId = 0, checkMonth } = useRouteParams<'retaildisplayapplysettle'>();
  const record = useStoreDisplays(storeDisplayId, checkMonth);
  // It may be settled all the same.
  useRefresh('没有答复的提交', record.retry);
  return (
    <StoredRecord record={record}>
      {(displays) => (
        <Settlement
          displays={displays}
          askedAt={record.askedAt}
          change={record.change}
          reload={record.retry}
        />
      )}
    </StoredRecord>
  );
}

interface Verdict {
  row: RetailInspection;
  ok: 1 | 2;
}

interface Props {
  displays: StoreDisplays;
  askedAt?: number;
  change: ChangingRecord<StoreDisplays>['change'];
  reload: () => void;
}

function Settlement({ displays, askedAt, change, reload }: Props) {
  const { application, inspections: rows } = displays;
  const opened = useRouteParams<'retaildisplayapplysettle'>();
  const { storeDisplayId = 0, checkMonth } = opened;
  const [open, setOpen] = useState(false);
  const { checked, audited, toSettle } = settlementCounts(rows);
  const [payment, setPayment] = useState(() => openedPayment(application));
  const move = (moves: (row: RetailInspection) => boolean, status: number) =>
    change((now) => ({
      ...now,
      inspections: now.inspections.map((row) => (moves(row) ? { ...row, status } : row)),
    }));
  const { submit, busy } = useSubmit({
    rowOf: ({ row }: Verdict) => row.id,
    ask: ({ row, ok }) => ({
      title: '确认',
      text: `确定编号:${row.code}${ok === 1 ? '' : '拒绝'}通过么？`,
      ok: '确认',
    }),
    send: (_, { row, ok }) =>
      apiRequest('/display/apply/retail/audit', { displayApplyId: storeDisplayId, id: row.id, ok }),
    refuse: (words) => {
      scrollableAlert('警告', words);
      // A colleague may have been faster.
      reload();
    },
    on: {
      0: (_, { row: judged, ok }) => {
        move(({ id }) => id === judged.id, ok === 1 ? unitStatus.toSettle : unitStatus.rejected);
        refresh('门店陈列');
      },
    },
  });
  const settle = () => {
    if (awaitsAudit(rows)) alertBox({ title: '警告', text: '还有没有审核的陈列,不能结算' });
    else setOpen(true);
  };
  const settled = () => {
    setOpen(false);
    setPayment(openedPayment(application));
    // Paid from now on, even if the reload fails.
    move(({ status }) => status === unitStatus.toSettle, unitStatus.settled);
    reload();
    refresh('门店陈列');
  };
  return (
    <Page
      footer={
        <BottomBar>
          <Button title="结算" disabled={busy} onPress={settle} />
        </BottomBar>
      }
    >
      <ApplicationFacts
        application={application}
        time={checkMonth ?? ''}
        counts={[[['已检核数量：', checked]], [['已审核数量：', audited]], [['可结算数量：', toSettle]]]}
      />
      {rows.length > 0 && (
        <Group divided>
          {rows.map((row) => (
            <StoreDisplayRow
              key={row.id}
              inspection={row}
              photo={<ImageThumbView url={row.picture1Url} height={100} />}
            >
              {row.status === unitStatus.toAudit && (
                <View style={styles.buttons}>
                  <Button small flex={1} kind="danger" title="拒绝" onPress={() => submit({ row, ok: 2 })} />
                  <Button small flex={1} kind="outline" title="通过" onPress={() => submit({ row, ok: 1 })} />
                </View>
              )}
            </StoreDisplayRow>
          ))}
        </Group>
      )}
      <Sheet visible={open} title="结算" onClose={() => setOpen(false)}>
        <SettlementForm
          payment={payment}
          opened={opened}
          rows={rows}
          onChange={(changes) => setPayment((old) => ({ ...old, ...changes }))}
          askedAt={askedAt}
          onSettled={settled}
        />
      </Sheet>
    </Page>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: space.m } });
