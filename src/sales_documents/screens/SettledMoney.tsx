import { toFixed } from '@/core/numbers';
import { Group } from '@/core/ui';
import {
  AccountRows,
  Amount,
  type CashAccount,
  MoneyField,
  moneyFigures,
  NoteField,
  type SaleDocument,
  type Work,
} from '@/documents';

interface Props {
  work: Work<SaleDocument>;
  accounts: readonly CashAccount[];
  /** Captions of the discount, of what is left to settle, and of a cash account and its money. */
  captions: { discount: string; due: string; account: string; money: string };
}

/** How a return or an adjustment is settled: with the customer's fund and fees, a discount and cash. */
export function SettledMoney({ work, accounts, captions }: Props) {
  const { document, note, noteHeader } = work;
  const { header } = document;
  const field = (label: string, name: 'fund' | 'fees' | 'subCost') => (
    <MoneyField
      label={label}
      placeholder="0.00"
      value={header[name]}
      onChange={(typed) => noteHeader({ [name]: typed })}
    />
  );
  const { totalAmount, subCost } = header;
  return (
    <>
      <Group divided>
        {field('资金上账：', 'fund')}
        {field('费用上账：', 'fees')}
        {field(captions.discount, 'subCost')}
        <Amount
          caption={captions.due}
          value={toFixed(moneyFigures({ totalAmount, subCost }).receivable)}
          decides
        />
        <AccountRows
          rows={document.accounts}
          accounts={accounts}
          account={captions.account}
          money={captions.money}
          placeholder="0.00"
          fullText="最多只能有5个账户"
          onChange={(rows) => note((old) => ({ ...old, accounts: rows }))}
        />
      </Group>
      <NoteField value={header.note} placeholder="输入备注" onChange={(text) => noteHeader({ note: text })} />
    </>
  );
}
