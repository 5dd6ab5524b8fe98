/*
 * Lets the user search the stock in two views, filter it by warehouse and supplier, and open the
 * batches of a row. The screen waits with `view` at -1 until warehouses and sign-in are known,
 * then picks the user's own warehouses as the filter and shows the first view. Search text and
 * filters are shared by both views and by the sums above them, so all of these answer the same
 * question. A pull on a list also loads the sums again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { getUserStockPrices } from '@/core/company';
import { useRecord } from '@/core/forms';
import { GrowingListView, ListSearch } from '@/core/lists';
import { signInTried, useLogin } from '@/core/login';
import { useLeave, useWhileShown } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { FilterModal, useFilterTabs } from '@/core/pickers';
import { useRowActions } from '@/core/records';
import { colors, Figure, LoadingRows, Page, Refused, TabHeaderView, toast } from '@/core/ui';
import { ScanInTitle } from '@/documents';
import type { GoodsBatches } from '../../contract';
import { costPriceType, type GoodsStock, ownWarehouses, stockViews } from '../../rules/goodsStock';
import { BatchSheet } from './BatchSheet';
import { GoodsStockRow } from './GoodsStockRow';
import { loadWarehouses } from './loadWarehouses';
import { useStockSums } from './useStockSums';
import { useStockView } from './useStockView';

const named = { dataFormat: ['name', 'id'] } as const;

const loadSuppliers = () => apiRequest('/common/supplier/list', {});

export default function StockInquiryScreen() {
  const workerId = useLogin(({ login }) => login.workerId);
  // A client opened right on this screen is still signing in.
  const signedIn = useLogin(signInTried);
  // This decides both whether the sums are drawn and whether they are asked for at all.
  const seesCost = getUserStockPrices().some(({ priceTypeId }) => priceTypeId === costPriceType);
  const warehouses = useRecord(loadWarehouses);
  const filter = useFilterTabs([
    { title: '仓库', ...named, choices: warehouses.value },
    { title: '供货商', ...named, load: loadSuppliers },
  ]);
  const { 仓库: warehouseIds = [], 供货商: supplierIds = [] } = filter.values();
  // The filter hands out its ids as text, but the requests take numbers.
  const chosen = { warehouseIds: warehouseIds.map(Number), supplierIds: supplierIds.map(Number) };

  // No view until the warehouses are known: the first rows are those of the user's own.
  const [view, setView] = useState(-1);
  const { choose } = filter;
  const known = warehouses.value;
  // Both conditions are needed: `ownWarehouses` looks for the worker's id, which isn't settled
  // before sign-in. When the effect runs again the view is kept: -1 becomes 0, but 1 stays 1.
  useEffect(() => {
    if (!known || !signedIn) return;
    choose('仓库', ownWarehouses(known, workerId));
    setView((old) => Math.max(old, 0));
  }, [known, signedIn, workerId, choose]);

  // `retry` is declared further down, so it is wrapped in a function that reads it only on a pull;
  // naming it directly here would throw.
  const shared = { filters: chosen, hold: filter.visible, onPull: () => retry() };
  // Hooks must run on every render, so both views exist all the time and the flag tells which one
  // is shown.
  const realTime = useStockView('realTime', view === 0, shared);
  const available = useStockView('available', view === 1, shared);
  // While `view` is still -1 this is the real-time list, though neither view is marked as shown.
  const list = view === 1 ? available : realTime;
  const search = {
    text: realTime.text,
    // Both views get the text, so it is still there after a change of tabs and may be read from
    // either one.
    setText: (text: string) => {
      for (const one of [realTime, available]) one.setText(text);
    },
    // Only the view on show is searched at once on submit.
    submit: () => list.submit(),
  };
  const {
    sums,
    known: summed,
    retry,
  } = useStockSums({ type: view, condition: search.text, ...chosen }, seesCost);

  const [batches, setBatches] = useState<GoodsBatches>();
  const whileShown = useWhileShown();
  // An empty answer is dropped without a word. A good one without `item` becomes `{}`, since
  // undefined would leave the sheet hidden.
  const showBatches = async ({ goodsId }: GoodsStock) => {
    const answer = await whileShown(apiRequest('/inventory/info/batch/list', { id: goodsId }));
    if (answer?.code === 0) setBatches(answer.item ?? {});
    else if (answer) toast.fail(answer.msg ?? '');
  };
  const { selected, open } = useRowActions<GoodsStock>(
    ({ code }) => code,
    (goods) => [{ text: '批次明细', run: () => showBatches(goods) }],
  );
  useLeave({ to: '应用' });

  return (
    <Page
      scroll={false}
      banner={
        <View style={styles.banner}>
          <ListSearch
            list={search}
            placeholder="品名、品牌、条码"
            filter={{ count: filter.badge, onPress: filter.open }}
          />
          {seesCost ? (
            <View style={styles.sums}>
              <Figure caption="库存数量：" value={summed && toFixed(sums?.totalNum)} size={17} />
              <Figure caption="成本总额：" value={summed && toFixed(sums?.totalPrice)} size={20} />
            </View>
          ) : null}
          <TabHeaderView
            data={Object.values(stockViews).map(({ title }) => title)}
            value={view}
            onChange={setView}
          />
        </View>
      }
    >
      {view < 0 ? (
        warehouses.state === 'refused' ? (
          <Refused text={warehouses.msg} onRetry={warehouses.retry} />
        ) : (
          <LoadingRows />
        )
      ) : (
        <GrowingListView
          key={view}
          list={list}
          extraData={selected}
          keyOf={({ goodsId }) => String(goodsId)}
          row={(goods) => (
            <GoodsStockRow
              goods={goods}
              view={view === 1 ? 'available' : 'realTime'}
              selected={goods === selected}
              onPress={open}
            />
          )}
        />
      )}
      <BatchSheet batches={batches} onClose={() => setBatches(undefined)} />
      <FilterModal {...filter.modal} />
      <ScanInTitle onCode={(barcode = '') => search.setText(barcode)} />
    </Page>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: colors.group },
  sums: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingHorizontal: 16,
    paddingBottom: 4,
  },
});
