import CircleMinus from 'lucide-react-native/icons/circle-minus';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useInputs } from '@/core/forms';
import { CellField, colors, Txt, useFontScale } from '@/core/ui';
import type { PriceType } from '../../rules/goodsTypes';
import { margin, priceOf, setUnitPrice } from '../../rules/unitsAndPrices';
import { removeUnit } from './removeUnit';
import type { GoodsForm } from './useGoodsForm';

interface Props {
  form: GoodsForm;
  goodsId: number;
  priceTypes: readonly PriceType[];
}

const besideTable = 40;
const typeWidth = 70;
const gap = 8;
/** Room for six digits; more units than fit are scrolled to. */
const narrowestCell = 75;

/** A price for each price type and unit; the extra units follow the basic one until they are typed. */
export function PriceTable({ form, goodsId, priceTypes }: Props) {
  const { goods } = form;
  const { unit = '', companyGoodsUnitsList: units = [], arrivePrice } = goods;
  const { width } = useWindowDimensions();
  const { scale } = useFontScale();
  const inputOf = useInputs();
  if (units.length === 0) return null;
  const free = width - besideTable - typeWidth * scale - units.length * gap;
  const kind = { width: typeWidth * scale };
  const cell = { width: Math.max(narrowestCell * scale, free / units.length) };
  return (
    <ScrollView horizontal contentContainerStyle={styles.table} keyboardShouldPersistTaps="handled">
      <View>
        <View style={[styles.row, styles.head]}>
          <Txt size={12} color="ink2" style={kind}>
            价格(毛利率)
          </Txt>
          {units.map(({ unitName = '', value }, index) =>
            index === 0 ? (
              <Txt key={index} size={14} bold style={cell}>
                {unitName}
              </Txt>
            ) : (
              <Pressable
                key={index}
                role="button"
                aria-label={`删除多单位 ${unitName}`}
                onPress={() => removeUnit(form, index)}
                style={[cell, styles.extra]}
              >
                <CircleMinus size={16} color={colors.out} />
                <Txt size={14} style={styles.fill}>{`${unitName} (${value}\u00a0${unit})`}</Txt>
              </Pressable>
            ),
          )}
        </View>
        {priceTypes.map((type, row) => (
          <View key={type.id} style={styles.row}>
            <View style={kind}>
              <Txt size={14}>{type.name}</Txt>
              <Txt
                size={12}
                color="ink2"
              >{`(${margin(priceOf(goods, type.id, unit)?.price, arrivePrice)}%)`}</Txt>
            </View>
            {units.map(({ unitName = '' }, index) => (
              <View key={index} style={cell}>
                <CellField
                  narrow
                  bare
                  label={`${type.name} ${unitName}`}
                  keyboard="decimal"
                  inputRef={inputOf(`${row}-${index}`)}
                  next={row + 1 < priceTypes.length ? inputOf(`${row + 1}-${index}`) : undefined}
                  value={String(priceOf(goods, type.id, unitName)?.price ?? '')}
                  onChangeText={(text) =>
                    form.changeUnits((now) => setUnitPrice(now, { goodsId, type, unit: unitName }, text))
                  }
                />
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  table: { paddingHorizontal: 12, paddingBottom: 8 },
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap },
  head: { minHeight: 44 },
  extra: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
});
