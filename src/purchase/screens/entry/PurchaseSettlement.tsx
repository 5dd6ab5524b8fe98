import { numberOf, toFixed } from '@/core/numbers';
import { PhotoField } from '@/core/pickers';
import { Group, NoteField } from '@/core/ui';
import {
  AccountRows,
  Amount,
  Balance,
  type CashAccount,
  isPrepaid,
  MoneyField,
  moneyFigures,
  takesCash,
  type Work,
} from '@/documents';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';

/** In which the settlements of purchase documents differ. */
export interface SettlementLook {
  /** Stored documents tell their total first and what stays owed last; a new order begins with what is owed. */
  debt: 'first' | 'last';
  /** Fund and fees pay only what there is to pay; hidden when returns make the document worth nothing. */
  hidesFunds?: boolean;
  fundHint: string;
  account: string;
  accountHint: string;
  mostAccounts?: number;
  /** Returns may be worth more than the goods: then money comes back. */
  paysBack?: boolean;
  /** Not offered without it. */
  voucher?: '凭证:' | '入库凭证:';
  /** Documents that are paid first have no discount. */
  prepaidInFull?: boolean;
}

interface Props {
  work: Work<PurchaseDocument>;
  accounts: readonly CashAccount[];
  look: SettlementLook;
  /** Without it the money of the document is not for this user. */
  priced?: boolean;
}

/** What a purchase costs, how it is paid, its voucher and its note. */
export function PurchaseSettlement({ work, accounts, look, priced = true }: Props) {
  const { header } = work.document;
  return (
    <>
      {priced ? <Payment work={work} accounts={accounts} look={look} /> : null}
      {look.voucher ? (
        <Group>
          <PhotoField
            label={look.voucher}
            files={header.reservedStr8 ? [{ url: header.reservedStr8 }] : []}
            toFile={({ url }) => ({ url })}
            removable
            onChange={([file]) => work.noteHeader({ reservedStr8: file?.url ?? null })}
          />
        </Group>
      ) : null}
      <NoteField
        value={header.note}
        placeholder="备注信息..."
        onChange={(text) => work.noteHeader({ note: text })}
      />
    </>
  );
}

function Payment({ work, accounts, look }: Omit<Props, 'priced'>) {
  const { document, note, noteHeader } = work;
  const { header, account = {} } = document;
  const prepaid = isPrepaid(header);
  const cash = takesCash({ ...document, settlement: header.settlement });
  const { net, receivable, orderDebt, fundLeft, feesLeft } = moneyFigures(header, document.accounts, account);
  const typed = (label: string, field: 'fund' | 'fees' | 'subCost' | 'otherFees', placeholder: string) => (
    <MoneyField
      label={label}
      name={field}
      value={header[field]}
      placeholder={placeholder}
      onChange={(amount) => noteHeader({ [field]: amount })}
    />
  );
  /** A balance of ours with the supplier, and what of it pays this document. */
  const balance = (of: string, field: 'fund' | 'fees', usable: number | undefined, left: number) => {
    const offered = (net > 0 || !look.hidesFunds) && (prepaid || numberOf(usable) > 0);
    // An amount that the document holds can always be seen and corrected.
    if (!offered && numberOf(header[field]) === 0) return null;
    return (
      <>
        {document.account && <Balance of={of} usable={usable} left={prepaid ? left : undefined} />}
        {typed(`使用${of}：`, field, look.fundHint)}
      </>
    );
  };
  const debt = <Amount caption="本单欠款：" value={toFixed(orderDebt)} decides owed={orderDebt > 0} />;
  const first = look.debt === 'first';
  return (
    <Group divided>
      {first ? debt : <Amount caption="总金额：" value={toFixed(header.totalAmount)} />}
      <Amount caption="应付金额：" value={toFixed(receivable)} />
      {!prepaid && numberOf(header.orientMoney) > 0 ? (
        <Amount caption="定向预付折算：" value={header.orientMoney} />
      ) : null}
      {balance('资金', 'fund', account.leftMoney, fundLeft)}
      {balance('费用', 'fees', account.leftCost, feesLeft)}
      {prepaid && look.prepaidInFull ? null : typed('优惠金额：', 'subCost', '0.00')}
      {typed('采购花费：', 'otherFees', '0.00')}
      {cash ? (
        <AccountRows
          rows={document.accounts}
          accounts={accounts}
          account={look.account}
          money="付款额"
          placeholder={look.accountHint}
          most={look.mostAccounts}
          signed={look.paysBack}
          fullText={look.mostAccounts ? undefined : '最多只能有5个账户'}
          onChange={(rows) => note((old) => ({ ...old, accounts: rows }))}
        />
      ) : null}
      {first || !cash ? null : debt}
    </Group>
  );
}
