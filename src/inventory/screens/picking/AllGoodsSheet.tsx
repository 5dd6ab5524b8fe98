import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors, Facts, FooterView, LongList, SearchBar, Sheet, Status, space, Txt } from '@/core/ui';
import { findLines, orderedText, pickedText } from '@/documents';
import { type GoodsInHand, labelOf } from '../../rules/picking/pickingGoods';

interface Props {
  visible: boolean;
  list: readonly GoodsInHand[];
  onPick: (goods: GoodsInHand) => void;
  onClose: () => void;
}

/** All goods of the document; a tap takes one in hand. */
export function AllGoodsSheet({ visible, onClose, ...goods }: Props) {
  return (
    <Sheet visible={visible} title="查看全部" height={1} onClose={onClose} cross>
      <AllGoods {...goods} />
    </Sheet>
  );
}

function AllGoods({ list, onPick }: Pick<Props, 'list' | 'onPick'>) {
  const [text, setText] = useState('');
  return (
    <>
      <SearchBar value={text} onChange={setText} placeholder="品名/条码" />
      <LongList
        data={findLines(list, text)}
        keyExtractor={({ goodsId, index }) => `${goodsId}-${index}`}
        renderItem={({ item, index }) => <GoodsRow goods={item} place={index + 1} onPick={onPick} />}
        ListFooterComponent={<FooterView total={list.length} pageSize={list.length} />}
        keyboardShouldPersistTaps="handled"
      />
    </>
  );
}

interface RowProps extends Pick<Props, 'onPick'> {
  goods: GoodsInHand;
  place: number;
}

function GoodsRow({ goods, place, onPick }: RowProps) {
  return (
    <Pressable
      role="button"
      onPress={() => onPick(goods)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Txt bold lines={2}>
        {`${place}. ${labelOf(goods)}${goods.goodsName}`}
      </Txt>
      <Facts
        lines={[
          [['条码：', goods.barcode]],
          [['订单数量：', orderedText(goods)], Boolean(goods.done) && ['拣货数量：', pickedText(goods)]],
        ]}
      />
      {goods.done ? <Status kind="done" text="已拣货" /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: space.xs,
    padding: space.l,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.group,
  },
  pressed: { backgroundColor: colors.field },
});
