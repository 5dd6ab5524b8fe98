import ChevronDown from 'lucide-react-native/icons/chevron-down';
import CircleMinus from 'lucide-react-native/icons/circle-minus';
import Plus from 'lucide-react-native/icons/plus';
import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Choices } from '@/core/choices';
import { CascadePicker } from '@/core/pickers';
import { Button, CellField, Figure, IconButton, Sheet, Txt } from '@/core/ui';
import type { PriceType } from '../../rules/goodsTypes';
import { addExtraUnit, dropUnnamedUnits, renameExtraUnit, setUnitValue } from '../../rules/unitsAndPrices';
import { goodsChoices } from './goodsChoices';
import { removeUnit } from './removeUnit';
import type { GoodsForm } from './useGoodsForm';

interface Props {
  form: GoodsForm;
  goodsId: number;
  priceTypes: readonly PriceType[];
  unitNames: Choices<object>;
  visible: boolean;
  onClose: () => void;
}

/** The units that hold several of the basic one. */
export function UnitSheet({ form, goodsId, priceTypes, unitNames, visible, onClose }: Props) {
  const [choosing, setChoosing] = useState<number>();
  const { unit = '', companyGoodsUnitsList: units = [] } = form.goods;
  const rename = (index: number, name: string, clash: string) =>
    form.changeUnits((goods) => renameExtraUnit(goods, index, name, { goodsId, priceTypes, clash }));
  const done = () => {
    form.change(dropUnnamedUnits(form.goods));
    onClose();
  };
  return (
    <Sheet
      visible={visible}
      title="添加多单位"
      height={0.7}
      right={<IconButton icon={X} label="关闭" onPress={done} />}
      onClose={onClose}
    >
      <View style={styles.base}>
        <Figure caption="基本单位：" value={unit} captionSize={15} style={styles.fill} />
        <Button
          small
          kind="outline"
          icon={Plus}
          title="添加"
          onPress={() => form.change(addExtraUnit(form.goods))}
        />
      </View>
      <ScrollView contentContainerStyle={styles.rows} keyboardShouldPersistTaps="handled">
        {units.slice(1).map(({ unitName, value }, row) => {
          const index = row + 1;
          return (
            <View key={index} style={styles.row}>
              <Txt>1</Txt>
              <View style={styles.name}>
                <CellField
                  narrow
                  bare
                  label={`多单位${index}`}
                  value={unitName}
                  onChangeText={(name) => rename(index, name, '单位已存在，请重新添加！')}
                  right={{
                    icon: ChevronDown,
                    label: `选择多单位${index}`,
                    onPress: () => setChoosing(index),
                  }}
                />
              </View>
              <Txt>=</Txt>
              <View style={styles.fill}>
                <CellField
                  narrow
                  bare
                  label={`多单位${index}换算值`}
                  keyboard="decimal"
                  value={String(value)}
                  unit={unit}
                  onChangeText={(text) => form.changeUnits((goods) => setUnitValue(goods, index, text))}
                />
              </View>
              <IconButton
                icon={CircleMinus}
                label={`删除多单位${index}`}
                color="out"
                onPress={() => removeUnit(form, index)}
              />
            </View>
          );
        })}
      </ScrollView>
      <CascadePicker<{ name?: string }>
        visible={choosing !== undefined}
        title="多单位"
        data={unitNames}
        format={goodsChoices.unit.format}
        chooseData={units[choosing ?? 0]?.unitName}
        clear
        close={(path) => {
          const taken = path && !rename(choosing ?? 0, path[0]?.name ?? '', '单位已存在，请重新选择！');
          if (!taken) setChoosing(undefined);
        }}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  base: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingTop: 8 },
  fill: { flex: 1 },
  rows: { paddingVertical: 8, paddingLeft: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1.2 },
});
