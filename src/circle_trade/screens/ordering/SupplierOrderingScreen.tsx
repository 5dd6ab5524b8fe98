import type { FlashListRef } from '@shopify/flash-list';
import ScanBarcode from 'lucide-react-native/icons/scan-barcode';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListSearch } from '@/core/lists';
import { goBack, openRoute, useHeader, useRouteParams, useShown } from '@/core/nav';
import { FilterModal } from '@/core/pickers';
import { alertBox, confirm, IconButton, Page, scrollableAlert, toast } from '@/core/ui';
import { type CartLine, type CircleGoods, PromotionSheet, SideColumn, SideEntry } from '@/documents';
import { uncountedLine } from '../../rules/ordering/cart';
import { CartBar } from './CartBar';
import { CartPanel } from './CartPanel';
import { CartScanner } from './CartScanner';
import { CatalogueList } from './CatalogueList';
import { cartKeeper } from './cartKeeper';
import { useCartOrder } from './useCartOrder';
import { useCartTaps } from './useCartTaps';
import { useCatalogue } from './useCatalogue';

/** Where a buyer orders from one supplier. */
export default function SupplierOrderingScreen() {
  const { supplierId = 0, supplierName } = useRouteParams<'报货'>();
  const [cart] = useState(() => cartKeeper(supplierId));
  const { tabs, tab, show, list, promotions, filter } = useCatalogue(supplierId);
  const [open, setOpen] = useState<'panel' | 'scanner'>();
  const cartLines = useRef<FlashListRef<CartLine>>(null);
  const [promotionId, showPromotion] = useState<number | null>();
  const { taps, popup } = useCartTaps({ cart, supplierId });
  const shown = useShown();
  const closePanel = useCallback(() => setOpen(undefined), []);
  const { order, busy } = useCartOrder({ cart, supplierId, supplierName, onOrdered: closePanel });

  useEffect(() => void cart.read(), [cart]);
  const scan = useMemo(
    () => <IconButton icon={ScanBarcode} label="扫码" text onPress={() => setOpen('scanner')} />,
    [],
  );
  useHeader({ right: scan });

  const handlers = useMemo(
    () => ({
      ...taps,
      onPromotion: (goods: CircleGoods) => showPromotion(goods.promotionId),
      onCopy: ({ goodsId, goodsName }: CircleGoods) =>
        scrollableAlert('产品复制', `产品：${goodsName}`, [
          { text: '取消' },
          { text: '去复制', onPress: () => openRoute('新增商品', { supplierId, spId: goodsId }) },
        ]),
    }),
    [taps, supplierId],
  );

  /** `document` is what the user is told to come next. */
  const finish = async (document: '报货单' | '销售单') => {
    const confirmed = cart.get().shown;
    const uncounted = uncountedLine(confirmed);
    if (confirmed.size === 0) {
      if (await confirm({ title: '提示', text: '您还未选择商品确定退出报货吗？' })) goBack();
    } else if (uncounted >= 0) {
      setOpen('panel');
      cartLines.current?.scrollToIndex({ index: uncounted, animated: true });
      alertBox({ title: '警告', text: '请输入数量!' });
    } else if (
      await confirm({
        title: '提示',
        text: `您已经选择完毕了，点击确定将生成${document}并跳转到${document}？`,
      })
    ) {
      await order(confirmed);
    }
  };
  const openPanel = (missing: string) => async () => {
    if (!(await cart.ready()) || !shown()) return;
    if (cart.get().shown.size > 0) setOpen('panel');
    else toast.info(`没有选择商品，${missing}`, 1000);
  };

  return (
    <Page
      scroll={false}
      frozen={busy}
      banner={<ListSearch list={list} placeholder="品名、条码、生产企业名字" />}
      footer={
        <CartBar
          cart={cart}
          busy={busy}
          onCart={openPanel('无法查看')}
          onTotals={openPanel('不能查看')}
          onDone={() => finish('报货单')}
        />
      }
    >
      <View style={styles.middle}>
        <SideColumn>
          {tabs.map(({ id, name }) => (
            <SideEntry key={id} title={name} current={id === tab} onPress={() => show(id)} />
          ))}
        </SideColumn>
        <View style={styles.list}>
          <CatalogueList list={list} cart={cart} handlers={handlers} />
        </View>
      </View>
      {open === 'panel' ? (
        <CartPanel
          cart={cart}
          view={cartLines}
          ordering={busy}
          onClose={closePanel}
          footer={
            <CartBar
              cart={cart}
              busy={busy}
              onCart={closePanel}
              onTotals={closePanel}
              onDone={() => finish('销售单')}
            />
          }
        />
      ) : null}
      {open === 'scanner' ? <CartScanner cart={cart} supplierId={supplierId} onClose={closePanel} /> : null}
      {popup}
      <FilterModal {...filter} />
      <PromotionSheet
        promotion={promotionId ? promotions.find(({ id }) => id === promotionId) : undefined}
        onClose={() => showPromotion(undefined)}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, flexDirection: 'row' },
  list: { flex: 1, minWidth: 0 },
});
