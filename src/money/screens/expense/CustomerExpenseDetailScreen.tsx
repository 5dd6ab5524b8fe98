import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ApiResult, apiRequest } from '@/core/api';
import { type Post, useLock, useRecord, useSubmit } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { BottomBar, Button, Field, space, toast } from '@/core/ui';
import { type DetailPart, DocumentDetail, MoneyField, useToList } from '@/documents';
import { auditAmount, expenseState, expenseType } from '../../rules/expense/customerExpense';
import { expenseSections, type OpenedFor } from './expenseSections';

/** An expense with the step that it waits for: the reply, the audit or the booking. */
export default function CustomerExpenseDetailScreen() {
  const { id = 0, status, type } = useRouteParams<'客户费用详情'>();
  return <ExpenseDetail id={id} status={status} type={type} />;
}

function ExpenseDetail({ id, status, type }: OpenedFor & { id: number }) {
  const record = useRecord(() => apiRequest('/customer/cost/detail', { id }));
  const [auditMoney, setAuditMoney] = useState('');
  const [reason, setReason] = useState('');
  const lock = useLock();
  const toList = useToList('费用管理');
  const step = (done: string, send: (post: Post) => Promise<ApiResult<null>>) => ({
    record,
    lock,
    send,
    on: {
      0: () => {
        toast.success(done, 1000);
        toList();
      },
    },
  });
  const reply = (replay: boolean) => () =>
    apiRequest('/customer/cost/reply', { customerCostId: id, rejectReason: reason || null, replay });

  const audit = useSubmit({
    ...step('审核成功！', () =>
      apiRequest('/customer/cost/audit', { auditMoney: auditAmount(auditMoney), costId: id }),
    ),
    checks: [() => Number.isNaN(auditAmount(auditMoney)) && '请输入数字！'],
  });
  const book = useSubmit({
    ...step('上账成功！', (post) => post('/customer/cost/settlement', { id }, true)),
    fallback: '上账失败！',
  });
  const approve = useSubmit(step('审核成功！', reply(true)));
  const reject = useSubmit(step('审核成功！', reply(false)));

  const typed: DetailPart[] = [];
  if (status === expenseState.audit && type === expenseType.rebate)
    typed.push(
      <MoneyField
        key="amount"
        label="审核金额"
        placeholder="输入价格"
        value={auditMoney}
        onChange={setAuditMoney}
      />,
    );
  if (status === expenseState.reply)
    typed.push(
      <View key="reason" style={styles.reason}>
        <Field label="驳回原因（驳回时填写）：" value={reason} onChangeText={setReason} />
      </View>,
    );

  const back = <Button key="back" kind="quiet" title="返回" onPress={toList} />;
  const steps: Readonly<Record<number, ReactElement[]>> = {
    [expenseState.audit]: [back, <Button key="do" title="审核" busy={audit.busy} onPress={audit.submit} />],
    [expenseState.booking]: [back, <Button key="do" title="上账" busy={book.busy} onPress={book.submit} />],
    [expenseState.reply]: [
      <Button key="no" kind="danger" title="审批驳回" busy={reject.busy} onPress={reject.submit} />,
      <Button key="yes" title="审批通过" busy={approve.busy} onPress={approve.submit} />,
    ],
  };
  const buttons = steps[status ?? 0];
  return (
    <DocumentDetail
      record={record}
      sections={record.value ? expenseSections(record.value, { status, type }, typed) : []}
      footer={buttons && <BottomBar>{buttons}</BottomBar>}
    />
  );
}

const styles = StyleSheet.create({ reason: { padding: space.l } });
