import { useImperativeHandle } from 'react';
import { confirm, toast } from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import { GoodsName } from '../parts/GoodsName';
import {
  checkPicking,
  type Picking,
  type PickingRecord,
  pickedAgainstOrder,
  pickingKinds,
  preparedPicking,
} from '../rules/datedRows/picking';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { PanelFrame } from './PanelFrame';
import { PickedGoods } from './PickedGoods';
import type { ScanPanelProps } from './scanPanelProps';

/** For the goods picked for an out-bound document. */
export function ScanPickingPanel({ data, childRef }: ScanPanelProps<PickingRecord, Picking>) {
  const [record, setRecord] = useMadeFrom(data, ([found]) => found && preparedPicking(found));
  useImperativeHandle(childRef, () => ({
    getData: async () => {
      if (!record) return undefined;
      const fault = checkPicking(record, pickingKinds.scan);
      if (fault) {
        toast.fail(fault, 1000);
        return undefined;
      }
      const { ordered, picked } = pickedAgainstOrder(record);
      const right = await confirm({
        title: '数量确认',
        text: `订单数量：${ordered}    拣货数量：${picked}`,
        cancel: '重新修改',
      });
      return right ? record : undefined;
    },
  }));
  if (!record) return null;
  const { items, goodsName, packNorms } = record;
  return (
    <PanelFrame
      title={<GoodsName size={17} name={goodsName} label={getPromotionNote(record)} norms={packNorms} />}
      facts={[`条码:${items[0]?.barcode ?? ''}`, `单位:${items[0]?.unit ?? ''}`]}
    >
      <PickedGoods
        record={record}
        kind={pickingKinds.scan}
        onChange={(next) => setRecord({ ...record, items: next })}
      />
    </PanelFrame>
  );
}
