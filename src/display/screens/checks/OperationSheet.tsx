import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { useFields, useLock, useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { SearchedCell } from '@/core/pickers';
import {
  BottomBar,
  Button,
  CellField,
  confirm,
  FieldCard,
  Group,
  Page,
  PickerCell,
  Pointed,
  Sheet,
  toast,
  useSheetGuard,
} from '@/core/ui';
import { NoteField } from '@/documents';
import { typeName } from '../../rules/agreements/agreement';
import type { DisplayCheck, Operation, StoreChecks } from '../../rules/checks/check';
import {
  cash,
  openedSettlement,
  salesmanSettlementBody,
  settlementProblems,
  settlementTypes,
  storeSettlementBody,
} from '../../rules/checks/settlement';

interface Props {
  store: StoreChecks;
  check: DisplayCheck;
  operation: Operation;
  onClose: () => void;
  /** The service has done it. */
  onDone: () => void;
}

const accountFormat = { label: 'shortName', value: 'id' };

async function loadAccounts(condition: string) {
  const { item, ...reply } = await apiRequest('/company/cash/account/list', {
    condition,
    currentPage: 1,
    pageSize: 100,
  });
  return { ...reply, item: item?.list };
}

/** Audits a display, or settles it with its store or its salesman. */
export function OperationSheet({ store, check, operation, onClose, onDone }: Props) {
  const { values, change, field, point, problemOf } = useFields(openedSettlement(operation, check));
  const lock = useLock(`display-${operation}-${check.id}-${formatNow('yyyy-MM')}`);
  const { run, busy } = lock;

  const done = (msg = '') => {
    toast.success(msg || '操作成功！', 2000);
    onClose();
    onDone();
  };
  const { submit } = useSubmit({
    lock,
    checks: [() => point(settlementProblems(operation, values))],
    send: (post) =>
      operation === '终端结算'
        ? post('/display/terminal/settle/customer', storeSettlementBody(store, check, values))
        : post('/display/terminal/settle/worker', salesmanSettlementBody(store, check, values)),
    on: { 0: ({ msg }) => done(msg) },
  });
  const audit = (status: 2 | 3) =>
    run(async () => {
      const text = ` 确认审核${status === 2 ? '通过' : '不通过'}吗？`;
      if (!(await confirm({ title: '提示', text, ok: '确认', cancel: '关闭', danger: status === 3 }))) return;
      const { note } = values;
      const body = { note, ids: [check.displayCheckerId], status };
      const { code, msg } = await apiRequest('/display/terminal/audit', body);
      if (code === 0) return done(msg);
      toast.fail(msg ?? '', 2000);
      // It may be audited all the same: by this try, or by a faster colleague.
      refresh('终端陈列检查');
    });

  const { displayStyle, displayType, brandName, cost = 0, position } = check;
  return (
    <Sheet
      visible
      height={0.85}
      title={operation}
      // What was typed doesn't go by a tap outside.
      onClose={() => {}}
      onBack={onClose}
      footer={
        <BottomBar>
          <Button kind="quiet" title="返回" onPress={onClose} />
          {operation === '审核' ? (
            <>
              <Button kind="danger" title="不通过" busy={busy} onPress={() => audit(3)} />
              <Button title="通过" busy={busy} onPress={() => audit(2)} />
            </>
          ) : (
            <Button title={operation} busy={busy} onPress={submit} />
          )}
        </BottomBar>
      }
    >
      <Page frozen={busy}>
        <GuardedWhile busy={busy} />
        <FieldCard
          title={store.storeName}
          lines={[
            [
              ['陈列类型：', displayStyle],
              ['陈列品牌：', brandName],
            ],
            [
              [`${typeName(displayType)}：`, `${cost}/月`],
              ['陈列位置:', position],
            ],
          ]}
        />
        {operation !== '审核' && (
          <Group divided>
            {operation === '终端结算' && (
              <PickerCell
                required
                label="结算类型"
                options={settlementTypes}
                value={values.type}
                onPick={(type) => change({ type })}
              />
            )}
            {operation === '终端结算' && values.type === cash && (
              <Pointed problem={problemOf('accountId')}>
                <SearchedCell<{ id: number; shortName: string }>
                  required
                  label="现金账户"
                  title="现金账户"
                  format={accountFormat}
                  chosen={values.accountId}
                  value={values.accountName}
                  load={loadAccounts}
                  onPick={(account) =>
                    account && change({ accountId: account.id, accountName: account.shortName })
                  }
                />
              </Pointed>
            )}
            <CellField
              required
              label="结算金额"
              keyboard="decimal"
              placeholder="请输入结算金额"
              {...field('money')}
            />
          </Group>
        )}
        <NoteField
          value={values.note}
          placeholder="请输入备注信息"
          lines={5}
          onChange={(note) => change({ note })}
        />
      </Page>
    </Sheet>
  );
}

/** A sheet stays open until the answer has come. */
function GuardedWhile({ busy }: { busy: boolean }) {
  useSheetGuard(() => !busy);
  return null;
}
