import { useState } from 'react';
import { cgjsfsTP, saleStyleTP } from '@/core/dictionaries';
import { BottomBar, Button, Cell, CellField, ColumnPicker, Group, Page, Sheet } from '@/core/ui';
import type { CustomerBalance, HeaderChoice, SaleDocument, SaleLookups } from '../rules';

/** One row of the sheet; the documents differ in their rows, order and words. */
export type HeaderRow =
  | { kind: 'customer'; label: string }
  | { kind: 'choice'; field: HeaderChoice; label: string; required?: boolean }
  | {
      kind: 'text';
      field: 'merchantWorker' | 'merchantPhone' | 'merchantAddress';
      label: string;
      placeholder: string;
    }
  /** The user who wrote the document. */
  | { kind: 'maker'; label: string }
  | { kind: 'balance' };

const byName = (list: readonly { id: number | string; name: string }[]) =>
  list.map(({ id, name }) => ({ value: Number(id), label: name }));

function choicesOf(field: HeaderChoice, lookups: SaleLookups) {
  switch (field) {
    case 'saleStyle':
      return byName(saleStyleTP);
    case 'settlement':
      return byName(cgjsfsTP);
    case 'departId':
      return byName(lookups.departments);
    case 'warehouseId':
      return byName(lookups.warehouses);
    case 'companyWorkerId':
    case 'exPersonId':
      return byName(lookups.workers);
  }
}

function chosenIn(document: SaleDocument, field: HeaderChoice): number | undefined {
  switch (field) {
    case 'saleStyle':
    case 'settlement':
    case 'exPersonId':
      return document[field];
    default:
      return document.header[field];
  }
}

interface Props {
  visible: boolean;
  rows: readonly HeaderRow[];
  document: SaleDocument;
  lookups: SaleLookups;
  balance: CustomerBalance;
  maker?: string;
  withDepartment: boolean;
  onChoose: (field: HeaderChoice, value: number) => void;
  onText: (fields: Partial<SaleDocument['header']>) => void;
  /** Asks for another customer. */
  onCustomer: () => void;
  onClose: () => void;
}

/** Everything about a sales document that is no line and no money. */
export function HeaderSheet(props: Props) {
  const { visible, rows, document, lookups, balance, maker, withDepartment, onClose } = props;
  const [choosing, setChoosing] = useState<{ field: HeaderChoice; label: string }>();
  if (!visible) return null;
  const { header } = document;
  const shown = rows.filter((row) => row.kind !== 'choice' || row.field !== 'departId' || withDepartment);

  const drawn = (row: HeaderRow) => {
    switch (row.kind) {
      case 'customer':
        return (
          <Cell key={row.kind} label={row.label} value={header.merchantName} onPress={props.onCustomer} />
        );
      case 'choice': {
        const { field, label, required } = row;
        // Without a department the lock would leave the document without a way on.
        const locked = field === 'departId' && document.departmentLocked && Boolean(header.departId);
        const options = choicesOf(field, lookups);
        const chosen = chosenIn(document, field);
        // A salesman who left the list still has his name on the document.
        const name =
          options.find(({ value }) => value === chosen)?.label ??
          (field === 'companyWorkerId' ? header.companyWorker : undefined);
        return (
          <Cell
            key={field}
            label={label}
            required={required}
            value={name}
            placeholder="请选择"
            disabled={locked}
            arrow={!locked}
            onPress={() => setChoosing({ field, label })}
          />
        );
      }
      case 'text':
        return (
          <CellField
            key={row.field}
            label={row.label}
            placeholder={row.placeholder}
            value={header[row.field] ?? ''}
            keyboard={row.field === 'merchantPhone' ? 'phone' : 'text'}
            maxLength={row.field === 'merchantPhone' ? 11 : undefined}
            onChangeText={(text) =>
              props.onText({ [row.field]: row.field === 'merchantPhone' ? text.replace(/\D/g, '') : text })
            }
          />
        );
      case 'maker':
        return <Cell key={row.kind} label={row.label} value={maker} />;
      case 'balance':
        return <Cell key={row.kind} label={`${balance.caption}：`} value={`${balance.amount} 元`} />;
    }
  };

  return (
    <Sheet
      visible
      title="客户信息"
      height={0.9}
      onClose={onClose}
      footer={
        <BottomBar>
          <Button title="确定" onPress={onClose} />
        </BottomBar>
      }
    >
      <Page>
        <Group divided>{shown.map(drawn)}</Group>
      </Page>
      <ColumnPicker
        visible={choosing !== undefined}
        title={choosing?.label}
        options={choosing ? choicesOf(choosing.field, lookups) : []}
        value={choosing && chosenIn(document, choosing.field)}
        onPick={(value) => choosing && props.onChoose(choosing.field, value)}
        onClose={() => setChoosing(undefined)}
      />
    </Sheet>
  );
}
