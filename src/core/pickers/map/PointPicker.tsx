import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLock } from '../../forms/useLock';
import type { GeoPoint } from '../../ports/map/gcj02';
import { MapView } from '../../ports/map/MapView';
import type { MapCamera } from '../../ports/map/mapTypes';
import { addressOf, type Place } from '../../ports/map/places';
import { askPermission } from '../../ports/permissions';
import { getCurrentPosition } from '../../position/currentPosition';
import { loadRegions } from '../../regions';
import { alertBox, Button, colors, IconButton, LoadingView, SearchBar, Txt, toast } from '../../ui';
import { useLatest } from '../../useLatest';
import { PlaceList, samePlace } from './PlaceList';
import { type PickedPlace, pickedPlace } from './pickedPlace';
import { usePlaceSearch } from './usePlaceSearch';

interface Props {
  target?: Partial<GeoPoint> | null;
  city: readonly string[];
  onOk: (place: PickedPlace) => void;
  onClose: () => void;
}

interface Center extends GeoPoint {
  title: string;
}

const pickZoom = 18;
const smallPanel = 150;
const centerTitle = '中心点';

/** Where picking starts: the given point, else the device's position. */
function useStart(target: Props['target'], start: (center: Center, city?: string[]) => void) {
  const { latitude, longitude } = target ?? {};
  const latest = useLatest(start);
  useEffect(() => {
    if (latitude && longitude) {
      latest.current({ latitude, longitude, title: centerTitle });
      return;
    }
    let left = false;
    void getCurrentPosition().then((position) => {
      if (!left && position) latest.current({ ...position.location, title: centerTitle }, position.name);
    });
    return () => {
      left = true;
    };
  }, [latitude, longitude]);
}

/** Chooses a point by moving the map, dragging the pin or taking a place from the list. */
export function PointPicker({ target, city: givenCity, onOk, onClose }: Props) {
  const window = useWindowDimensions();
  const [allowed, setAllowed] = useState<boolean>();
  const [center, setCenter] = useState<Center>();
  const [camera, setCamera] = useState<MapCamera>();
  const [ownCity, setOwnCity] = useState<string[]>();
  const [chosen, setChosen] = useState<Place>();
  const [large, setLarge] = useState(false);
  const search = usePlaceSearch(ownCity ?? givenCity);
  const { run, busy } = useLock();

  useEffect(() => {
    void askPermission('location')
      .catch(() => false)
      .then(setAllowed);
  }, []);

  const lookAt = (next: Center) => {
    setCenter(next);
    setCamera({ latitude: next.latitude, longitude: next.longitude, zoom: pickZoom });
  };
  useStart(target, (start, names) => {
    // A place that the user took meanwhile stands.
    if (chosen) return;
    lookAt(start);
    if (names) setOwnCity(names);
  });

  const { around } = search;
  const free = useLatest(!chosen);
  useEffect(() => {
    if (center && free.current) around(center);
  }, [center, around]);

  const moveTo = useCallback((point: GeoPoint) => setCenter({ ...point, title: centerTitle }), []);
  const choose = (place: Place) => {
    if (samePlace(place, chosen)) {
      setChosen(undefined);
      return;
    }
    setChosen(place);
    lookAt({ ...place.location, title: place.title });
  };
  const submit = () => {
    if (center) around(center);
    else if (!search.inCity()) alertBox({ title: '警告', text: '请输入检索关键字!' });
  };
  const confirm = () =>
    run(async () => {
      if (!center) {
        toast.fail('请定位地址!');
        return;
      }
      const [address, regions] = await Promise.all([addressOf(center), loadRegions().catch(() => null)]);
      if (address && regions) onOk(pickedPlace(center, address, regions));
      else toast.fail('地址获取失败，请重试！');
    });

  return (
    <View style={styles.screen}>
      <View style={styles.bar}>
        <Button small kind="quiet" title="返回" onPress={onClose} />
        <View style={styles.point}>
          <Txt size={12} color="ink2">{`纬度:${center?.latitude.toFixed(6) ?? ''}`}</Txt>
          <Txt size={12} color="ink2">{`经度:${center?.longitude.toFixed(6) ?? ''}`}</Txt>
        </View>
        <Button small title="确定" busy={busy} onPress={confirm} />
      </View>
      <View style={styles.map}>
        {allowed && camera && (
          <MapView
            camera={camera}
            pin={center}
            onPinDrop={chosen ? undefined : moveTo}
            onRest={chosen ? undefined : moveTo}
            controls
          />
        )}
        <LoadingView loading={allowed !== false && !center} title="地图加载中" />
      </View>
      <View style={{ height: large ? window.height / 2 : smallPanel }}>
        <SearchBar
          value={search.keyword}
          onChange={search.type}
          onSearch={submit}
          onFocus={() => setLarge(true)}
          placeholder="搜索"
          button="搜索周边"
          left={
            <IconButton
              icon={large ? ChevronDown : ChevronUp}
              label={large ? '收起列表' : '展开列表'}
              onPress={() => setLarge(!large)}
            />
          }
        />
        <PlaceList
          places={search.places}
          chosen={chosen}
          onChoose={choose}
          answered={search.phase === 'answered'}
          keyword={search.keyword}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.group },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 8, gap: 8 },
  point: { alignItems: 'center' },
  map: { flex: 1, overflow: 'hidden' },
});
