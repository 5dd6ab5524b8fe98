import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RegionPicker } from '@/core/pickers';
import { regionPath } from '@/core/regions';
import { Cell, IconButton } from '@/core/ui';
import type { SalesArea } from '../../rules/partner';
import type { PartnerForm } from './formRows';

const label = '销售区域';
const oneEmpty: readonly SalesArea[] = [{ id: '' }];

/** The regions that a customer sells in; they are fixed once he is stored. */
export function SalesAreaRows({ form }: { form: PartnerForm }) {
  const [open, setOpen] = useState<number>();
  const { values, change } = form.fields;
  const { customerAreaList: areas = form.isNew ? oneEmpty : [] } = values;
  if (!form.isNew) return areas.map(({ id, name }) => <Cell key={id} label={label} value={name} />);

  const keep = (customerAreaList: SalesArea[]) => change({ customerAreaList });
  return (
    <>
      {areas.map(({ id, name }, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.area}>
            <Cell label={label} value={name} placeholder="请选择" onPress={() => setOpen(index)} />
          </View>
          {index === 0 ? (
            <IconButton
              icon={CirclePlus}
              label="添加销售区域"
              color="accent"
              onPress={() => keep([...areas, { id: '' }])}
            />
          ) : (
            <IconButton
              icon={CircleMinus}
              label={`删除销售区域${index + 1}`}
              color="ink2"
              onPress={() => keep(areas.filter((_, place) => place !== index))}
            />
          )}
          <RegionPicker
            visible={open === index}
            title={`请选择${label}`}
            chooseEnd={false}
            chooseData={id ? regionPath(id).map((value) => ({ value })) : undefined}
            close={(region) => {
              const last = region?.at(-1);
              if (region && last) {
                const area = { id: last.value, name: region.map((level) => level.label).join('') };
                keep(areas.map((old, place) => (place === index ? area : old)));
              }
              setOpen(undefined);
            }}
          />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  area: { flex: 1 },
});
