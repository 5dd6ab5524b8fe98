import type { Ask } from '@/core/api';
import { useToList } from '@/core/forms';
import { Sheet } from '@/core/ui';
import { CategoryGoodsPicker, SuppliedCard, SuppliedEntry, SupplierPicker } from '@/documents';
import { batchPurchase } from '../rules/order/batchPurchase';

const wanted = { suppliers: (ask: Ask) => ask('/common/supplier/list', {}) };

export default function BatchPurchaseScreen() {
  const toList = useToList('采购订单列表');
  return (
    <SuppliedEntry
      rules={batchPurchase}
      wanted={wanted}
      Card={SuppliedCard}
      picker={(slot) => <CategoryGoodsPicker type={10} {...slot} />}
      scan={{ type: 14, params: {} }}
      supplierPicker={(line, close) => (
        <Sheet visible={line !== undefined} height={1} onClose={() => close()}>
          {line ? <SupplierPicker close={(chosen) => close(chosen?.[0])} /> : null}
        </Sheet>
      )}
      send={(post, lines) => post('/batch/purchase/save', lines)}
      onSaved={toList}
    />
  );
}
