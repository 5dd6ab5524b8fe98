import { toFixed } from '@/core/numbers';
import { Group, NoteField } from '@/core/ui';
import { Amount } from '../../parts/Amount';
import type { AccountRow, CashAccount, DocumentAmounts } from '../../rules/amounts/money';
import { moneyFigures } from '../../rules/amounts/moneyFigures';
import type { Work } from '../useWork';
import { AccountRows } from './AccountRows';
import { MoneyField } from './MoneyField';

interface Settled {
  header: DocumentAmounts & { note?: string | null };
  accounts: AccountRow[];
}

interface Props<Document extends Settled> {
  work: Pick<Work<Document>, 'document' | 'note'>;
  accounts: readonly CashAccount[];
  captions: {
    discount: string;
    /** What is left to settle; not shown without it. */
    due?: string;
    /** Of a cash account and its money. */
    account: string;
    money: string;
    note: string;
  };
}

/** How a return or an adjustment is settled: with the partner's fund and fees, a discount and cash. */
export function SettledMoney<Document extends Settled>({ work, accounts, captions }: Props<Document>) {
  const { document, note } = work;
  const { header } = document;
  const noteHeader = (fields: Partial<Settled['header']>) =>
    note((old) => ({ ...old, header: { ...old.header, ...fields } }));
  const field = (label: string, name: 'fund' | 'fees' | 'subCost') => (
    <MoneyField
      signed
      label={label}
      name={name}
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
        {captions.due ? (
          <Amount
            caption={captions.due}
            value={toFixed(moneyFigures({ totalAmount, subCost }).receivable)}
            decides
          />
        ) : null}
        <AccountRows
          signed
          rows={document.accounts}
          accounts={accounts}
          account={captions.account}
          money={captions.money}
          placeholder="0.00"
          fullText="最多只能有5个账户"
          onChange={(rows) => note((old) => ({ ...old, accounts: rows }))}
        />
      </Group>
      <NoteField
        value={header.note}
        placeholder={captions.note}
        onChange={(text) => noteHeader({ note: text })}
      />
    </>
  );
}
