import { StyleSheet, View } from 'react-native';
import type { Place } from '../../ports/map/places';
import { EmptyView, LongList } from '../../ui';
import { ChoiceRow } from '../ChoiceRow';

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
  const choose = (index: number) => {
    const place = places[index];
    if (place) onChoose(place);
  };
  return (
    <View style={styles.list}>
      <LongList
        data={places}
        extraData={chosen}
        keyExtractor={({ title, subTitle }, index) => `${title}${subTitle}${index}`}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={answered ? <EmptyView title={keyword ? '搜索结果为空' : undefined} /> : null}
        renderItem={({ item, index }) => (
          <ChoiceRow
            title={item.title}
            note={item.subTitle}
            chosen={samePlace(item, chosen)}
            index={index}
            onPress={choose}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
