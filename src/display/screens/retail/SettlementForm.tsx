import { mapChoices } from '@/core/choices';
import { FormPage, paidOnce, useLookups, useSubmit } from '@/core/forms';
import { alertBox, CellField, Group, PickerCell, scrollableAlert } from '@/core/ui';
import { payWay, payWays, type RetailInspection } from '../../rules/retail/application';
import {
  hasNothingToSettle,
  type Payment,
  type SettledFor,
  settledMoney,
  settlementBody,
} from '../../rules/retail/settlement';
import { cashAccounts } from '../programmes/cashAccounts';

interface Props {
  /** Outlives the sheet that it is typed in. */
  payment: Payment;
  opened: SettledFor;
  rows: readonly RetailInspection[];
  onChange: (changes: Partial<Payment>) => void;
  /** When the displays were asked for: they show what was settled before. */
  askedAt?: number;
  onSettled: () => void;
}

/** How a store gets the money for the displays that passed. */
export function SettlementForm({ payment, opened, rows, onChange, askedAt, onSettled }: Props) {
  const { payType, accountId, busiCode } = payment;
  const { lists } = useLookups(cashAccounts);
  const { submit, busy } = useSubmit({
    // Whatever passed meanwhile: an earlier try may have paid for the others.
    ...paidOnce(`display-settlement-${opened.storeDisplayId}-${opened.checkMonth}`, askedAt),
    checks: [() => hasNothingToSettle(rows) && '没有可以结算的陈列！'],
    send: (post) => post('/display/apply/retail/settlement', settlementBody(payment, opened, rows)),
    refuse: (words) => scrollableAlert('警告', words),
    on: {
      0: () => {
        alertBox({ title: '提示', text: '结算成功' });
        onSettled();
      },
    },
  });
  return (
    <FormPage button="确认结算" busy={busy} onPress={() => void submit()}>
      <Group divided>
        <CellField readOnly label="审核金额:" value={String(settledMoney(rows))} />
        <PickerCell
          label="支付方式"
          options={payWays}
          value={payType}
          onPick={(way) => onChange({ payType: way })}
        />
        {payType === payWay.deducted ? (
          <CellField
            label="销售单号"
            placeholder="请输入抵扣单据编号"
            value={busiCode ?? ''}
            onChangeText={(code) => onChange({ busiCode: code })}
          />
        ) : (
          <PickerCell
            label="支付账户"
            options={mapChoices(lists.accounts, ({ id, shortName }) => ({ value: id, label: shortName }))}
            value={accountId}
            onPick={(account) => onChange({ accountId: account })}
          />
        )}
      </Group>
    </FormPage>
  );
}
