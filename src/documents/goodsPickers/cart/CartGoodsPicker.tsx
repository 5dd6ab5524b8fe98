import X from 'lucide-react-native/icons/x';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageResult } from '@/core/api';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { numberOf } from '@/core/numbers';
import { alertBox, colors, confirm, FieldScroll, IconButton, Sheet, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { readGoodsList } from '../../goodsLists/goodsListRequest';
import { addToCart, type CartGoods, type InCart, isSameGoods } from '../../rules/selection/cart';
import { useKeptChoice } from '../useKeptChoice';
import { CartBar } from './CartBar';
import { CartLine } from './CartLine';
import { CartRow } from './CartRow';
import type { CartKind, CloseCart } from './cartKind';

interface Props<Row extends CartGoods> {
  kind: CartKind<Row>;
  close?: CloseCart<Row>;
}

/** Puts goods from a list into a cart, with a quantity each; the whole content of its caller's pop-up. */
export function CartGoodsPicker<Row extends CartGoods>({ kind, close }: Props<Row>) {
  const [cart, setCart] = useState<readonly InCart<Row>[]>([]);
  const [drawer, setDrawer] = useState(false);
  useKeptChoice(() => cart.length > 0);
  const list = useGrowingList<Row, undefined, PageResult<Row> | Row[]>({
    load: kind.load,
    read: ({ item }) => readGoodsList(item),
    start: kind.pageStep,
    pull: 'toggle',
    search: { on: 'submit', size: kind.searchGrows ? { add: kind.pageStep } : 'keep' },
    refused: { rows: kind.refusedRows, show: 'none' },
  });

  const latest = useLatest(cart);
  const add = useCallback((row: Row) => {
    const more = addToCart(latest.current, row);
    if (more) setCart(more);
    else toast.info('该产品已添加,不能重复添加', 1000);
  }, []);

  const change = (lines: readonly InCart<Row>[]) => {
    setCart(lines);
    if (lines.length === 0) setDrawer(false);
  };
  const openDrawer = () => {
    if (cart.length > 0) setDrawer(true);
    else toast.info('没有选择商品，不能查看', 1000);
  };
  const finish = async () => {
    if (cart.length === 0) {
      if (await confirm({ text: '您还未选择商品确定退出选择吗？' })) close?.();
      return;
    }
    close?.(
      cart.map((line) => {
        const { url, imgUrl, ...rest } = line;
        const kept = kind.dropsPictures ? (rest as InCart<Row>) : line;
        return { ...kept, basicNumber: numberOf(line.basicNumber) };
      }),
    );
  };
  const done = () => {
    if (kind.single && cart.length > 1) {
      alertBox({ text: '请选择一个商品', buttons: [{ text: '取消' }] });
    } else void finish();
  };

  return (
    <View style={styles.picker}>
      <ListSearch list={list} placeholder="品名、条码、生产企业名字" />
      <GrowingListView
        list={list}
        joined
        keyOf={(row, index) => `${row.goodsId ?? ''}-${row.id ?? ''}-${index}`}
        extraData={cart}
        row={(row) => (
          <CartRow kind={kind} row={row} chosen={cart.some((line) => isSameGoods(line, row))} onAdd={add} />
        )}
      />
      <CartBar cart={cart} priced={kind.priced} onCart={openDrawer} onDone={done} />
      <Sheet
        visible={drawer}
        title="已选商品"
        height={0.85}
        right={<IconButton icon={X} label="关闭" onPress={() => setDrawer(false)} />}
        onClose={() => setDrawer(false)}
        footer={
          <CartBar
            cart={cart}
            priced={kind.priced}
            onCart={() => setDrawer(false)}
            onDone={() => {
              setDrawer(false);
              void finish();
            }}
          />
        }
      >
        <FieldScroll style={styles.ground} contentStyle={styles.lines}>
          {cart.map((line, index) => (
            <CartLine
              key={index}
              kind={kind}
              line={line}
              onChange={(next) => change(cart.map((old) => (old === line ? next : old)))}
              onRemove={() => change(cart.filter((old) => old !== line))}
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
