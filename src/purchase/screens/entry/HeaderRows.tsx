import { optionsOf } from '@/core/choices';
import { cgjsfsTP } from '@/core/dictionaries';
import { Cell } from '@/core/ui';
import { NeededChoice, type Work } from '@/documents';
import { type PurchaseLookups, warehouseOf } from '../../rules/document/purchaseBody';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';
import { balanceOf } from './SupplierBar';
import type { PurchaseWork } from './usePurchase';

interface Row {
  work: Work<PurchaseDocument>;
  lists: PurchaseLookups;
  label: string;
}

export function BuyerRow({ work, lists, label }: Row) {
  const { companyWorkerId, companyWorker } = work.document.header;
  return (
    <NeededChoice
      field="companyWorkerId"
      label={label}
      options={optionsOf(lists.workers)}
      value={companyWorkerId}
      name={companyWorker}
      onPick={(id) => work.noteHeader({ companyWorkerId: id })}
    />
  );
}

export function SettlementRow({ work }: { work: PurchaseWork }) {
  return (
    <NeededChoice
      field="settlement"
      label="结算方式："
      options={optionsOf(cgjsfsTP)}
      value={work.document.header.settlement}
      onPick={work.chooseSettlement}
    />
  );
}

export function WarehouseRow({ work, lists, label }: Row) {
  return (
    <NeededChoice
      field="warehouseId"
      label={label}
      options={optionsOf(lists.warehouses)}
      value={work.document.header.warehouseId}
      name={warehouseOf(work.document, lists)}
      onPick={(warehouseId) => work.noteHeader({ warehouseId })}
    />
  );
}

export function BalanceRow({ document }: { document: PurchaseDocument }) {
  const balance = balanceOf(document);
  return balance ? <Cell label={`${balance.caption}：`} value={`${balance.amount} 元`} /> : null;
}
