import Check from 'lucide-react-native/icons/check';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useOnDevice } from '@/core/api';
import { numberOf } from '@/core/numbers';
import { colors, Figure, Txt } from '@/core/ui';
import type { GoodsRow } from '../goodsLists/goodsListRequest';
import { GoodsName } from '../parts/GoodsName';
import { GoodsPicture } from '../parts/GoodsPicture';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { useRoomForPictures } from './SideColumn';

interface Props {
  goods: GoodsRow;
  note: string;
  norms?: string | null;
  /** Before the note: the goods is new. */
  mark?: string;
  /** Path of the picture, empty for goods without one; nothing leaves no room for it. */
  picture?: string;
  /** Nothing unless chosen; 0 until its quantity is confirmed. */
  chosen?: number;
  onTap: (goods: GoodsLine) => void;
  onHold: (goods: GoodsLine) => void;
  /** Only for goods whose promotion can be shown. */
  onNote?: (goods: GoodsLine) => void;
}

export const PickerRow = memo(function PickerRow(props: Props) {
  const { goods, note, norms, mark, picture, chosen, onTap, onHold, onNote } = props;
  const { unit, barcode, baseNumber } = goods;
  const room = useRoomForPictures();
  // The device keeps no stock: its 0 warns of nothing.
  const empty = !useOnDevice() && !(numberOf(baseNumber) > 0);
  return (
    <View style={styles.row}>
      {picture !== undefined && room && <GoodsPicture url={picture} />}
      <Pressable
        role="checkbox"
        aria-checked={chosen !== undefined}
        aria-label={[goods.goodsName, norms, mark, note].filter(Boolean).join(' ')}
        onPress={() => onTap(goods)}
        onLongPress={() => onHold(goods)}
        style={({ pressed }) => [styles.press, pressed && styles.pressed]}
      >
        <View style={styles.words}>
          <GoodsName
            name={goods.goodsName}
            label={note}
            mark={mark}
            norms={norms}
            lines={3}
            onLabel={onNote && (() => onNote(goods))}
          />
          {barcode ? (
            <Txt size={12} color="ink2">
              条码：{barcode}
            </Txt>
          ) : null}
          <View style={styles.amounts}>
            <Figure
              caption="库存："
              value={`${baseNumber || 0}${unit ?? ''}`}
              size={14}
              captionSize={12}
              color={empty ? 'warn' : 'ink'}
            />
            {chosen ? (
              <Txt size={12} color="accent">
                已选数量：
                <Txt size={14} bold color="accent">
                  {chosen}
                  {unit}
                </Txt>
              </Txt>
            ) : null}
          </View>
        </View>
        <View style={styles.side}>
          {chosen === undefined ? null : (
            <View style={[styles.check, chosen > 0 && styles.full]}>
              <Check size={15} strokeWidth={3} color={chosen > 0 ? colors.white : colors.accent} />
            </View>
          )}
        </View>
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    paddingLeft: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
    backgroundColor: colors.group,
  },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 72, paddingVertical: 9 },
  pressed: { backgroundColor: colors.field },
  words: { flex: 1, minWidth: 0 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, marginTop: 1, marginRight: -36 },
  side: { width: 40, alignItems: 'center' },
  check: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 11,
    borderColor: colors.accent,
  },
  full: { backgroundColor: colors.accent },
});
