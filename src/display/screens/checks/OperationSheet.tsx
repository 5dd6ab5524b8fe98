/*
 * Carries out one operation on a check: an audit with two verdicts, or a settlement with the store
 * or the salesman. The action buttons call the same submit with a step, and the step decides
 * whether a question is asked, whether the fields are checked and which request goes out.
 * Settlements are sent through post, a verdict through apiRequest directly. On success the sheet
 * closes before the parent is told.
 */
import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { paidOnce, useFields, useSubmit } from '@/core/forms';
import { SearchedCell } from '@/core/pickers';
import { refresh } from '@/core/refresh';
import {
  BottomBar,
  Button,
  CellField,
  FieldCard,
  Group,
  NoteField,
  Page,
  PickerCell,
  Pointed,
  Sheet,
  toast,
} from '@/core/ui';
import { typeName } from '../../rules/agreements/agreement';
import type {
  Operation,
  TerminalDisplayCheck,
  TerminalDisplayCheckStoreDetail,
} from '../../rules/checks/check';
import {
  cash,
  openedSettlement,
  salesmanSettlementBody,
  settlementProblems,
  settlementTypes,
  storeSettlementBody,
} from '../../rules/checks/settlement';

interface Props {
  store: TerminalDisplayCheckStoreDetail;
  check: TerminalDisplayCheck;
  operation: Operation;
  /** When the displays were asked for: they show what was settled before. */
  askedAt?: number;
  /**
   * Called by 返回 and by going back, and also after a success, just before onDone.
   */
  onClose: () => void;
  /** The service has done it. */
  onDone: () => void;
}

const accountFormat = { label: 'shortName', value: 'id' };

/**
 * Hands the picker a bare list together with the rest of the reply. At most 100 accounts are asked
 * for, so the condition has to narrow a longer list.
 */
async function loadAccounts(condition: string) {
  const { item, ...reply } = await apiRequest('/company/cash/account/list', {
    condition,
    currentPage: 1,
    pageSize: 100,
  });
  return { ...reply, item: item?.list };
}

/**
 * Both numbers go to the service as the status of the audit, and also tell which verdict button is
 * busy.
 */
const passed = 2;
const failed = 3;
/** What a display passes through here: its settlement, or one of the two verdicts of an audit. */
type Step = 'settle' | typeof passed | typeof failed;

/** Audits a display, or settles it with its store or its salesman. */
export function OperationSheet({ store, check, operation, askedAt, onClose, onDone }: Props) {
  // Starts from what openedSettlement makes of the operation and the check. An audit sends only
  // the note out of these values.
  const { values, change, field, point, problemOf } = useFields(openedSettlement(operation, check));
  // The key is made of operation, check and month, such as display-终端结算-12- followed by the year
  // and month. So the store's and the salesman's settlement of one check have separate keys, and
  // another month gives a new one.
  const { submit, busy, sending } = useSubmit({
    ...paidOnce(`display-${operation}-${check.id}-${formatNow('yyyy-MM')}`, askedAt),
    // Only a verdict has a question, and just the negative one is marked as dangerous. A
    // settlement returns undefined here and is held back by the field checks instead.
    ask: (step: Step) =>
      step === 'settle'
        ? undefined
        : {
            title: '提示',
            text: ` 确认审核${step === passed ? '通过' : '不通过'}吗？`,
            ok: '确认',
            cancel: '关闭',
            danger: step === failed,
          },
    checks: [(step) => (step === 'settle' ? point(settlementProblems(operation, values)) : undefined)],
    send: (post, step) => {
      if (step !== 'settle') {
        // The audit names the check by displayCheckerId, not by the id used in the key above. The
        // request takes a list, so the single id is wrapped in one.
        const body = { note: values.note, ids: [check.displayCheckerId], status: step };
        return apiRequest('/display/terminal/audit', body);
      }
      // Verdicts have returned by now, so whatever is not 终端结算 here goes out as the salesman's
      // settlement.
      return operation === '终端结算'
        ? post('/display/terminal/settle/customer', storeSettlementBody(store, check, values))
        : post('/display/terminal/settle/worker', salesmanSettlementBody(store, check, values));
    },
    on: {
      0: ({ msg }) => {
        toast.success(msg || '操作成功！', 2000);
        onClose();
        onDone();
      },
    },
    // The sheet stays open with what was typed, so the user can correct it and submit again.
    refuse: (words) => {
      toast.fail(words, 2000);
      // A colleague may have been faster.
      if (operation === '审核') refresh('终端陈列检查');
    },
  });

  // A missing cost becomes 0, so the card reads 0/月 and not undefined/月.
  const { displayStyle, displayType, brandName, cost = 0, position } = check;
  // The whole page is frozen while busy, but of the two verdict buttons only the pressed one shows
  // it, by comparing sending with its own step. The settlement fields are left out of an audit,
  // and the account picker appears only for 终端结算 with the type cash. The note is offered for every
  // operation.
  return (
    <Sheet
      visible
      height={0.85}
      title={operation}
      // What was typed doesn't go by a tap outside.
      onClose={() => {}}
      onBack={onClose}
    >
      <Page
        frozen={busy}
        footer={
          <BottomBar>
            <Button kind="quiet" title="返回" onPress={onClose} />
            {operation === '审核' ? (
              <>
                <Button
                  kind="danger"
                  title="不通过"
                  busy={sending === failed}
                  onPress={() => submit(failed)}
                />
                <Button title="通过" busy={sending === passed} onPress={() => submit(passed)} />
              </>
            ) : (
              <Button title={operation} busy={busy} onPress={() => submit('settle')} />
            )}
          </BottomBar>
        }
      >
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
