import MapPin from 'lucide-react-native/icons/map-pin';
import Navigation from 'lucide-react-native/icons/navigation';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MapLocationPicker } from '../pickers/map/MapLocationPicker';
import { IconButton, Sheet, toast } from '../ui';
import { LinkToGd } from './LinkToGd';
import { readPosition } from './positionText';

interface Place {
  /** Shown on the map, and the destination's name when there is no address. */
  name: string;
  address?: string | null;
  /** A position text. */
  location: string | null | undefined;
  /** What is said when the place has no position. */
  texts: { map: string; route: string };
}

interface PlaceActions {
  showMap: () => void;
  route: () => void;
  /** The map's pop-up; render it once. */
  popup: React.ReactElement;
}

/** Shows a place on the map and hands it to a map app, from a row's own controls or its action sheet. */
export function usePlaceActions({ name, address, location, texts }: Place): PlaceActions {
  const [open, setOpen] = useState(false);
  const point = readPosition(location);
  const close = () => setOpen(false);
  return {
    showMap: () => (point ? setOpen(true) : toast.fail(texts.map, 1000)),
    route: () => (location ? void LinkToGd(location, address || name) : toast.fail(texts.route, 1000)),
    popup: (
      <Sheet visible={open} height={1} onClose={close}>
        <MapLocationPicker type={0} markers={point && [{ ...point, title: name }]} onClose={close} />
      </Sheet>
    ),
  };
}

/** The two controls beside a place's address. */
export function PositionActions(place: Place) {
  const { showMap, route, popup } = usePlaceActions(place);
  return (
    <View style={styles.row}>
      <IconButton icon={MapPin} label="地图" text onPress={showMap} />
      <IconButton icon={Navigation} label="导航" text onPress={route} />
      {popup}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
