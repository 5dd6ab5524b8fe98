import X from 'lucide-react-native/icons/x';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageResult } from '@/core/api';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { numberOf } from '@/core/numbers';
import { alertBox, colors, confirm, FieldScroll, Figure, IconButton, Sheet, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { goodsRowKey } from '../../rules/lines/goodsLine';
import {
  addToBasket,
  type BasketGoods,
  basketAmount,
  basketCount,
  type InBasket,
  isSameGoods,
} from '../../rules/selection/basket';
import { useKeptChoice } from '../useKeptChoice';
import { BasketBar } from './BasketBar';
import { BasketLine } from './BasketLine';
import { BasketRow } from './BasketRow';
import type { BasketKind, CloseBasket } from './basketKind';

interface Props<Row extends BasketGoods> {
  kind: BasketKind<Row>;
  close?: CloseBasket<Row>;
}

/** Puts goods from a list into a basket, with a quantity each; the whole content of its caller's pop-up. */
export function BasketGoodsPicker<Row extends BasketGoods>({ kind, close }: Props<Row>) {
  const [basket, setBasket] = useState<readonly InBasket<Row>[]>([]);
  const [drawer, setDrawer] = useState(false);
  useKeptChoice(() => basket.length > 0);
  const list = useGrowingList<Row, undefined, PageResult<Row> | Row[]>({
    load: kind.load,
    read: ({ item }) => kind.read(item),
    start: kind.pageStep,
    pull: 'toggle',
    search: { on: 'submit', size: kind.searchGrows ? { add: kind.pageStep } : 'keep' },
    refused: { rows: kind.refusedRows, show: 'none' },
  });

  const latest = useLatest(basket);
  const add = useCallback((row: Row) => {
    const more = addToBasket(latest.current, row);
    if (more) setBasket(more);
    else toast.info('该产品已添加,不能重复添加', 1000);
  }, []);

  const change = (lines: readonly InBasket<Row>[]) => {
    setBasket(lines);
    if (lines.length === 0) setDrawer(false);
  };
  const openDrawer = () => {
    if (basket.length > 0) setDrawer(true);
    else toast.info('没有选择商品，不能查看', 1000);
  };
  const finish = async () => {
    if (basket.length === 0) {
      if (await confirm({ text: '您还未选择商品确定退出选择吗？' })) close?.();
      return;
    }
    close?.(
      basket.map((line) => {
        const { url, imgUrl, ...rest } = line;
        const kept = kind.dropsPictures ? (rest as InBasket<Row>) : line;
        return { ...kept, basicNumber: numberOf(line.basicNumber) };
      }),
    );
  };
  const done = () => {
    if (kind.single && basket.length > 1) {
      alertBox({ text: '请选择一个商品', buttons: [{ text: '取消' }] });
    } else void finish();
  };

  const totals = (
    <>
      <Figure caption="总计：" value={basketCount(basket)} captionSize={12} />
      {kind.priced ? (
        <Figure caption="总额：" value={basketAmount(basket)} size={20} captionSize={12} />
      ) : null}
    </>
  );
  return (
    <View style={styles.picker}>
      <ListSearch list={list} placeholder="品名、条码、生产企业名字" />
      <GrowingListView
        list={list}
        joined
        keyOf={(row) => `${goodsRowKey(row)}-${row.id}`}
        extraData={basket}
        row={(row) => (
          <BasketRow
            kind={kind}
            row={row}
            chosen={basket.some((line) => isSameGoods(line, row))}
            onAdd={add}
          />
        )}
      />
      <BasketBar goods={basket.length} onBasket={openDrawer} onDone={done}>
        {totals}
      </BasketBar>
      <Sheet
        visible={drawer}
        title="已选商品"
        height={0.85}
        right={<IconButton icon={X} label="关闭" onPress={() => setDrawer(false)} />}
        onClose={() => setDrawer(false)}
        footer={
          <BasketBar
            goods={basket.length}
            onBasket={() => setDrawer(false)}
            onDone={() => {
              setDrawer(false);
              void finish();
            }}
          >
            {totals}
          </BasketBar>
        }
      >
        <FieldScroll style={styles.ground} contentStyle={styles.lines}>
          {basket.map((line, index) => (
            <BasketLine
              key={index}
              kind={kind}
              line={line}
              onChange={(next) => change(basket.map((old) => (old === line ? next : old)))}
              onRemove={() => change(basket.filter((old) => old !== line))}
            />
          ))}
        </FieldScroll>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { flex: 1, backgroundColor: colors.group },
  ground: { flex: 1, backgroundColor: colors.ground },
  lines: { gap: 8, padding: 8 },
});
