import { type ReactNode, useImperativeHandle } from 'react';
import { companyHas } from '@/core/company';
import { Figure, toast } from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import { QuantityRows } from '../parts/QuantityRows';
import { type TypedPriceName, typedPrices } from '../parts/typedPrices';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { checkPrice, checkRows, dateWords } from '../rules/quantities/checkRows';
import type { QuantityRow, QuantityShape } from '../rules/quantities/quantityRow';
import { PanelFrame } from './PanelFrame';
import type { ScanPanelProps } from './scanPanelProps';

interface Edited {
  goods: GoodsLine;
  rows: readonly QuantityRow[];
}

/** In what the panels of sales and of stock documents differ. */
export interface QuantityPanelKind {
  shape: QuantityShape;
  startGoods: (found: GoodsLine) => GoodsLine;
  startRow: (found: GoodsLine) => QuantityRow;
  title: (goods: GoodsLine) => ReactNode;
  facts: (goods: GoodsLine, showPrice: boolean) => string[];
  price: TypedPriceName;
}

export interface ScanQuantityPanelProps extends ScanPanelProps<GoodsLine, GoodsLine[]> {
  /** Off hides the price and does not ask for it. */
  showPrice?: boolean;
}

interface Props extends ScanQuantityPanelProps {
  kind: QuantityPanelKind;
}

/** Quantity, production dates and price of a goods that was scanned. */
export function ScanQuantityPanel({ kind, data, childRef, showPrice = true }: Props) {
  const [edited, setEdited] = useMadeFrom(data, ([found]): Edited | undefined =>
    found ? { goods: kind.startGoods(found), rows: data.map(kind.startRow) } : undefined,
  );
  useImperativeHandle(childRef, () => ({
    getData: () => {
      if (!edited) return undefined;
      const { goods } = edited;
      const rows = edited.rows.map((row) => kind.shape.settled(goods, row));
      const priceFault = showPrice ? checkPrice(goods[kind.price], goods) : undefined;
      const fault = priceFault ?? checkRows(rows, dateWords.both);
      if (!fault) return rows.map((row) => ({ ...goods, ...row }));
      setEdited({ goods, rows });
      toast.fail(fault, 1000);
      return undefined;
    },
  }));
  if (!edited) return null;
  const { goods, rows } = edited;
  const { Field: PriceField, amount } = typedPrices[kind.price];
  // Where the company hides prices, it would tell them.
  const summed = showPrice || companyHas('stockViewPrice');
  return (
    <PanelFrame title={kind.title(goods)} facts={kind.facts(goods, showPrice)}>
      {showPrice ? (
        <PriceField
          goods={goods}
          rows={rows}
          onChange={(priced, counted) => setEdited({ goods: priced, rows: counted })}
        />
      ) : null}
      <QuantityRows
        shape={kind.shape}
        goods={goods}
        rows={rows}
        onChange={(next) => setEdited({ goods, rows: next })}
        batches={companyHas('batchEnable')}
        stockShown="aboveZero"
        stockTaken="aboveZero"
        autoFocus
      />
      {summed ? (
        <Figure
          caption="小计(元)："
          value={amount(
            goods,
            rows.map((row) => kind.shape.settled(goods, row)),
          )}
          size={28}
          align="right"
        />
      ) : null}
    </PanelFrame>
  );
}
