/*
 * Shows one settled document as a card, with its figures, its editable amounts and its state. The
 * card holds no state: it asks takes about a typed text and reports edits and deletion through
 * callbacks, and the new line comes back as a prop. The wording passed in also shapes the card,
 * deciding whether there is a pay field and whether the document number is a link.
 */
import X from 'lucide-react-native/icons/x';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTypeName } from '@/core/dictionaries';
import { toFixed } from '@/core/numbers';
import { Facts, FieldRow, Group, IconButton, space, spaced, Txt } from '@/core/ui';
import { MoneyField, unlessZero } from '@/documents';
import { documentKind } from '../../rules/documentKinds';
import type { SettlementLine, TypedAmount } from '../../rules/settlementLine';
import type { EntryWords } from './entryWords';
import { openSettled } from './openSettled';

interface Props {
  line: SettlementLine;
  words: EntryWords;
  /** Where the lines are counted. */
  number?: number;
  /** Whether the line takes a typed text. */
  takes: (line: SettlementLine, amount: TypedAmount) => boolean;
  /**
   * This callback, takes and onDelete must keep their identity between renders. memo compares
   * props shallowly, so a fresh function would redraw every card at each keystroke.
   */
  onType: (line: SettlementLine, amount: TypedAmount) => void;
  /**
   * Gets the whole line, since the parent finds the one to remove by comparing documents, not by
   * position.
   */
  onDelete: (line: SettlementLine) => void;
  /** What is wrong with the line. */
  error?: string;
}

/**
 * One business document under a money document: what it owes, and what is deducted and paid of it now. Drawn again only
 * when its own line changes, so that typing stays quick under many documents.
 */
export const SettlementCard = memo(function SettlementCard(props: Props) {
  const { line, words, number, takes, onType, onDelete, error } = props;
  const { busiCode, money, financialStatus = 0, fixed, note } = line;
  const said = words.line;
  // States below 1 are shown as state 1: a missing financialStatus becomes 0 and then 1, while 3
  // stays 3. A state without a name in the dictionary gets the wording's otherState.
  const state = getTypeName(words.states, Math.max(financialStatus, 1)) || words.otherState;
  // Builds one amount field. The name is both the property read from the line and the field
  // reported to takes and onType, so a typed text goes back to the amount it came from. A fixed
  // line locks fund and fees but leaves payableMoney open, and a negative premoney makes the field
  // signed.
  const field = (name: TypedAmount['field'], label: string) => (
    <MoneyField
      above
      label={label}
      value={line[name]}
      signed={line.premoney < 0}
      readOnly={fixed && name !== 'payableMoney'}
      placeholder={said.empty}
      takes={(text) => takes(line, { field: name, text })}
      onChange={(text) => onType(line, { field: name, text })}
    />
  );
  // The wording decides the layout. Receipts and payments have a pay caption and so get three
  // columns; statements have none and get two, with no payableMoney field. A number that is not
  // linked, as on payments, is drawn in plain ink and has no press handler. Deductions made
  // earlier go through unlessZero, and the error text takes up space only when there is one.
  return (
    <Group inset>
      <View style={styles.head}>
        <Txt size={14} color="ink2" style={styles.code}>
          {number ? `${number}. ` : ''}
          {spaced(said.code)}
          <Txt
            bold
            color={said.linked ? 'accent' : 'ink'}
            role={said.linked && 'link'}
            onPress={said.linked && (() => openSettled(words.side, line))}
          >
            {busiCode}
          </Txt>
        </Txt>
        <IconButton icon={X} label={`删除${busiCode}`} color="ink2" onPress={() => onDelete(line)} />
      </View>
      <Facts
        lines={[
          [
            [said.total, toFixed(line.busiTotalAmount)],
            [said.discount, toFixed(line.busiDiscount)],
          ],
          [
            [said.received, toFixed(line.busiReceived)],
            [said.owed, <Txt key="owed" size={17} bold>{`${toFixed(money)}`}</Txt>],
          ],
          [unlessZero('已抵扣资金:', line.preFund), unlessZero('已抵扣费用:', line.preFees)],
        ]}
      />
      <View style={styles.fields}>
        <FieldRow columns={said.pay ? 3 : 2}>
          {field('fund', said.fund)}
          {field('fees', said.fees)}
          {said.pay && field('payableMoney', said.pay)}
        </FieldRow>
        {error ? (
          <Txt size={12} color="out" role="alert">
            {error}
          </Txt>
        ) : null}
      </View>
      <Facts
        size={12}
        lines={[
          [
            [
              said.kind,
              <Txt key="kind" size={12}>
                {documentKind(words.side, line)?.name}
                <Txt size={12} color="out">{`（${state}）`}</Txt>
              </Txt>,
            ],
          ],
          [[said.time, line.createdTime]],
          [Boolean(note) && ['备注:', note]],
        ]}
      />
    </Group>
  );
});

/**
 * The negative margins move the head row up by 8 and let it reach 10 further right than the rest
 * of the card.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m, marginTop: -8, marginRight: -10 },
  code: { flex: 1 },
  fields: { gap: 4, marginVertical: space.m },
});
