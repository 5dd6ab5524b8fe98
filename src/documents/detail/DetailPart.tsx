import { isValidElement, memo, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Fact, Facts, type FactsProps, Figure, NameFirst, space, spaced, Txt } from '@/core/ui';
import { Amount } from '../parts/Amount';
import { LineNumber } from '../parts/LineNumber';

/** Numbers stand out, texts don't. */
type Pair = readonly [caption: string, value?: number | string | null];

/** What a part is about: the partner, or a numbered line with its goods and what they cost. */
interface Title {
  caption?: string;
  number?: number;
  mark?: string;
  text?: string | null;
  amount?: Pair;
}

/**
 * What stands between two lines of a group: texts, one or two amounts, the amount that decides, or an element of the
 * screen's own, such as a row that can be changed or a picture.
 */
export type DetailPart =
  | {
      title?: Title;
      facts?: FactsProps['lines'];
      /** One after the other, as many as a line holds, and below them smaller ones. */
      figures?: readonly Fact[];
      more?: readonly (Fact | false)[];
    }
  | { amounts: readonly (Pair | false)[] }
  | { decides: Pair }
  | ReactElement;

export const isFilled = (part: DetailPart) =>
  isValidElement(part) || !('amounts' in part) || part.amounts.some(Boolean);

/** Drawn once: a long document grows part by part. */
export const DetailPartView = memo(function DetailPartView({ part }: { part: DetailPart }) {
  if (isValidElement(part)) return part;
  if ('decides' in part) return <Amount caption={part.decides[0]} value={part.decides[1]} decides />;
  if ('amounts' in part) return <Amounts pairs={part.amounts.filter((pair) => pair !== false)} />;
  const { title, facts, figures, more } = part;
  return (
    <View style={styles.texts}>
      {title && <PartTitle {...title} />}
      {facts && <Facts lines={facts} />}
      {figures && <Flow facts={figures} size={14} />}
      {more && <Flow facts={more} size={12} />}
    </View>
  );
});

function Flow({ facts, size }: { facts: readonly (Fact | false)[]; size: 12 | 14 }) {
  return (
    <View style={styles.flow}>
      {facts.map(
        (fact) =>
          fact && (
            <Txt key={fact[0]} size={size} color="ink2">
              {spaced(fact[0])}
              <Txt size={size} color={size === 14 ? 'ink' : 'ink2'}>
                {fact[1]}
              </Txt>
            </Txt>
          ),
      )}
    </View>
  );
}

function PartTitle({ caption, number, mark, text, amount }: Title) {
  return (
    <View style={styles.title}>
      {number !== undefined && <LineNumber value={number} />}
      <View style={styles.name}>
        <NameFirst
          number={
            amount && (
              <Figure
                caption={amount[0]}
                value={amount[1]}
                size={17}
                captionSize={12}
                style={styles.amount}
              />
            )
          }
        >
          <Txt size={16} bold>
            {caption && (
              <Txt size={14} color="ink2" style={styles.caption}>
                {spaced(caption)}
              </Txt>
            )}
            {mark && (
              <Txt size={16} bold color="accent">
                {mark}
              </Txt>
            )}
            {text}
          </Txt>
        </NameFirst>
      </View>
    </View>
  );
}

function Amounts({ pairs }: { pairs: readonly Pair[] }) {
  const [first] = pairs;
  if (first && pairs.length === 1) return <Amount caption={first[0]} value={first[1]} />;
  return (
    <View style={styles.amounts}>
      {pairs.map(([caption, value], place) => (
        <Txt key={caption} color="ink2" style={place > 0 && styles.second}>
          {spaced(caption)}
          <Txt size={typeof value === 'number' ? 17 : 15} bold={typeof value === 'number'}>
            {value}
          </Txt>
        </Txt>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 3, paddingHorizontal: space.l, paddingVertical: 10 },
  flow: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  title: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  name: { flex: 1 },
  caption: { fontWeight: '400' },
  // Under one another with the sums of the document.
  amount: { marginRight: space.m },
  amounts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: space.l,
    minHeight: 46,
    paddingVertical: space.s,
    // As far in as the single amounts above and below.
    paddingLeft: 12,
    paddingRight: 20,
  },
  // Also on a line of its own, where a long text before it leaves no room.
  second: { marginLeft: 'auto' },
});
