import { FlashList } from '@shopify/flash-list';
import Check from 'lucide-react-native/icons/check';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Place } from '../../ports/map/places';
import { colors, EmptyView, Txt } from '../../ui';

interface Props {
  places: readonly Place[];
  chosen?: Place;
  onChoose: (place: Place) => void;
  /** A search has answered. */
  answered: boolean;
  keyword: string;
}

export function samePlace(a: Place, b: Place | undefined): boolean {
  return (
    a.location.latitude === b?.location.latitude &&
    a.location.longitude === b.location.longitude &&
    a.subTitle === b.subTitle
  );
}

export function PlaceList({ places, chosen, onChoose, answered, keyword }: Props) {
  return (
    <View style={styles.list}>
      <FlashList
        data={places}
        extraData={chosen}
        keyExtractor={({ title, subTitle }, index) => `${title}${subTitle}${index}`}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={answered ? <EmptyView title={keyword ? '搜索结果为空' : undefined} /> : null}
        renderItem={({ item }) => {
          const isChosen = samePlace(item, chosen);
          return (
            <Pressable
              role="option"
              aria-selected={isChosen}
              onPress={() => onChoose(item)}
              style={({ pressed }) => [styles.row, (isChosen || pressed) && styles.chosen]}
            >
              <View style={styles.text}>
                <Txt size={16} lines={1}>
                  {item.title}
                </Txt>
                <Txt size={12} color="ink2" lines={1}>
                  {item.subTitle}
                </Txt>
              </View>
              {isChosen && <Check size={20} color={colors.out} />}
            </Pressable>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
  chosen: { backgroundColor: colors.field },
  text: { flex: 1, gap: 2 },
});
