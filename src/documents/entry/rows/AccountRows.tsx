import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type Choices, mapChoices } from '@/core/choices';
import {
  CellField,
  ColumnPicker,
  Facts,
  type FactsProps,
  flexFrom,
  IconButton,
  Pointed,
  toast,
  useFontScale,
} from '@/core/ui';
import { type AccountRow, accountRow, type CashAccount } from '../../rules/amounts/money';
import { MoneyField } from './MoneyField';
import { useRefusedFor } from './saveRefused';

/** Points that the caption, an amount of six digits and the icon take; with a larger system font they get a line of their own, as the account does. */
const amountWidth = 190;

/** Points of the window that are left for no digit, and those of a digit at its smallest. */
const besideDigits = 288;
const digitWidth = 7.8;

interface Props {
  rows: readonly AccountRow[];
  accounts: Choices<CashAccount>;
  /** Captions of an account and of what moves through it. */
  account: string;
  money: string;
  placeholder: string;
  /** How many rows can be added up to; 5 unless given. */
  most?: number;
  /** Said instead of a row too many; nothing happens without it. */
  fullText?: string;
  fullMs?: number;
  /** Money may also go the other way. */
  signed?: boolean;
  /** Keeps the chosen account whole, and tells this of it. Another account then starts without an amount. */
  about?: (account: Partial<CashAccount>) => FactsProps['lines'];
  /** See `MoneyField`. */
  takes?: (text: string) => boolean;
  onChange: (rows: AccountRow[]) => void;
}

/** The cash accounts that a document's money goes to. */
export function AccountRows(props: Props) {
  const {
    rows,
    accounts,
    account,
    money,
    placeholder,
    most = 5,
    fullText,
    fullMs = 1000,
    signed,
    about,
    takes,
    onChange,
  } = props;
  const { scale, large } = useFontScale();
  const { width } = useWindowDimensions();
  const isLong = (amount: AccountRow['money']) =>
    `${amount ?? ''}`.length * digitWidth > width - besideDigits;
  const refused = useRefusedFor('accounts', rows);
  const [choosing, setChoosing] = useState<AccountRow>();
  /** Key of the newest row: typing starts there, which also brings it into view. */
  const [added, setAdded] = useState<string>();
  const replace = (row: AccountRow, fields: Partial<AccountRow>) =>
    onChange(rows.map((other) => (other.key === row.key ? { ...other, ...fields } : other)));
  const choose = (row: AccountRow, accountId: number) => {
    if (accountId === row.accountId) return;
    const account = about && accounts.find(({ id }) => id === accountId);
    replace(row, { accountId, ...(account && { accountName: account.accountName, account, money: '' }) });
  };
  const add = () => {
    if (rows.length >= most) {
      if (fullText) toast.info(fullText, fullMs);
      return;
    }
    const row = accountRow({ money: 0 });
    setAdded(row.key);
    onChange([...rows, row]);
  };
  return (
    <Pointed problem={refused}>
      {rows.map((row, index) => (
        <View key={row.key} style={styles.row}>
          <View style={large || isLong(row.money) ? styles.line : styles.account}>
            <CellField
              label={account}
              narrow
              bare
              value={accounts.find(({ id }) => id === row.accountId)?.shortName ?? row.accountName ?? ''}
              placeholder={account}
              onPress={() => setChoosing(row)}
            />
          </View>
          <View style={[styles.money, flexFrom(amountWidth * scale)]}>
            <View style={styles.amount}>
              <MoneyField
                label={money}
                narrow
                signed={signed}
                autoFocus={row.key === added}
                value={row.money}
                placeholder={placeholder}
                takes={takes}
                onChange={(typed) => replace(row, { money: typed })}
              />
            </View>
            {index === 0 ? (
              <IconButton icon={CirclePlus} label="添加账户" color="accent" onPress={add} />
            ) : (
              <IconButton
                icon={CircleMinus}
                label="删除账户"
                color="ink2"
                onPress={() => onChange(rows.filter((other) => other !== row))}
              />
            )}
          </View>
          {about && row.accountId ? (
            <View style={styles.about}>
              <Facts
                size={12}
                lines={about(accounts.find(({ id }) => id === row.accountId) ?? row.account ?? {})}
              />
            </View>
          ) : null}
        </View>
      ))}
      <ColumnPicker
        visible={choosing !== undefined}
        title={account}
        options={mapChoices(accounts, ({ id, shortName }) => ({ value: id, label: shortName }))}
        value={choosing?.accountId}
        onPick={(accountId) => choosing && choose(choosing, accountId)}
        onClose={() => setChoosing(undefined)}
      />
    </Pointed>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, paddingLeft: 12 },
  account: { width: 124 },
  line: { width: '100%', paddingRight: 12 },
  // The icon has room of its own around it.
  money: { flexDirection: 'row', alignItems: 'center' },
  amount: { flex: 1 },
  about: { width: '100%', paddingBottom: 8, paddingRight: 12 },
});
