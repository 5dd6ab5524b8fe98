import { useImperativeHandle } from 'react';
import { toast } from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import { GoodsName } from '../parts/GoodsName';
import { QuantityRows } from '../parts/QuantityRows';
import { ShownPrice } from '../parts/ShownPrice';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { soldIn } from '../rules/lines/saleLine';
import { checkRows } from '../rules/quantities/checkRows';
import { orderQuantity } from '../rules/quantities/saleQuantity';
import { PanelFrame } from './PanelFrame';
import type { ScanPanelProps } from './scanPanelProps';

/** For an order in the business circle that is being settled. */
export function ScanCircleOrderPanel({ data, childRef }: ScanPanelProps<GoodsLine, GoodsLine[]>) {
  const [edited, setEdited] = useMadeFrom(data, ([goods]) =>
    goods ? { goods, rows: data.map(orderQuantity.rowOf) } : undefined,
  );
  useImperativeHandle(childRef, () => ({
    getData: () => {
      if (!edited) return undefined;
      const fault = checkRows(edited.rows);
      if (fault) toast.fail(fault, 1000);
      return fault ? undefined : edited.rows.map((row) => ({ ...edited.goods, ...row }));
    },
  }));
  if (!edited) return null;
  const { goods, rows } = edited;
  const { goodsName, norms, barcode, packNorms } = goods;
  return (
    <PanelFrame
      title={<GoodsName size={17} name={goodsName} label={getPromotionNote(goods)} norms={norms} />}
      facts={[`条码：${barcode ?? ''}`, `规格：${norms ?? ''}`, `箱规：${packNorms ?? ''}`]}
    >
      <ShownPrice
        caption="采购价："
        goods={goods}
        onUnit={(unit) => {
          const sold = soldIn(goods, unit);
          setEdited({ goods: sold, rows: rows.map((row) => orderQuantity.settled(sold, row)) });
        }}
      />
      <QuantityRows
        shape={orderQuantity}
        goods={goods}
        rows={rows}
        onChange={(next) => setEdited({ goods, rows: next })}
        dated={false}
        batches={false}
        stockShown={false}
        stockTaken={false}
        autoFocus
      />
    </PanelFrame>
  );
}
