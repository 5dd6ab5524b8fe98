import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnDevice } from '@/core/api';
import { getGoodsKey } from '@/core/keys';
import { GrowingListView } from '@/core/lists';
import { BottomBar, Button, colors, Figure, SearchBar, useFontScale } from '@/core/ui';
import type { GoodsFilter, GoodsRow } from '../goodsLists/goodsListRequest';
import { type GoodsListType, goodsLists, isShown } from '../goodsLists/goodsLists';
import { typedPrices } from '../parts/typedPrices';
import { type GoodsLine, goodsRowKey } from '../rules/lines/goodsLine';
import type { ColumnKind } from '../rules/selection/categoryColumn';
import {
  type GoodsSelection,
  isChanged,
  type SelectionStep,
  sumBasic,
} from '../rules/selection/goodsSelection';
import { CategoryColumn } from './CategoryColumn';
import { PickerRow } from './PickerRow';
import type { PickerKind } from './pickerKinds';
import { QuantitySheet } from './QuantitySheet';
import { useCategoryColumn } from './useCategoryColumn';
import { useGoodsList } from './useGoodsList';
import { useKeptChoice } from './useKeptChoice';
import { useSelection } from './useSelection';

interface Props {
  kind: PickerKind;
  type: GoodsListType;
  filter: GoodsFilter;
  lines: readonly GoodsLine[];
  addKey?: string;
  /** Nothing hides the categories. */
  column?: ColumnKind;
  showStock?: boolean;
  /** Path of the goods' picture. */
  picture?: (goods: GoodsRow) => string;
  /** The promotions that a tap on a goods' label can show. */
  promotionIds?: ReadonlySet<number>;
  onPromotion?: (promotionId: number) => void;
  onDone: (lines: GoodsLine[]) => void;
}

/** Chosen quantity per goods; 0 until the user has looked at it. */
function confirmedTotals({ totals, lines }: GoodsSelection): Record<string, number> {
  const open = lines.filter(({ firstAdd }) => firstAdd).map((line) => [getGoodsKey(line), 0]);
  return { ...totals, ...Object.fromEntries(open) };
}

/** An amount of eight digits and three more behind its point; the button beside it gives way. */
const totalsWidth = 150;

/**
 * Chooses goods from a list and leads the user from one unfinished goods to the next until each has its quantity.
 */
export function WalkingGoodsPicker(props: Props) {
  const { type, filter, lines, addKey, column: columnKind, showStock = true, onPromotion } = props;
  const { scale } = useFontScale();
  const kind = { ...props.kind, ...(useOnDevice() && props.kind.onDevice) };
  const column = useCategoryColumn(columnKind ?? 'plain', columnKind !== undefined);
  const list = useGoodsList(kind, { type, listed: column.state.listed, filter }, column.load);
  const { selection, step } = useSelection(kind.rules, lines, addKey);
  useKeptChoice(() => isChanged(selection));
  const totals = useMemo(() => confirmedTotals(selection), [selection]);
  const { batchStock, money } = goodsLists[type];
  const priced = isShown(money) && kind.rules.price;
  const handlers = useMemo(
    () => ({
      onTap: (goods: GoodsLine) => void step({ type: 'tap', goods }),
      onHold: (goods: GoodsLine) => void step({ type: 'hold', goods }),
    }),
    [step],
  );
  const onNote = useCallback(
    ({ promotionId }: GoodsLine) => promotionId && onPromotion?.(promotionId),
    [onPromotion],
  );

  const edit = (next: SelectionStep) => {
    const { editing } = step(next);
    if (next.type === 'confirm' && !editing && list.text) list.submit('');
  };
  const finish = () => {
    const { done } = step({ type: 'finish' });
    if (done) props.onDone(done);
  };

  return (
    <View style={styles.picker}>
      <View style={styles.search}>
        <SearchBar
          value={list.text}
          placeholder={kind.placeholder}
          onChange={(text) => {
            column.search();
            list.setText(text);
          }}
          onSearch={() => {
            column.search();
            list.restart();
          }}
        />
      </View>
      <View style={styles.middle}>
        {column.exists ? <CategoryColumn column={column} kind={columnKind} /> : null}
        <View style={styles.list}>
          <GrowingListView
            list={list}
            joined
            extraData={totals}
            keyOf={goodsRowKey}
            row={(goods) => (
              <PickerRow
                goods={goods}
                note={kind.rowNote(goods)}
                norms={goods[kind.rowNorms]}
                mark={column.state.listed === 'new' ? '[新品]' : undefined}
                picture={props.picture?.(goods)}
                chosen={totals[getGoodsKey(goods)]}
                onNote={props.promotionIds?.has(goods.promotionId ?? 0) ? onNote : undefined}
                {...handlers}
              />
            )}
          />
        </View>
      </View>
      <BottomBar>
        <View style={[styles.total, { minWidth: totalsWidth * scale }]}>
          <Figure caption="总计：" value={sumBasic(selection.lines)} captionSize={12} />
          {priced ? (
            <Figure
              caption="总额："
              value={typedPrices[priced].total(selection.lines)}
              size={20}
              captionSize={12}
            />
          ) : null}
        </View>
        <Button title="确定" flex={1} onPress={finish} />
      </BottomBar>
      {selection.editing ? (
        <QuantitySheet
          kind={kind}
          editing={selection.editing}
          lines={lines}
          batchStock={isShown(batchStock)}
          showStock={showStock}
          step={edit}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { flex: 1, backgroundColor: colors.group },
  search: { borderBottomWidth: 1, borderBottomColor: colors.line },
  middle: { flex: 1, flexDirection: 'row' },
  list: { flex: 1, minWidth: 0 },
  total: { flexBasis: '51%', marginHorizontal: 8 },
});
