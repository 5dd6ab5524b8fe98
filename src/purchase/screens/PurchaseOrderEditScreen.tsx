import { apiRequest } from '@/core/api';
import { useRecord, useSubmit, useToList } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { exceeds, numberOf, toFixed } from '@/core/numbers';
import { Cell, colors, Group } from '@/core/ui';
import {
  documentStatus,
  fundsKeptAs,
  PagedEntry,
  PricedStockCard,
  postAs,
  SaveButtons,
  type SavedAs,
  type StockLine,
  useOpened,
} from '@/documents';
import { emptyPurchase } from '../rules/document/purchaseDocument';
import { purchaseTotals } from '../rules/document/purchaseTotals';
import { fromStoredOrder } from '../rules/document/storedPurchase';
import { editBody, editRules } from '../rules/order/editOrder';
import { BalanceRow, BuyerRow, SettlementRow, WarehouseRow } from './entry/HeaderRows';
import { openedFrom } from './entry/openedFrom';
import { PurchaseSettlement, type SettlementLook } from './entry/PurchaseSettlement';
import { boughtGoods, givenGoods, offered, storedWords, withReturned } from './entry/purchaseGoods';
import { balanceOf, SupplierBar } from './entry/SupplierBar';
import { usePurchase } from './entry/usePurchase';

const look: SettlementLook = {
  debt: 'last',
  fundHint: '0.00',
  account: '选择账户',
  accountHint: '0.00',
  mostAccounts: 4,
  paysBack: true,
  voucher: '凭证:',
};

const openingFunds = fundsKeptAs('cgDefaultZjAndFyStorageName');

const load = (id: number) =>
  openedFrom(apiRequest('/purchase/detail', id), (order) => {
    openingFunds.of({ ...order, id });
    return fromStoredOrder(order);
  });

/** Dearer than at the last purchase. */
const dearer = ({ price, lastPurchasePrice }: StockLine) =>
  numberOf(lastPurchasePrice) > 0 && exceeds(price, lastPurchasePrice, 0) ? colors.warnTint : undefined;

export default function PurchaseOrderEditScreen() {
  const { id = 0 } = useRouteParams<'修改采购订单'>();
  useHeader({ title: '修改采购订单' });
  const record = useRecord(() => load(id), id);
  const { work, lists, check, wrong } = usePurchase({
    rules: editRules,
    start: emptyPurchase,
    total: purchaseTotals,
    opened: record.value,
  });
  useOpened(record, (stored) => work.change(() => stored));
  const { document, current } = work;
  const { header, stored } = document;
  const toList = useToList('采购订单列表');

  const saving = useSubmit<null, SavedAs>({
    record,
    checks: [check],
    send: (post, as) => {
      const status = as === 'audited' ? documentStatus.audited : documentStatus.undelivered;
      const paths = { kept: '/purchase/save', audited: '/purchase/save' } as const;
      return postAs(post, as, paths, editBody(current(), { id, status }, lists));
    },
    on: {
      0: () => {
        openingFunds.forget();
        toList();
      },
    },
  });

  const bought = withReturned(boughtGoods(work, storedWords, offered(work, 1)), work);
  const amount = toFixed(header.totalAmount);
  return (
    <PagedEntry
      saving={saving.busy}
      record={record}
      banner={
        <SupplierBar
          caption="供货商名称："
          label="供货商名称："
          name={header.merchantName}
          balance={balanceOf(document)}
          held={() => (stored?.header.financialStatus === 4 ? '单据已结算，不可修改供货商！' : undefined)}
          onSupplier={work.chooseSupplier}
        >
          <BuyerRow work={work} lists={lists} label="选择采购员" />
          <SettlementRow work={work} />
          <WarehouseRow work={work} lists={lists} label="入库仓库" />
          <Cell label="制单人：" value={header.createByName} />
          <BalanceRow document={document} />
        </SupplierBar>
      }
      lists={[{ ...bought, Card: PricedStockCard, colorOf: dearer }, givenGoods(work, storedWords)]}
      missing={(by) => (by === 'picker' || header.merchantId ? undefined : '请先选择供货商')}
      settlement={(addGoods) => (
        <>
          <Group>
            <Cell
              label="合计:"
              value={`数量：${toFixed(bought.sums.quantity)}  金额：${amount}`}
              plus="添加采购商品"
              onPress={addGoods}
            />
          </Group>
          <PurchaseSettlement work={work} accounts={lists.cashAccounts} look={look} />
        </>
      )}
      settlementSums={{ title: '总合计', quantity: header.totalNumber, amount }}
      save={<SaveButtons saving={saving} audited={stored?.header.status !== documentStatus.audited} />}
      wrong={wrong}
    />
  );
}
