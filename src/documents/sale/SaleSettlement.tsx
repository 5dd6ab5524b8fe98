import { StyleSheet, View } from 'react-native';
import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { Figure, Group, Txt } from '@/core/ui';
import { AccountRows } from '../entry/rows/AccountRows';
import { Balance } from '../entry/rows/Balance';
import { InvoiceFields } from '../entry/rows/InvoiceFields';
import { MoneyField } from '../entry/rows/MoneyField';
import { Amount } from '../parts/Amount';
import { type CashAccount, isPrepaid } from '../rules/amounts/money';
import { moneyFigures } from '../rules/amounts/moneyFigures';
import type { SaleDocument } from '../rules/sale/saleDocument';
import { takesCash, takesDiscount } from '../rules/sale/saleFunds';
import type { SaleWork } from './useSaleWork';

/** The document's quantity and amount, over its settlement. */
export function SaleTotal({ document: { header } }: { document: SaleDocument }) {
  return (
    <Group>
      <View style={styles.sums}>
        <Txt bold style={styles.title}>
          合计：
        </Txt>
        <Figure caption="数量：" value={toFixed(header.totalNumber)} size={17} />
        <Figure caption="总金额(元)：" value={toFixed(header.totalAmount)} size={20} />
      </View>
    </Group>
  );
}

export function Invoice({ work }: { work: SaleWork }) {
  const { document, note, noteHeader } = work;
  return (
    <InvoiceFields
      title="发票"
      wanted={document.invoice}
      header={document.header}
      onToggle={(invoice) => note((old) => ({ ...old, invoice }))}
      onNote={noteHeader}
    />
  );
}

interface ReceivableProps {
  work: SaleWork;
  /** Placeholders of fund and fees while the document is prepaid. */
  prepaidFund: string;
  prepaidFees: string;
  /** Goods that leave a warehouse: their customer's balances stand there also while there is nothing to pay. */
  outbound?: boolean;
}

/** What is to be paid, and what the customer's own balances pay of it; nothing is said of them before they are known. */
export function Receivable({ work, prepaidFund, prepaidFees, outbound = false }: ReceivableProps) {
  const { document, change, noteHeader } = work;
  const { header, account = {} } = document;
  const { net, receivable, fundLeft, feesLeft } = moneyFigures(header, [], account);
  const prepaid = isPrepaid(document);
  // What the document holds can always be seen and corrected.
  const pays = (balance: number | undefined, used: NumberLike) =>
    numberOf(used) > 0 || ((outbound || net > 0) && (prepaid || numberOf(balance) > 0));
  // An order may hold parts of a cent.
  const taken = (amount: NumberLike) => (outbound ? toFixed(amount) : amount);
  const shownLeft = prepaid || !outbound;
  const paysFund = pays(account.leftMoney, header.fund);
  const paysFees = pays(account.leftCost, header.fees);
  return (
    <Group divided>
      {prepaid ? <Amount caption="总金额：" value={toFixed(header.totalAmount)} /> : null}
      <Amount caption="应收金额：" value={toFixed(receivable)} decides />
      {numberOf(header.fullCutAmount) > 0 ? (
        <Amount caption="活动优惠：" value={taken(header.fullCutAmount)} />
      ) : null}
      {numberOf(header.orientMoney) > 0 ? (
        <Amount caption="定向预付折算：" value={taken(header.orientMoney)} />
      ) : null}
      {paysFund && document.account ? (
        <Balance of="资金" usable={account.leftMoney} left={shownLeft ? fundLeft : undefined} />
      ) : null}
      {paysFund ? (
        <MoneyField
          label="使用资金"
          name="fund"
          value={header.fund}
          placeholder={prepaid ? prepaidFund : '请输入'}
          onChange={(fund) => noteHeader({ fund })}
        />
      ) : null}
      {paysFees && document.account ? (
        <Balance of="费用" usable={account.leftCost} left={shownLeft ? feesLeft : undefined} />
      ) : null}
      {paysFees ? (
        <MoneyField
          label="使用费用"
          name="fees"
          value={header.fees}
          placeholder={prepaid ? prepaidFees : '0.00'}
          onChange={(fees) => noteHeader({ fees })}
        />
      ) : null}
      {takesDiscount(document) ? (
        <MoneyField
          label="优惠金额"
          name="subCost"
          value={header.subCost}
          placeholder="0.00"
          onChange={(subCost) => change((old) => ({ ...old, header: { ...old.header, subCost } }), true)}
        />
      ) : null}
    </Group>
  );
}

interface ReceivedProps {
  work: SaleWork;
  accounts: readonly CashAccount[];
  placeholder: string;
  fullText: string;
}

/** What the customer pays now, and what he goes on owing. Prepaid documents have none of it, but what was booked. */
export function Received({ work, ...rows }: ReceivedProps) {
  const { document, change } = work;
  if (!takesCash(document)) return null;
  const { receivable, orderDebt } = moneyFigures(document.header, document.accounts);
  const debt = toFixed(orderDebt);
  return (
    <Group divided>
      <Amount caption="本单欠款：" value={debt} decides owed={debt > 0} />
      <AccountRows
        {...rows}
        // More came back than was sold: the customer is paid.
        signed={receivable < 0}
        account="选择账户"
        money="收款额"
        rows={document.accounts}
        onChange={(accounts) => change((old) => ({ ...old, accounts }), true)}
      />
    </Group>
  );
}

const styles = StyleSheet.create({
  // Its own width stays: the figures take the next line instead.
  title: { flexGrow: 1 },
  sums: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'baseline',
    columnGap: 12,
    minHeight: 46,
    paddingVertical: 10,
    paddingLeft: 12,
    paddingRight: 20,
  },
});
