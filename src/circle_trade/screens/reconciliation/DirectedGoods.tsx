import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { RecordCard, type RecordFacts } from '@/core/records';
import { Facts, space } from '@/core/ui';
import {
  type DirectedDetail,
  type DirectedGoodsActivity,
  type DirectedGoodsItem,
  monthStatus,
  usedGoods,
} from '../../rules/reconciliation';
import { DirectedDocuments } from './DirectedDocuments';
import { Figures, type FiguresProps } from './month';
import { useBehind } from './useBehind';

interface Chosen {
  customerOrientPaymentId: number;
  goodsId: number;
}

const facts = (goods: DirectedGoodsItem): RecordFacts => ({
  lines: [
    [{ label: '品名：', value: goods.goodsName, as: 'name' }],
    [
      { label: '条码：', value: goods.barcode },
      { label: '单位：', value: goods.unit, as: 'word' },
    ],
    [
      { label: '期初数量：', value: goods.number, as: 'number' },
      { label: '期末数量：', value: goods.lastNumber, as: 'number' },
    ],
    [{ label: '当期变化量：', value: usedGoods(goods), as: 'number' }],
  ],
});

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
          {activities.map(({ customerOrientPaymentId, name, reconMonth, status, itemVoList = [] }) => (
            <Fragment key={customerOrientPaymentId}>
              <View style={styles.activity}>
                <Facts
                  lines={[
                    [['活动名称：', name]],
                    [
                      ['月份：', reconMonth],
                      ['状态：', monthStatus(status)],
                    ],
                  ]}
                />
              </View>
              {itemVoList.map((goods) => (
                <RecordCard
                  key={goods.goodsId}
                  row={goods}
                  facts={facts}
                  onPress={({ goodsId }) => behind.show({ customerOrientPaymentId, goodsId })}
                />
              ))}
            </Fragment>
          ))}
          <DirectedDocuments behind={behind} title="定向余货明细" />
        </>
      )}
    </Figures>
  );
}

const styles = StyleSheet.create({ activity: { paddingHorizontal: space.l + space.m, paddingTop: space.m } });
