import Plus from 'lucide-react-native/icons/plus';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { apiRequest } from '@/core/api';
import { type Post, useLock, useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { replaceRoute, useRouteParams } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import { PhotoField } from '@/core/pickers';
import { BottomBar, Button, Cell, Group, IconButton, PickerCell, Sheet, toast } from '@/core/ui';
import {
  AccountRows,
  Amount,
  CustomerPicker,
  DocumentEntry,
  lookup,
  MoneyField,
  NoteField,
  offerActions,
  optionsOf,
  useLookups,
  useWork,
} from '@/documents';
import type { OpenDocument } from '../contract';
import { emptyReceipt, receiptProblem, receiptTotals, type SettledLine } from '../rules/receipt';
import { OpenDocumentPicker } from './OpenDocumentPicker';
import { SettledCard } from './SettledCard';

const wanted = { workers: lookup.workers, cashAccounts: lookup.cashAccounts };

function toLine({ id, code, totalAmount, subCost = 0, type, subType }: OpenDocument): SettledLine {
  const owed = totalAmount - subCost;
  const amounts = { busiTotalAmount: totalAmount, busiDiscount: subCost, busiReceived: 0 };
  return {
    ...{ businessId: id, busiCode: code, type, subType, ...amounts },
    ...{ premoney: owed, money: owed, payableMoney: owed, fund: 0, fees: 0 },
  };
}

export default function ReceiptEntryScreen() {
  const { customerId, customerName } = useRouteParams<'新增收款'>();
  const { workerId } = useLogin(({ login }) => login);
  const work = useWork(emptyReceipt, receiptTotals);
  const { document, current, change, note, noteHeader } = work;
  const { header, lines, accounts, vouchers, balance } = document;
  const [picking, setPicking] = useState<'customer' | 'documents'>();
  const { lists } = useLookups(wanted);
  useEffect(() => {
    noteHeader({ workerId: current().header.workerId ?? workerId });
  }, [workerId, current, noteHeader]);
  useEffect(() => {
    if (customerId) noteHeader({ partnerId: customerId, partnerName: customerName });
  }, [customerId, customerName, noteHeader]);
  const { partnerId } = header;
  useEffect(() => {
    if (!partnerId) return;
    void apiRequest('/common/customer/get/one', { id: partnerId }).then(({ item }) => {
      if (current().header.partnerId === partnerId)
        note((old) => ({ ...old, balance: item?.customerAccount ?? {} }));
    });
  }, [partnerId, current, note]);

  const lock = useLock();
  const saveAs = (status: number) => ({
    lock,
    checks: [() => receiptProblem(current())],
    send: (post: Post) => post('/payment/save', { ...current().header, type: 0, status }),
    on: {
      0: () => {
        refresh('收款单列表');
        replaceRoute('收款单列表');
      },
    },
  });
  const kept = useSubmit(saveAs(0));
  const done = useSubmit(saveAs(1));
  const audited = useSubmit(saveAs(2));
  const operate = () =>
    offerActions(undefined, [
      { text: '暂存', run: kept.submit },
      { text: '完成', run: done.submit },
      { text: '审核', run: audited.submit },
    ]);

  const edit = (next: (lines: SettledLine[]) => SettledLine[]) =>
    change((old) => ({ ...old, lines: next(old.lines) }));
  const takeDocuments = (chosen: readonly OpenDocument[] = []) => {
    setPicking(undefined);
    edit((old) => [
      ...old,
      ...chosen.filter(({ id }) => !old.some(({ businessId }) => businessId === id)).map(toLine),
    ]);
  };
  const add = (icon: string, onPress: () => void) => (
    <IconButton icon={Plus} label={icon} color="accent" onPress={onPress} />
  );

  const body = (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <Group divided>
        <Cell label="单号:" value={header.code ?? '新增后生成'} />
        <Cell
          label="客户："
          required
          value={header.partnerName}
          right={add('选择客户', () => setPicking('customer'))}
        />
        <PickerCell
          label="收款人"
          required
          options={optionsOf(lists.workers)}
          value={header.workerId}
          onPick={(payee) => noteHeader({ workerId: payee })}
        />
        <Cell
          label="选择单据"
          right={add('添加单据', () =>
            partnerId ? setPicking('documents') : toast.fail('请先选择客户！', 1000),
          )}
        />
      </Group>
      {lines.map((line) => (
        <SettledCard
          key={line.businessId}
          line={line}
          onChange={(next) =>
            edit((old) => old.map((one) => (one.businessId === next.businessId ? next : one)))
          }
          onDelete={() => edit((old) => old.filter(({ businessId }) => businessId !== line.businessId))}
        />
      ))}
      <Group divided>
        <AccountRows
          rows={accounts}
          accounts={lists.cashAccounts}
          account="选择账户"
          money="收款金额:"
          placeholder="输入金额"
          fullText="最多只能有5个账户"
          onChange={(rows) => change((old) => ({ ...old, accounts: rows }))}
        />
        <Amount caption="总金额：" value={toFixed(header.payableMoney)} />
        <Amount caption="实收金额：" value={toFixed(header.paidMoney)} />
        <Amount
          caption="应收余额："
          value={toFixed(header.payableMoney - numberOf(header.discount) - header.paidMoney)}
          decides
        />
        <Amount
          caption={numberOf(balance.money) < 0 ? '总欠款：' : '资金余额：'}
          value={toFixed(Math.abs(numberOf(balance.money)))}
        />
        {lines.length > 0 ? (
          <MoneyField
            label="优惠金额:"
            value={header.discount}
            onChange={(discount) => noteHeader({ discount })}
          />
        ) : null}
        <PhotoField
          label="收款凭证:"
          max={5}
          files={vouchers}
          toFile={({ url }) => ({ url })}
          onChange={(files) => note((old) => ({ ...old, vouchers: files }))}
        />
      </Group>
      <NoteField
        value={header.note}
        placeholder="备注信息..."
        onChange={(text) => noteHeader({ note: text })}
      />
    </ScrollView>
  );
  const footer = (
    <BottomBar>
      <Button title="操作" busy={lock.busy} onPress={operate} />
    </BottomBar>
  );
  return (
    <>
      <DocumentEntry saving={lock.busy} pages={[{ name: 'receipt', body, footer }]} />
      <Sheet visible={picking !== undefined} height={1} onClose={() => setPicking(undefined)}>
        {picking === 'customer' ? (
          <CustomerPicker
            close={([customer] = []) => {
              setPicking(undefined);
              if (!customer || customer.id === partnerId) return;
              edit(() => []);
              noteHeader({ partnerId: customer.id, partnerName: customer.name });
            }}
          />
        ) : (
          <OpenDocumentPicker merchantId={partnerId} close={takeDocuments} />
        )}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: 8, padding: 8 } });
