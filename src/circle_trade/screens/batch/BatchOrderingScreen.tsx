/*
 * Lets the user fill one order with goods of several suppliers and sends all its lines in a single
 * call. SuppliedEntry runs the entry; this screen hands it the rules, the two pickers and the
 * request, and after a save moves on to the supplier list.
 */
import { type Ask, apiRequest } from '@/core/api';
import { replaceRoute, useWhenShown } from '@/core/nav';
import { SearchedPicker } from '@/core/pickers';
import { toast } from '@/core/ui';
import { DocumentGoodsPicker, FixedPriceSuppliedCard, SuppliedEntry } from '@/documents';
import { batchOrder } from '../../rules/batch/batchOrder';

/**
 * A null keyword asks without a search term; the supplier picker below calls the same path with
 * what is typed.
 */
const wanted = {
  suppliers: (ask: Ask) => ask('/business/circle/purchase/batch/goods/suppliers', { keyword: null }),
};
/**
 * The id is what line.merchantId is matched against, the name is only shown.
 */
const format = { label: 'name', value: 'id' } as const;

/** Orders goods from several suppliers of the business circle in one go. */
export default function BatchOrderingScreen() {
  // The success message comes at once, while the change of route is left to whenShown.
  const whenShown = useWhenShown();
  const toSuppliers = () => {
    toast.success('报货成功');
    whenShown(() => replaceRoute('我的供货商'));
  };
  // Without a line there is nothing to choose a supplier for, so supplierPicker draws nothing.
  // Picking and dismissing both end in close, which gets the supplier only from a pick.
  return (
    <SuppliedEntry
      rules={batchOrder}
      wanted={wanted}
      Card={FixedPriceSuppliedCard}
      picker={(slot) => <DocumentGoodsPicker type={10} plbh={1} showFl={false} showStock={false} {...slot} />}
      supplierPicker={(line, close) =>
        line && (
          <SearchedPicker
            title="供货商"
            format={format}
            chosen={line.merchantId}
            load={(keyword) => apiRequest('/business/circle/purchase/batch/goods/suppliers', { keyword })}
            onPick={close}
            onClose={close}
          />
        )
      }
      send={(post, lines) => post('/business/circle/purchase/batch/goods/submit', lines)}
      onSaved={toSuppliers}
    />
  );
}
