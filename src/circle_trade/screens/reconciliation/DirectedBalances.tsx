import { apiRequest } from '@/core/api';
import { RecordCard, type RecordFacts } from '@/core/records';
import {
  type DirectedBalanceRow,
  type DirectedDetail,
  monthStatus,
  usedMoney,
} from '../../rules/reconciliation';
import { DirectedDocuments } from './DirectedDocuments';
import { Figures, type FiguresProps } from './month';
import { useBehind } from './useBehind';

const facts = (balance: DirectedBalanceRow): RecordFacts => ({
  lines: [
    [{ label: '活动名称：', value: balance.name, as: 'name' }],
    [
      { label: '品牌：', value: balance.brandName, as: 'word' },
      { label: '有效期：', value: balance.effectDate },
    ],
    [
      { label: '期初金额：', value: balance.money, as: 'number' },
      { label: '期末金额：', value: balance.lastMoney, as: 'number' },
    ],
    [
      { label: '当期发生额：', value: usedMoney(balance.money, balance.lastMoney), as: 'number' },
      { label: '对账状态：', value: monthStatus(balance.status), as: 'word' },
    ],
  ],
});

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
            <RecordCard
              key={balance.id}
              row={balance}
              facts={facts}
              onPress={() => behind.show(balance.customerOrientPaymentId)}
            />
          ))}
          <DirectedDocuments amounts behind={behind} title="定向余额明细" />
        </>
      )}
    </Figures>
  );
}
