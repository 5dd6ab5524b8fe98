import { optionsOf } from '@/core/choices';
import { cgjsfsTP } from '@/core/dictionaries';
import { Cell, PickerCell } from '@/core/ui';
import { Needed, type Work } from '@/documents';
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
    <Needed field="companyWorkerId" value={companyWorkerId}>
      <PickerCell
        label={label}
        options={optionsOf(lists.workers)}
        value={companyWorkerId}
        name={companyWorker}
        onPick={(id) => work.noteHeader({ companyWorkerId: id })}
      />
    </Needed>
  );
}

export function SettlementRow({ work }: { work: PurchaseWork }) {
  const { settlement } = work.document.header;
  return (
    <Needed field="settlement" value={settlement}>
      <PickerCell
        label="结算方式："
        options={optionsOf(cgjsfsTP)}
        value={settlement}
        onPick={work.chooseSettlement}
      />
    </Needed>
  );
}

export function WarehouseRow({ work, lists, label }: Row) {
  const { warehouseId } = work.document.header;
  return (
    <Needed field="warehouseId" value={warehouseId}>
      <PickerCell
        label={label}
        options={optionsOf(lists.warehouses)}
        value={warehouseId}
        name={warehouseOf(work.document, lists)}
        onPick={(id) => work.noteHeader({ warehouseId: id })}
      />
    </Needed>
  );
}

export function BalanceRow({ document }: { document: PurchaseDocument }) {
  const balance = balanceOf(document);
  return balance ? <Cell label={`${balance.caption}：`} value={`${balance.amount} 元`} /> : null;
}
