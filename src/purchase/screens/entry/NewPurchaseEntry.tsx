import { useOnDevice } from '@/core/api';
import type { RecordState } from '@/core/forms';
import { Cell, confirm } from '@/core/ui';
import {
  type GoodsPage,
  HandlerRow,
  isPrepaid,
  PagedEntry,
  SaveButton,
  type StockLine,
  useWriter,
} from '@/documents';
import { withDueFunds } from '../../rules/document/purchaseMoney';
import { BalanceRow, BuyerRow, SettlementRow, WarehouseRow } from './HeaderRows';
import { PurchaseSettlement, type SettlementLook } from './PurchaseSettlement';
import { boughtGoods, givenGoods, newWords, offered, returnedGoods } from './purchaseGoods';
import { balanceOf, SupplierBar } from './SupplierBar';
import type { usePurchase } from './usePurchase';

const look: SettlementLook = {
  debt: 'first',
  hidesFunds: true,
  fundHint: '0.00',
  account: '付款账户',
  accountHint: '输入金额',
  paysBack: true,
  voucher: '凭证:',
};
const lookOnDevice: SettlementLook = { ...look, voucher: undefined, prepaidInFull: true };

interface Props extends Pick<ReturnType<typeof usePurchase>, 'work' | 'lists' | 'wrong'> {
  /** An order that waits on this device, to be changed as if it were new. */
  record?: RecordState<unknown>;
  busy: boolean;
  onSave: () => void;
}

/** The screen of a new order, with or without a network. */
export function NewPurchaseEntry({ work: typed, lists, wrong, record, busy, onSave }: Props) {
  const { realname } = useWriter();
  const work = { ...typed, document: withDueFunds(typed.document) };
  const { document, change } = work;
  const { header, purchases, gifts } = document;
  const onDevice = useOnDevice();

  const bought = boughtGoods(work, newWords, offered(work, 1));
  const pages: [GoodsPage<StockLine>, ...GoodsPage<StockLine>[]] = [
    {
      ...bought,
      remove: async (line) => {
        const text = '销售产品即将清空，添加的赠品也将清空！是否继续操作!';
        const last = purchases.length <= 1 && gifts.length > 0;
        if (last && !(await confirm({ text, danger: true }))) return;
        if (last) change((old) => ({ ...old, gifts: [] }));
        bought.remove(line);
      },
    },
    ...(isPrepaid(header) ? [] : [returnedGoods(work, newWords)]),
    givenGoods(work, newWords),
  ];
  // The scanner finds its goods at the service.
  const scannable = (page: GoodsPage<StockLine>) => (onDevice ? { ...page, scan: undefined } : page);
  const [first, ...more] = pages;

  return (
    <PagedEntry
      saving={busy}
      record={record}
      banner={
        <SupplierBar
          caption="供货商："
          label="供货商："
          name={header.merchantName}
          hint={header.merchantId ? '' : '添加供货商'}
          balance={balanceOf(document)}
          onSupplier={work.chooseSupplier}
        >
          <BuyerRow work={work} lists={lists} label="采购员：" />
          <SettlementRow work={work} />
          <HandlerRow work={work} lookups={lists} label="入库人：" />
          <WarehouseRow work={work} lists={lists} label="入库仓库：" />
          <Cell label="制单人：" value={realname} />
          <BalanceRow document={document} />
        </SupplierBar>
      }
      lists={[scannable(first), ...more.map(scannable)]}
      closed={(page) =>
        page === 'gifts' && purchases.length === 0 ? '没有采购商品不能添加赠品！' : undefined
      }
      missing={(by) => (header.merchantId ? undefined : by === 'picker' ? '请选择供货商' : '请先选择供货商')}
      settlement={
        <PurchaseSettlement work={work} accounts={lists.cashAccounts} look={onDevice ? lookOnDevice : look} />
      }
      save={<SaveButton title="保存" busy={busy} onPress={onSave} />}
      wrong={wrong}
    />
  );
}
