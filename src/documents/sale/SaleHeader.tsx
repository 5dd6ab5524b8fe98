import type { ComponentProps } from 'react';
import { optionsOf } from '@/core/choices';
import { cgjsfsTP, saleStyleTP } from '@/core/dictionaries';
import { typedPhoneDigits } from '@/core/numbers';
import { Cell, CellField, PickerCell } from '@/core/ui';
import { NeededChoice } from '../entry/rows/NeededChoice';
import { PartnerBar } from '../entry/rows/PartnerBar';
import type { Work } from '../entry/useWork';
import { CustomerPicker } from '../recordPickers/CustomerPicker';
import type { CustomerRecord } from '../recordPickers/records';
import { customerBalance } from '../rules/amounts/moneyFigures';
import type { SaleDocument } from '../rules/sale/saleDocument';
import {
  chooseSalesman,
  departmentOf,
  followWarehouse,
  type SaleLookups,
  warehouseOf,
} from '../rules/sale/saleHeader';
import { saleCompany } from './saleCompany';
import type { SaleWork } from './useSaleWork';

interface Row {
  work: Work<SaleDocument>;
  lookups: SaleLookups;
  label: string;
  required?: boolean;
}

/** A choice with which the warehouse moves, as new documents do. */
export function movingWarehouse(work: SaleWork, { warehouses }: Pick<SaleLookups, 'warehouses'>): SaleWork {
  return { ...work, note: (next) => work.note((old) => followWarehouse(next(old), old, warehouses)) };
}

export function SalesmanRow({ work, lookups, ...row }: Row) {
  const { companyWorkerId, companyWorker } = work.document.header;
  const { saleDepartment } = saleCompany();
  return (
    <NeededChoice
      field="companyWorkerId"
      missing="请选择业务员"
      {...row}
      options={optionsOf(lookups.workers)}
      value={companyWorkerId}
      // One who left the list still has his name on the document.
      name={companyWorker}
      onPick={(id) => work.note((old) => chooseSalesman(old, id, lookups, saleDepartment))}
    />
  );
}

/** For companies whose documents carry a sales department. */
export function DepartmentRow({ work, lookups, ...row }: Row) {
  const { header, departmentLocked } = work.document;
  return (
    <NeededChoice
      field="departId"
      missing="请选择营销部门"
      {...row}
      options={optionsOf(lookups.departments)}
      value={header.departId}
      name={departmentOf(work.document, lookups)}
      // Without a department the lock would leave the document without a way on.
      locked={departmentLocked && Boolean(header.departId)}
      onPick={(departId) => work.noteHeader({ departId })}
    />
  );
}

export function SaleStyleRow({
  work,
  label,
  onPick,
}: Pick<Row, 'work' | 'label'> & { onPick?: (style: number) => void }) {
  return (
    <PickerCell
      label={label}
      options={optionsOf(saleStyleTP)}
      value={work.document.saleStyle}
      onPick={(saleStyle) => {
        onPick?.(saleStyle);
        work.note((old) => ({ ...old, saleStyle }));
      }}
    />
  );
}

export function SettlementRow({ work, ...row }: Omit<Row, 'lookups' | 'work'> & { work: SaleWork }) {
  return (
    <NeededChoice
      field="settlement"
      {...row}
      options={optionsOf(cgjsfsTP)}
      value={work.document.settlement}
      onPick={(mode) => work.settle(mode)}
    />
  );
}

export function WarehouseRow({ work, lookups, ...row }: Row) {
  return (
    <NeededChoice
      field="warehouseId"
      missing="请选择仓库"
      {...row}
      options={optionsOf(lookups.warehouses)}
      value={work.document.header.warehouseId}
      name={warehouseOf(work.document, lookups)}
      onPick={(warehouseId) => work.noteHeader({ warehouseId })}
    />
  );
}

/** Who receives the goods. `mark` ends the captions where the document has one. */
export function ReceiverRows({ work, mark = '' }: { work: Work<SaleDocument>; mark?: ':' | '' }) {
  const { merchantWorker, merchantPhone, merchantAddress } = work.document.header;
  const row = (name: string, value: string | null | undefined, note: (text: string) => void) => ({
    label: `${name}${mark}`,
    placeholder: `输入${name}`,
    value: value ?? '',
    onChangeText: note,
  });
  return (
    <>
      <CellField {...row('收货人', merchantWorker, (text) => work.noteHeader({ merchantWorker: text }))} />
      <CellField
        {...row('收货电话', merchantPhone, (text) =>
          work.noteHeader({ merchantPhone: typedPhoneDigits(text, merchantPhone) }),
        )}
        keyboard="phone"
      />
      <CellField
        {...row('收货地址', merchantAddress, (text) => work.noteHeader({ merchantAddress: text }))}
      />
    </>
  );
}

/** Nothing before the customer's account is known: a 0 would say that he owes nothing. */
const balanceOf = ({ header, accounts, account }: SaleDocument) =>
  account && customerBalance(header, accounts, account);

export function BalanceRow({ document }: { document: SaleDocument }) {
  const balance = balanceOf(document);
  return balance ? <Cell label={`${balance.caption}：`} value={`${balance.amount} 元`} /> : null;
}

interface Props extends Omit<ComponentProps<typeof PartnerBar>, 'name' | 'balance' | 'picker'> {
  document: SaleDocument;
  /** Whether the bar tells how the customer's money stands. */
  showBalance?: boolean;
  /** The customer's picker asks before it takes one. */
  confirm?: boolean;
  onCustomer: (customer: CustomerRecord) => void;
  /** What a choice leads to: the lines, or the rows of the document's header. */
  leadsTo: 'page' | 'header';
  /** Leads there also without a choice. */
  always?: boolean;
}

/** The customer of a sales document, with the rows of its header behind him. */
export function CustomerBar(props: Props) {
  const { document, showBalance = true, confirm, onCustomer, leadsTo, always = false, ...bar } = props;
  return (
    <PartnerBar
      {...bar}
      name={document.header.merchantName}
      balance={showBalance ? balanceOf(document) : undefined}
      picker={(done) => (
        <CustomerPicker
          confirm={confirm}
          close={(chosen) => {
            if (chosen?.[0]) onCustomer(chosen[0]);
            done(chosen || always ? leadsTo : undefined);
          }}
        />
      )}
    />
  );
}
