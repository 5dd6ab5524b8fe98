import { useMemo } from 'react';
import { Sheet } from '@/core/ui';
import { SalesGoodsPicker } from '../goodsPickers/SalesGoodsPicker';
import { SaleUnitGoodsPicker } from '../goodsPickers/SaleUnitGoodsPicker';
import { type GoodsLine, type PickedList, type SaleDocument, saleStyles } from '../rules';

interface Props {
  /** The page that goods are picked for; hidden without one. */
  list?: PickedList;
  document: SaleDocument;
  /** New goods go after the lines of this goods key. */
  addKey: string;
  withDepartment: boolean;
  onPicked: (list: PickedList, lines: GoodsLine[]) => void;
  onClose: () => void;
}

/** Where the goods of a document may come from. */
export function goodsFilter(
  { customerId, header }: Pick<SaleDocument, 'customerId' | 'header'>,
  withDepartment: boolean,
) {
  return {
    customerId,
    warehouse: header.warehouseId ?? null,
    saleDepartId: (withDepartment && header.departId) || null,
  };
}

/** The goods picker of a page, over the whole window. */
export function GoodsSheet({ list, document, addKey, withDepartment, onPicked, onClose }: Props) {
  const { customerId, saleStyle, header } = document;
  const { warehouseId, departId } = header;
  // The pickers ask again when their filter is a new one.
  const params = useMemo(
    () => goodsFilter({ customerId, header: { warehouseId, departId } }, withDepartment),
    [customerId, warehouseId, departId, withDepartment],
  );
  const salesParams = useMemo(
    () => ({ ...params, saleByCar: saleStyle === saleStyles.byCar ? 1 : 0 }) as const,
    [params, saleStyle],
  );
  return (
    <Sheet visible={list !== undefined} height={1} onClose={onClose}>
      {list === 'gifts' ? (
        <SaleUnitGoodsPicker
          type={2}
          params={params}
          preProdata={document.gifts}
          addKey={addKey}
          close={(lines) => onPicked(list, lines)}
        />
      ) : null}
      {list === 'sales' || list === 'returns' ? (
        <SalesGoodsPicker
          type={list === 'sales' ? 2 : 16}
          showFl
          params={salesParams}
          preProdata={document[list]}
          addKey={addKey}
          close={(lines) => onPicked(list, lines)}
        />
      ) : null}
    </Sheet>
  );
}
