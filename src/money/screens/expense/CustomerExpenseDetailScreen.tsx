import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { paidOnce, useRecord, useSubmit, useToList } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { BottomBar, Button, Field, space, toast } from '@/core/ui';
import { type DetailPart, DocumentDetail, MoneyField } from '@/documents';
import { auditAmount, expenseState, expenseType } from '../../rules/expense/customerExpense';
import { expenseSections, type OpenedFor } from './expenseSections';

type Step = 'audit' | 'book' | 'approve' | 'reject';

/** An expense with the step that it waits for: the reply, the audit or the booking. */
export default function CustomerExpenseDetailScreen() {
  const { id = 0, status, type } = useRouteParams<'客户费用详情'>();
  return <ExpenseDetail id={id} status={status} type={type} />;
}

function ExpenseDetail({ id, status, type }: OpenedFor & { id: number }) {
  const record = useRecord(() => apiRequest('/customer/cost/detail', { id }));
  const [auditMoney, setAuditMoney] = useState('');
  const [reason, setReason] = useState('');
  const toList = useToList('费用管理');
  const { submit, busy, sending } = useSubmit({
    record,
    ...paidOnce(`customer-expense-${id}`),
    checks: [(step: Step) => step === 'audit' && Number.isNaN(auditAmount(auditMoney)) && '请输入数字！'],
    send: (post, step) => {
      if (step === 'book') return post('/customer/cost/settlement', { id }, true);
      if (step === 'audit')
        return apiRequest('/customer/cost/audit', { auditMoney: auditAmount(auditMoney), costId: id });
      const reply = { customerCostId: id, rejectReason: reason || null, replay: step === 'approve' };
      return apiRequest('/customer/cost/reply', reply);
    },
    on: {
      0: (_, step) => {
        toast.success(step === 'book' ? '上账成功！' : '审核成功！', 1000);
        toList();
      },
    },
    fallback: status === expenseState.booking ? '上账失败！' : undefined,
  });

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

  const button = (step: Step, title: string, kind?: 'danger') => (
    <Button key={step} kind={kind} title={title} busy={sending === step} onPress={() => submit(step)} />
  );
  const back = <Button key="back" kind="quiet" title="返回" onPress={toList} />;
  const steps: Readonly<Record<number, ReactElement[]>> = {
    [expenseState.audit]: [back, button('audit', '审核')],
    [expenseState.booking]: [back, button('book', '上账')],
    [expenseState.reply]: [button('reject', '审批驳回', 'danger'), button('approve', '审批通过')],
  };
  const buttons = steps[status ?? 0];
  return (
    <DocumentDetail
      frozen={busy}
      record={record}
      sections={record.value ? expenseSections(record.value, { status, type }, typed) : []}
      footer={buttons && <BottomBar>{buttons}</BottomBar>}
    />
  );
}

const styles = StyleSheet.create({ reason: { padding: space.l } });
