import MapPin from 'lucide-react-native/icons/map-pin';
import Navigation from 'lucide-react-native/icons/navigation';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../ui';
import { type Place, routeToPlace, showPlace } from './placeActions';

interface Props extends Place {
  /** What is said when the place has no position. */
  texts: { map: string; route: string };
}

/** The two controls beside a place's address: the map, and the way there in a map app. */
export function PositionActions({ texts, ...place }: Props) {
  return (
    <View style={styles.row}>
      <IconButton icon={MapPin} label="地图" text onPress={() => showPlace(place, texts.map)} />
      <IconButton icon={Navigation} label="导航" text onPress={() => routeToPlace(place, texts.route)} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
