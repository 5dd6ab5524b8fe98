import { companyHas } from '@/core/company';
import { useHeader, useRouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { Cell, DateCell } from '@/core/ui';
import {
  CategoryGoodsPicker,
  DocumentGoodsPicker,
  HandlerRow,
  isBooked,
  PagedEntry,
  SaveButtons,
  useWriter,
} from '@/documents';
import { BalanceRow, BuyerRow, SettlementRow, WarehouseRow } from './entry/HeaderRows';
import { PurchaseSettlement, type SettlementLook } from './entry/PurchaseSettlement';
import { boughtGoods, type GoodsSource, givenGoods, storedWords, withoutPrices } from './entry/purchaseGoods';
import { balanceOf, SupplierBar } from './entry/SupplierBar';
import { usePurchaseReceipt } from './entry/usePurchaseReceipt';

const look: SettlementLook = {
  debt: 'last',
  fundHint: '请输入',
  account: '选择账户',
  accountHint: '输入金额',
  voucher: '入库凭证:',
};

export default function PurchaseReceiptEntryScreen() {
  const { id = 0 } = useRouteParams<'修改采购入库单'>();
  const isNew = !(id > 0);
  useHeader({ title: isNew ? '新增采购入库单' : '修改采购入库单' });
  const { work, lists, record, saving, wrong } = usePurchaseReceipt(id);
  const { realname } = useWriter();
  const { document, noteHeader } = work;
  const { header } = document;
  const priced = companyHas('stockViewPrice');

  const picker: GoodsSource = (slot) =>
    priced ? (
      <CategoryGoodsPicker type={5} {...slot} />
    ) : (
      <DocumentGoodsPicker type={5} params={{ supplierId: header.merchantId }} {...slot} />
    );
  const bought = boughtGoods(work, storedWords, picker);
  const given = givenGoods(work, storedWords);
  const hint = !header.merchantId ? '添加供货商' : priced ? '' : '查看供货商';
  return (
    <PagedEntry
      saving={saving.busy}
      record={record}
      banner={
        <SupplierBar
          caption="供货商："
          label="供货商："
          name={header.merchantName}
          hint={hint}
          balance={priced ? balanceOf(document) : undefined}
          held={() => (isBooked(document) ? '单据已收帐，不能修改供货商' : undefined)}
          onSupplier={work.chooseSupplier}
        >
          <BuyerRow work={work} lists={lists} label="采购员：" />
          <SettlementRow work={work} />
          <HandlerRow work={work} lookups={lists} label="入库人：" />
          <WarehouseRow work={work} lists={lists} label="入库仓库：" />
          <DateCell
            label="入库时间："
            value={header.reservedStr6 ?? header.createdTime}
            onPick={(reservedStr6) => noteHeader({ reservedStr6 })}
          />
          <Cell label="制单人：" value={isNew ? realname : header.createByName} />
          {priced ? <BalanceRow document={document} /> : null}
        </SupplierBar>
      }
      lists={priced ? [bought, given] : [withoutPrices(bought), withoutPrices(given)]}
      missing={() => undefined}
      settlement={
        <PurchaseSettlement work={work} accounts={lists.cashAccounts} look={look} priced={priced} />
      }
      settlementSums={{
        title: '总合计',
        quantity: header.totalNumber,
        amount: priced ? toFixed(header.totalAmount) : undefined,
      }}
      save={<SaveButtons saving={saving} />}
      wrong={wrong}
    />
  );
}
