import { apiRequest } from '@/core/api';
import { cgrkStorageName } from '@/core/constants';
import { type Post, useDraft, useLock, useRecord, useSubmit } from '@/core/forms';
import { companyHas, refresh } from '@/core/login';
import { goBack, replaceRoute, useHeader, useRouteParams, useShown } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import { Cell, DateCell } from '@/core/ui';
import {
  CategoryGoodsPicker,
  DocumentGoodsPicker,
  documentStatus,
  emptyPurchase,
  fundsKeptAs,
  isBooked,
  PagedEntry,
  type PurchaseDocument,
  purchaseTotals,
  SaveButton,
  settlementMode,
} from '@/documents';
import { fromDraft, type PurchaseDraft, receiptDraft } from '../rules/drafts';
import { receiptBody, receiptRules, type SentReceipt } from '../rules/receipt';
import { fromStoredReceipt } from '../rules/storedPurchase';
import { BalanceRow, BuyerRow, HandlerRow, SettlementRow, WarehouseRow } from './entry/HeaderRows';
import { openedFrom } from './entry/openedFrom';
import { PurchaseSettlement, type SettlementLook } from './entry/PurchaseSettlement';
import { boughtGoods, type GoodsSource, givenGoods, storedWords } from './entry/purchaseGoods';
import { balanceOf, SupplierBar } from './entry/SupplierBar';
import { useOwnHands } from './entry/useHeaderLists';
import { useOpened } from './entry/useOpened';
import { usePurchase } from './entry/usePurchase';

const look: SettlementLook = {
  debt: 'last',
  fundHint: '请输入',
  account: '选择账户',
  accountHint: '输入金额',
  voucher: '入库凭证:',
};

const openingFunds = fundsKeptAs('cgrkDefaultZjAndFyStorageName');

const load = (id: number) =>
  openedFrom(apiRequest('/inventory/inbound/purchase/detail', { id }), (receipt) => {
    openingFunds.of({ ...receipt, id });
    return fromStoredReceipt(receipt);
  });

const emptyReceipt = (): PurchaseDocument => ({
  ...emptyPurchase(),
  header: { settlement: settlementMode.onDelivery },
});

/** Who may not see prices enters quantities; the amounts stay as they came. */
function receiptTotals(receipt: PurchaseDocument): PurchaseDocument {
  const totals = purchaseTotals(receipt);
  if (companyHas('stockViewPrice')) return totals;
  const { totalAmount, orientMoney } = receipt.header;
  return {
    ...totals,
    header: { ...totals.header, totalAmount, saleAmount: numberOf(totalAmount), orientMoney },
  };
}

const offer = { text: '当期有一个正在进行的采购入库单，是否继续？', ok: '继续', cancel: '新增' };

/** Opened again for another receipt, the route keeps its screen. */
export default function PurchaseReceiptEntryScreen() {
  const { id = 0 } = useRouteParams<'修改采购入库单'>();
  return <PurchaseReceiptEntry key={id} id={id} />;
}

function PurchaseReceiptEntry({ id }: { id: number }) {
  const isNew = !(id > 0);
  useHeader({ title: isNew ? '新增采购入库单' : '修改采购入库单' });
  const record = useRecord(() => load(id), id, !isNew);
  const { work, lists, user, check, wrong } = usePurchase({
    rules: receiptRules,
    start: emptyReceipt,
    total: receiptTotals,
    opened: isNew || record.value,
    terms: 'ofChosen',
  });
  useOpened(record, work);
  const { document, current, change, noteHeader } = work;
  const { header } = document;
  const shown = useShown();
  const priced = companyHas('stockViewPrice');

  useOwnHands(work, isNew, user);

  const draft = useDraft<PurchaseDraft>({
    key: cgrkStorageName,
    keepWhile: isNew,
    offered: ({ P1 = [] }) => (P1.length > 0 ? offer : undefined),
    read: (kept) => {
      openingFunds.forget();
      change((old) => fromDraft(kept, old));
    },
    write: () => receiptDraft(current()),
  });

  const lock = useLock();
  const save = (status: SentReceipt['status']) => ({
    lock,
    record: isNew ? undefined : record,
    checkMs: 2000,
    checks: [check],
    // The draft belongs to another, new receipt when a stored one is saved.
    draft: isNew ? draft : undefined,
    send: (post: Post) =>
      post(
        status === documentStatus.audited
          ? '/inventory/inbound/purchase/approve'
          : '/inventory/inbound/purchase/save',
        receiptBody(current(), { id: isNew ? null : id, status }, lists),
      ),
    on: {
      0: () => {
        refresh('入库单列表');
        refresh('采购入库单列表');
        // The order that these goods belong to stands in another state now.
        refresh('采购订单列表');
        openingFunds.forget();
        if (!shown()) return;
        if (isNew) replaceRoute('采购入库单列表');
        else goBack();
      },
    },
  });
  const saved = useSubmit(save(documentStatus.undelivered));
  const audited = useSubmit(save(documentStatus.audited));

  const picker: GoodsSource = (slot) =>
    priced ? (
      <CategoryGoodsPicker type={5} {...slot} />
    ) : (
      <DocumentGoodsPicker type={5} params={{ supplierId: header.merchantId }} {...slot} />
    );
  const hint = !header.merchantId ? '添加供货商' : priced ? '' : '查看供货商';
  return (
    <PagedEntry
      saving={lock.busy}
      record={isNew ? undefined : record}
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
          <HandlerRow work={work} lists={lists} label="入库人：" />
          <WarehouseRow work={work} lists={lists} label="入库仓库：" />
          <DateCell
            label="入库时间："
            value={header.reservedStr6 ?? header.createdTime}
            onPick={(reservedStr6) => noteHeader({ reservedStr6 })}
          />
          <Cell label="制单人：" value={isNew ? user.realname : header.createByName} />
          {priced ? <BalanceRow document={document} /> : null}
        </SupplierBar>
      }
      lists={[boughtGoods(work, storedWords, picker), givenGoods(work, storedWords)]}
      missing={() => undefined}
      settlement={
        <PurchaseSettlement work={work} accounts={lists.cashAccounts} look={look} priced={priced} />
      }
      settlementSums={{
        title: '总合计',
        quantity: header.totalNumber,
        amount: toFixed(header.totalAmount),
      }}
      save={
        <>
          <SaveButton title="保存" kind="quiet" busy={saved.busy} onPress={saved.submit} />
          <SaveButton title="审核" busy={audited.busy} onPress={audited.submit} />
        </>
      }
      wrong={wrong}
    />
  );
}
