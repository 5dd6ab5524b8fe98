import MapPin from 'lucide-react-native/icons/map-pin';
import Store from 'lucide-react-native/icons/store';
import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ImageThumbView } from '../pickers';
import { readPosition } from '../position';
import {
  card,
  colors,
  Facts,
  type FactsProps,
  NameFirst,
  radius,
  Status,
  type StatusKind,
  space,
  Txt,
  touch,
} from '../ui';

/** What a row of the list tells of a shop, a company or another place. */
export interface PlaceFacts {
  name: ReactNode;
  /** Before the name. */
  caption?: string;
  /** Beside the name. */
  figure?: string;
  tag?: { text: string; kind?: StatusKind };
  /** At the right, with presses of its own. */
  aside?: ReactNode;
  lines: FactsProps['lines'];
  /** Before the address. */
  addressCaption?: string;
  /** Only lists with pictures have one; an empty one is drawn as a shop. */
  picture?: string;
}

interface Located {
  address?: string | null;
  /** A position text. */
  location?: string | null;
}

interface Props<Row> {
  row: Row;
  facts: (row: Row) => PlaceFacts;
  /** Its row sheet is open. */
  selected: boolean;
  onPress: (row: Row) => void;
  onAddress: (row: Row) => void;
}

const pictureSide = 64;
const pictureGap = 9;

function Card<Row extends Located>({ row, facts, selected, onPress, onAddress }: Props<Row>) {
  const { name, caption, figure, tag, aside, lines, addressCaption, picture } = facts(row);
  return (
    <View style={[card.frame, styles.card, selected && card.selected]}>
      <View style={styles.main}>
        {picture ? <ImageThumbView url={picture} height={pictureSide} /> : null}
        <Pressable
          role="button"
          onPress={() => onPress(row)}
          style={({ pressed }) => [styles.main, styles.words, pressed && card.pressed]}
        >
          {picture === '' && (
            <View style={styles.shop}>
              <Store size={28} strokeWidth={1.5} color={colors.ink3} />
            </View>
          )}
          <View style={styles.words}>
            <NameFirst number={figure && <Txt bold>{figure}</Txt>}>
              <Txt size={16} bold>
                {caption ? (
                  <Txt size={12} color="ink2" style={styles.caption}>
                    {caption}
                  </Txt>
                ) : null}
                {name}
              </Txt>
            </NameFirst>
            {tag?.text ? (
              <View style={styles.tag}>
                <Status kind={tag.kind ?? 'draft'} text={tag.text} />
              </View>
            ) : null}
            <Facts lines={lines} beside={picture === undefined ? 0 : pictureSide + pictureGap} />
          </View>
        </Pressable>
        {aside}
      </View>
      <Pressable
        role="button"
        aria-label={`在地图上查看 ${row.address ?? ''}`}
        onPress={() => onAddress(row)}
        style={({ pressed }) => [styles.address, pressed && card.pressed]}
      >
        <Txt size={14} color="ink2" lines={3} style={styles.words}>
          {addressCaption}
          <Txt size={14}>{row.address}</Txt>
        </Txt>
        {readPosition(row.location) ? <MapPin size={18} color={colors.accent} /> : null}
      </Pressable>
    </View>
  );
}

/** One place in a list: a tap offers what can be done, one on its address shows it on the map. */
export const PlaceCard = memo(Card) as typeof Card;

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.m,
    padding: space.m,
    paddingBottom: 0,
  },
  main: { flexDirection: 'row', gap: pictureGap },
  words: { flex: 1, minWidth: 0 },
  caption: { fontWeight: '400' },
  tag: { flexDirection: 'row', paddingVertical: 2 },
  shop: {
    width: pictureSide,
    height: pictureSide,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.field,
    backgroundColor: colors.field,
  },
  address: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.m,
    minHeight: touch,
  },
});
