import { isValidElement, memo, type ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useCompanySettings } from '../company';
import { card, colors, NameFirst, space, spaced, Txt } from '../ui';
import { type CardFact, RecordFact } from './RecordFact';

interface CardFacts {
  /** Left out where the lines tell everything. */
  name?: CardFact;
  amount?: CardFact;
  /** A false line or fact is left out. */
  lines: readonly (false | readonly (false | CardFact)[])[];
  /** Left out while it is empty; a mark stands out before its text. It ends in an ellipsis unless nothing else tells it. */
  note?: CardFact & { mark?: string | false; whole?: true };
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
  // What a row tells may depend on the company's switches, which can come after the rows.
  useCompanySettings();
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
        <Txt size={12} color="ink2" lines={note.whole ? undefined : 1} style={styles.note}>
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

function CardHead({ name, amount }: { name: CardFact; amount?: CardFact }) {
  return (
    <NameFirst
      letters={String(name.value ?? '').length}
      before={12 * name.label.length}
      number={amount && <Captioned {...amount} size={20} />}
    >
      <Captioned {...name} size={16} />
    </NameFirst>
  );
}

/** The captions of a head stand on the line of its amount. */
function Captioned({ label, value, as, size }: CardFact & { size: 16 | 20 }) {
  return (
    <View style={styles.captioned}>
      <Txt size={12} color="ink2" style={styles.caption}>
        {spaced(label)}
      </Txt>
      <Txt size={size} bold fit={size === 20} color={as === 'link' ? 'accent' : 'ink'} style={styles.value}>
        {value}
      </Txt>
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
  captioned: { flexDirection: 'row', alignItems: 'flex-start' },
  caption: { flexShrink: 0, lineHeight: 24 },
  value: { flexShrink: 1 },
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
