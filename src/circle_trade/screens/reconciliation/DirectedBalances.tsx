import { apiRequest } from '@/core/api';
import {
  type DirectedBalanceRow,
  type DirectedDetail,
  monthStatus,
  usedMoney,
} from '../../rules/reconciliation';
import { DirectedDocuments } from './DirectedDocuments';
import { FigureCard, Figures, type FiguresProps } from './month';
import { useBehind } from './useBehind';

export function DirectedBalances({ month, record }: FiguresProps<DirectedBalanceRow[]>) {
  const behind = useBehind<DirectedDetail, number>((customerOrientPaymentId, size) =>
    apiRequest('/business/circle/reconciliation/balance/detail', {
      currentPage: 1,
      pageSize: size,
      supplierCompanyId: month.supplierId,
      customerOrientPaymentId,
      reconMonth: month.reconMonth,
    }),
  );
  return (
    <Figures record={record}>
      {(balances) => (
        <>
          {balances.map((balance) => (
            <FigureCard
              key={balance.id}
              onPress={() => behind.show(balance.customerOrientPaymentId)}
              lines={[
                [['活动名称：', balance.name]],
                [
                  ['品牌：', balance.brandName],
                  ['有效期：', balance.effectDate],
                ],
                [
                  ['期初金额：', balance.money],
                  ['期末金额：', balance.lastMoney],
                ],
                [['当期发生额：', usedMoney(balance.money, balance.lastMoney)]],
                [['对账状态：', monthStatus(balance.status)]],
              ]}
            />
          ))}
          <DirectedDocuments amounts behind={behind} title="定向余额明细" />
        </>
      )}
    </Figures>
  );
}
