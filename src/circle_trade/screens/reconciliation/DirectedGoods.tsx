import { apiRequest } from '@/core/api';
import { FieldCard } from '@/core/ui';
import {
  type DirectedDetail,
  type DirectedGoodsActivity,
  monthStatus,
  usedGoods,
} from '../../rules/reconciliation';
import { DirectedDocuments } from './DirectedDocuments';
import { FigureCard, Figures, type FiguresProps } from './month';
import { useBehind } from './useBehind';

interface Chosen {
  customerOrientPaymentId: number;
  goodsId: number;
}

export function DirectedGoods({ month, record }: FiguresProps<DirectedGoodsActivity[]>) {
  const behind = useBehind<DirectedDetail, Chosen>((chosen, size) =>
    apiRequest('/business/circle/reconciliation/goods/detail', {
      currentPage: 1,
      pageSize: size,
      supplierCompanyId: month.supplierId,
      ...chosen,
      reconMonth: month.reconMonth,
    }),
  );
  return (
    <Figures record={record}>
      {(activities) => (
        <>
          {activities.map(({ customerOrientPaymentId, name = '', reconMonth, status, itemVoList = [] }) => (
            <FieldCard
              key={customerOrientPaymentId}
              title={`活动名称：${name}`}
              lines={[
                [
                  ['月份：', reconMonth],
                  ['状态：', monthStatus(status)],
                ],
              ]}
            >
              {itemVoList.map((goods) => (
                <FigureCard
                  key={goods.goodsId}
                  onPress={() => behind.show({ customerOrientPaymentId, goodsId: goods.goodsId })}
                  lines={[
                    [['品名：', goods.goodsName]],
                    [
                      ['条码：', goods.barcode],
                      ['单位：', goods.unit],
                    ],
                    [
                      ['期初数量：', goods.number],
                      ['期末数量：', goods.lastNumber],
                    ],
                    [['当期变化量：', usedGoods(goods)]],
                  ]}
                />
              ))}
            </FieldCard>
          ))}
          <DirectedDocuments behind={behind} title="定向余货明细" />
        </>
      )}
    </Figures>
  );
}
