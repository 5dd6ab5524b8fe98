import { ScrollView, StyleSheet, View } from 'react-native';
import { numberOf, toFixed } from '@/core/numbers';
import { Field, FieldRow, Group, Switch, Txt } from '@/core/ui';
import { Amount } from '../parts/Amount';
import { type CashAccount, moneyFigures, settlementMode } from '../rules';
import { AccountRows } from './AccountRows';
import { Balance } from './Balance';
import { MoneyField } from './MoneyField';
import type { SaleWork } from './useSaleWork';

/** What the settlement pages of the documents say differently. */
export interface SettlementWords {
  /** Whether the page opens with the document's quantity and amount. */
  sums: boolean;
  /** Placeholders. */
  prepaidFund: string;
  prepaidFees: string;
  account: string;
  tooManyAccounts: string;
}

interface Props {
  work: SaleWork;
  cashAccounts: readonly CashAccount[];
  words: SettlementWords;
}

function Invoice({ work }: { work: SaleWork }) {
  const { document, note, noteHeader } = work;
  const { reservedStr1, reservedStr2 } = document.header;
  const toggle = (invoice: boolean) => note((old) => ({ ...old, invoice }));
  return (
    <Group title="发票" right={<Switch label="发票" value={document.invoice} onChange={toggle} />}>
      {document.invoice ? (
        <View style={styles.invoice}>
          <FieldRow columns={2}>
            <Field
              label="抬头:"
              placeholder="输入抬头"
              value={reservedStr1 ?? ''}
              onChangeText={(text) => noteHeader({ reservedStr1: text })}
            />
            <Field
              label="税号:"
              placeholder="输入税号"
              value={reservedStr2 ?? ''}
              onChangeText={(text) => noteHeader({ reservedStr2: text })}
            />
          </FieldRow>
        </View>
      ) : null}
    </Group>
  );
}

/** What is to be paid, and what the customer's own balances pay of it. */
function Receivable({ work, words }: { work: SaleWork; words: SettlementWords }) {
  const { document, change, noteHeader } = work;
  const { header, account, settlement } = document;
  const { net, receivable, fundLeft, feesLeft } = moneyFigures(header, [], account);
  const prepaid = settlement === settlementMode.prepaid;
  const pays = (balance: number | undefined) => net > 0 && (prepaid || numberOf(balance) > 0);
  return (
    <Group divided>
      {prepaid ? <Amount caption="总金额：" value={toFixed(header.totalAmount)} /> : null}
      <Amount caption="应收金额：" value={toFixed(receivable)} decides />
      {numberOf(header.fullCutAmount) > 0 ? (
        <Amount caption="活动优惠：" value={header.fullCutAmount} />
      ) : null}
      {numberOf(header.orientMoney) > 0 ? (
        <Amount caption="定向预付折算：" value={header.orientMoney} />
      ) : null}
      {pays(account.leftMoney) ? <Balance of="资金" usable={account.leftMoney} left={fundLeft} /> : null}
      {pays(account.leftMoney) ? (
        <MoneyField
          label="使用资金"
          value={header.fund}
          placeholder={prepaid ? words.prepaidFund : '请输入'}
          onChange={(fund) => noteHeader({ fund })}
        />
      ) : null}
      {pays(account.leftCost) ? <Balance of="费用" usable={account.leftCost} left={feesLeft} /> : null}
      {pays(account.leftCost) ? (
        <MoneyField
          label="使用费用"
          value={header.fees}
          placeholder={prepaid ? words.prepaidFees : '0.00'}
          onChange={(fees) => noteHeader({ fees })}
        />
      ) : null}
      {prepaid ? null : (
        <MoneyField
          label="优惠金额"
          value={header.subCost}
          placeholder="0.00"
          onChange={(subCost) => change((old) => ({ ...old, header: { ...old.header, subCost } }), true)}
        />
      )}
    </Group>
  );
}

/** The last page of a sales document: invoice, what is owed, how it is paid, and a note. */
export function SettlementPage({ work, cashAccounts, words }: Props) {
  const { document, change, noteHeader } = work;
  const { header, accounts, settlement } = document;
  const orderDebt = toFixed(moneyFigures(header, accounts).orderDebt);
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      {words.sums ? (
        <Group>
          <View style={styles.sums}>
            <Txt bold style={styles.fill}>
              合计：
            </Txt>
            <Txt size={14} color="ink2">
              数量：
              <Txt size={17} bold>
                {toFixed(header.totalNumber)}
              </Txt>
            </Txt>
            <Txt size={14} color="ink2">
              总金额(元)：
              <Txt size={20} bold>
                {toFixed(header.totalAmount)}
              </Txt>
            </Txt>
          </View>
        </Group>
      ) : null}
      <Invoice work={work} />
      <Receivable work={work} words={words} />
      {settlement === settlementMode.prepaid ? null : (
        <Group divided>
          <Amount caption="本单欠款：" value={orderDebt} decides owed={orderDebt > 0} />
          <AccountRows
            rows={accounts}
            accounts={cashAccounts}
            placeholder={words.account}
            fullText={words.tooManyAccounts}
            onChange={(rows) => change((old) => ({ ...old, accounts: rows }), true)}
          />
        </Group>
      )}
      <Group inset>
        <Field
          label="备注"
          placeholder="输入备注"
          value={header.note ?? ''}
          multiline
          maxLength={200}
          onChangeText={(text) => noteHeader({ note: text })}
        />
      </Group>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 8, padding: 8 },
  fill: { flex: 1 },
  invoice: { paddingHorizontal: 12, paddingBottom: 10 },
  sums: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 12,
    minHeight: 46,
    paddingVertical: 10,
    paddingLeft: 12,
    paddingRight: 20,
  },
});
