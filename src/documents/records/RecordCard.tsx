import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, radius, space, Txt } from '@/core/ui';
import { type CardFact, RecordFact } from './RecordFact';

/** What the card of a stored document tells, from its partner's name down to its note. */
export interface RecordFacts {
  name: CardFact;
  amount?: CardFact;
  lines: readonly (readonly CardFact[])[];
  /** Left out while it is empty. */
  note?: CardFact;
}

interface Props<Row> {
  row: Row;
  index?: number;
  facts: (row: Row, index: number) => RecordFacts;
  /** Its row sheet is open. */
  selected?: boolean;
  onPress: (row: Row) => void;
}

function Card<Row>({ row, index = 0, facts, selected, onPress }: Props<Row>) {
  const { name, amount, lines, note } = facts(row, index);
  return (
    <Pressable
      role="button"
      onPress={() => onPress(row)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed, selected && styles.selected]}
    >
      <View style={styles.head}>
        <Txt size={12} color="ink2" style={styles.caption}>
          {name.label}
        </Txt>
        <Txt size={16} bold lines={2} color={name.as === 'link' ? 'accent' : 'ink'} style={styles.name}>
          {name.value}
        </Txt>
        {amount && (
          <Txt size={12} color="ink2" style={styles.amount}>
            {amount.label}
            <Txt size={20} bold>
              {amount.value}
            </Txt>
          </Txt>
        )}
      </View>
      {lines.map((line) => (
        <View key={line[0]?.label} style={styles.line}>
          {line.map((fact, place) => (
            <View
              key={fact.label}
              style={line.length > 2 && place < 2 && (place ? styles.middle : styles.first)}
            >
              <RecordFact {...fact} />
            </View>
          ))}
        </View>
      ))}
      {note?.value ? (
        <Txt size={12} color="ink2" lines={1} style={styles.note}>
          {note.label}
          {note.value}
        </Txt>
      ) : null}
    </Pressable>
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
    borderRadius: radius.group,
    borderWidth: 2,
    borderColor: colors.group,
    backgroundColor: colors.group,
  },
  pressed: { backgroundColor: colors.field },
  selected: { borderColor: colors.accent },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  // Both captions stand on the line of the amount.
  caption: { lineHeight: 24 },
  name: { flex: 1, minWidth: 0 },
  amount: { marginLeft: 10, lineHeight: 24 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.m,
  },
  first: { minWidth: '24%' },
  middle: { flexGrow: 1 },
  note: { marginTop: 2, paddingTop: 5, borderTopWidth: 1, borderTopColor: colors.hairline },
});
