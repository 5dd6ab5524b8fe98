import { useState } from 'react';
import { mapChoices } from '@/core/choices';
import { FormPage, useSubmit } from '@/core/forms';
import { alertBox, CellField, Group, PickerCell, scrollableAlert } from '@/core/ui';
import { useLookups } from '@/documents';
import {
  payWay,
  payWays,
  type RetailApplication,
  type RetailInspection,
} from '../../rules/retail/application';
import {
  type SettledFor,
  type Settlement,
  settledMoney,
  settlementBody,
  settlementName,
} from '../../rules/retail/settlement';
import { cashAccounts } from '../programmes/cashAccounts';

interface Props {
  application: RetailApplication;
  opened: SettledFor;
  rows: readonly RetailInspection[];
  onSettled: () => void;
}

/** How a store gets the money for the displays that passed. */
export function SettlementForm({ application, opened, rows, onSettled }: Props) {
  const [settlement, setSettlement] = useState<Settlement>({
    payType: application.payType === payWay.deducted ? payWay.deducted : payWay.paid,
  });
  const { payType, accountId, busiCode } = settlement;
  const change = (changes: Partial<Settlement>) => setSettlement((old) => ({ ...old, ...changes }));
  const { lists } = useLookups(cashAccounts);
  const { submit, busy } = useSubmit({
    submission: settlementName(opened, rows),
    send: (post) => post('/display/apply/retail/settlement', settlementBody(settlement, opened, rows)),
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
          onPick={(way) => change({ payType: way })}
        />
        {payType === payWay.deducted ? (
          <CellField
            label="销售单号"
            placeholder="请输入抵扣单据编号"
            value={busiCode ?? ''}
            onChangeText={(code) => change({ busiCode: code })}
          />
        ) : (
          <PickerCell
            label="支付账户"
            options={mapChoices(lists.accounts, ({ id, shortName }) => ({ value: id, label: shortName }))}
            value={accountId}
            onPick={(account) => change({ accountId: account })}
          />
        )}
      </Group>
    </FormPage>
  );
}
