import MapPin from 'lucide-react-native/icons/map-pin';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Cell, CellField, Sheet, space, Txt } from '../../ui';
import { RegionPicker } from '../cascade/RegionPicker';
import { MapLocationPicker } from '../map/MapLocationPicker';
import type { Address } from './useAddress';

interface Props {
  address: Address;
  required?: boolean;
  /** The region row has a mark of its own; as `required` unless given. */
  regionRequired?: boolean;
  /** Shows the point's latitude and longitude. */
  coordinates?: boolean;
}

/** The rows of a form for region, address and map point. */
export function AddressRows({ address, required, regionRequired = required, coordinates = true }: Props) {
  const [open, setOpen] = useState<'region' | 'map'>();
  const { names, ids, text, point } = address;
  const hide = () => setOpen(undefined);
  return (
    <>
      <Cell
        label="省市区"
        required={regionRequired}
        value={names.filter(Boolean).join(',')}
        placeholder="请选择"
        onPress={() => setOpen('region')}
      />
      <CellField
        label="地址"
        required={required}
        value={text}
        onChangeText={address.setText}
        placeholder="请选择地址"
        right={{ icon: MapPin, label: '在地图上选择', onPress: () => setOpen('map') }}
      />
      {coordinates && (
        <View style={styles.point}>
          <Txt size={12} color="ink2">{`当前纬度  ${point?.latitude ?? ''}`}</Txt>
          <Txt size={12} color="ink2">{`当前经度  ${point?.longitude ?? ''}`}</Txt>
        </View>
      )}
      <RegionPicker
        visible={open === 'region'}
        chooseData={names.map((label, level) => ({ label, value: ids[level] }))}
        close={(region) => {
          if (region) address.setRegion(region);
          hide();
        }}
      />
      <Sheet visible={open === 'map'} height={1} onClose={hide}>
        <MapLocationPicker
          target={point}
          city={names.length > 1 ? names : ''}
          onOk={(place) => {
            address.setPlace(place);
            hide();
          }}
          onClose={hide}
        />
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  point: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
});
