import { isValidElement, memo, type ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { card, colors, space, spaced, Txt, useFontScale } from '../ui';
import { type CardFact, RecordFact } from './RecordFact';

interface CardFacts {
  /** Left out where the lines tell everything. */
  name?: CardFact;
  amount?: CardFact;
  /** A false line or fact is left out. */
  lines: readonly (false | readonly (false | CardFact)[])[];
  /** Left out while it is empty; a mark stands out before its text. */
  note?: CardFact & { mark?: string | false };
  /** Something went wrong with this document. */
  failed?: boolean;
}

/**
 * What the card of a stored document tells, from its partner's name down to its note, or an element of the list's own,
 * such as one with a picture.
 */
export type RecordFacts = CardFacts | ReactElement;

interface Props<Row> {
  row: Row;
  index?: number;
  facts: (row: Row, index: number) => RecordFacts;
  /** Its row sheet is open. */
  selected?: boolean;
  /** A card without it is for reading only. */
  onPress?: (row: Row) => void;
}

function Card<Row>({ row, index = 0, facts, selected, onPress }: Props<Row>) {
  const told = facts(row, index);
  const own = isValidElement(told) ? undefined : (told as CardFacts);
  const content = own ? <CardLines {...own} /> : (told as ReactElement);
  const failed = own?.failed && styles.failed;
  if (!onPress) return <View style={[card.frame, styles.card, failed]}>{content}</View>;
  return (
    <Pressable
      role="button"
      onPress={() => onPress(row)}
      style={({ pressed }) => [
        card.frame,
        styles.card,
        failed,
        pressed && card.pressed,
        selected && card.selected,
      ]}
    >
      {content}
    </Pressable>
  );
}

function CardLines({ name, amount, lines, note }: CardFacts) {
  return (
    <>
      {name && <CardHead name={name} amount={amount} />}
      {lines.map(
        (line, index) => line && <CardLine key={index} facts={line.filter((fact) => fact !== false)} />,
      )}
      {note?.value || note?.mark ? (
        <Txt size={12} color="ink2" lines={1} style={styles.note}>
          {spaced(note.label)}
          {note.mark && (
            <Txt size={12} color="accent">
              {note.mark}
            </Txt>
          )}
          {note.value}
        </Txt>
      ) : null}
    </>
  );
}

/** What a name needs beside its caption, up to seven letters: most have no more before their street. */
const nameWidth = ({ label, value }: CardFact) =>
  Math.min(174, 2 + 12 * label.length + 16 * String(value ?? '').length);

function CardHead({ name, amount }: { name: CardFact; amount?: CardFact }) {
  // With large letters the captions stand above, and the name keeps the width it needs.
  const { large } = useFontScale();
  return (
    <View style={styles.head}>
      <View style={[styles.named, { minWidth: nameWidth(name) }, !large && styles.beside]}>
        <Txt size={12} color="ink2" style={!large && styles.caption}>
          {spaced(name.label)}
        </Txt>
        <Txt
          size={16}
          bold
          lines={2}
          color={name.as === 'link' ? 'accent' : 'ink'}
          style={!large && styles.name}
        >
          {name.value}
        </Txt>
      </View>
      {amount && (
        <View style={[styles.amount, !large && styles.besideName]}>
          <Txt size={12} color="ink2" style={!large && styles.caption}>
            {spaced(amount.label)}
          </Txt>
          <Txt size={20} bold>
            {amount.value}
          </Txt>
        </View>
      )}
    </View>
  );
}

function CardLine({ facts }: { facts: readonly CardFact[] }) {
  return (
    <View style={styles.line}>
      {facts.map((fact, place) => (
        <View
          key={fact.label}
          style={[styles.fact, facts.length > 2 && place < 2 && (place ? styles.middle : styles.first)]}
        >
          <RecordFact {...fact} />
        </View>
      ))}
    </View>
  );
}

/** One stored document in a list; a tap opens what can be done with it. */
export const RecordCard = memo(Card) as typeof Card;

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.m,
    paddingHorizontal: 10,
    paddingTop: 8,
    paddingBottom: 7,
    gap: 3,
  },
  failed: { borderColor: colors.outTint, backgroundColor: colors.outTint },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  named: { flex: 1 },
  beside: { flexDirection: 'row', alignItems: 'flex-start' },
  // Both captions stand on the line of the amount.
  caption: { lineHeight: 24 },
  name: { flex: 1, minWidth: 0 },
  amount: { marginLeft: 10, alignItems: 'flex-end' },
  // Where the name needs the width, the caption stands above its amount.
  besideName: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
  },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.m,
  },
  // A longer one goes on below instead of out of the card.
  fact: { maxWidth: '100%' },
  first: { minWidth: '24%' },
  middle: { flexGrow: 1 },
  note: { marginTop: 2, paddingTop: 5, borderTopWidth: 1, borderTopColor: colors.hairline },
});
