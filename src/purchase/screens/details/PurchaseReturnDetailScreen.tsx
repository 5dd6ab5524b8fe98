import { apiRequest } from '@/core/api';
import { getTypeName, outboundTP, returnStyleTP } from '@/core/dictionaries';
import { useRouteParams } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import {
  auditedBy,
  BusinessDateRow,
  type DetailSection,
  StoredDetail,
  throughAccounts,
  unlessZero,
} from '@/documents';
import type { PurchaseReturn } from '../../rules/purchaseRecords';
import { pricedLine } from './purchaseParts';

function header(back: PurchaseReturn, id: number): DetailSection {
  return [
    {
      title: { caption: '供货商：', text: back.merchantName },
      facts: [
        [
          ['单据状态：', getTypeName(outboundTP, back.status)],
          ['退货方式：', getTypeName(returnStyleTP, back.saleStyle)],
        ],
        [
          ['出库人：', back.exPerson],
          ['采购员：', back.companyWorker],
        ],
        [
          ['退货类型：', back.reservedStr1],
          ['出库仓库：', back.warehouseName],
        ],
        [
          ['收货人：', back.merchantWorker],
          ['电话：', back.merchantPhone],
        ],
        [['收货地址：', back.merchantAddress]],
      ],
    },
    <BusinessDateRow
      key={id}
      label="退货时间"
      document={{ id, type: 2, subType: 2 }}
      value={back.reservedStr6 || back.createdTime}
    />,
  ];
}

function money(back: PurchaseReturn): DetailSection {
  return [
    { facts: [[['备注：', back.note]], [['制单人：', back.createByName]]] },
    { amounts: [unlessZero('资金上帐：', back.fund), unlessZero('费用上账：', back.fees)] },
    { decides: ['退款金额：', toFixed(back.paidMoney)] },
    ...throughAccounts('退款', back.businessAccountList),
    ...auditedBy(back),
  ];
}

function sections(back: PurchaseReturn, id: number): DetailSection[] {
  const lines = (back.businessItemList ?? []).map((line, index) =>
    pricedLine(line, index, { amount: numberOf(line.orientMoney) || undefined }),
  );
  return [header(back, id), lines, money(back)];
}

const load = (id: number) => apiRequest('/purchase/return/goods/detail', id);

export default function PurchaseReturnDetailScreen() {
  const { id } = useRouteParams<'采购退货单详情'>();
  return <StoredDetail id={id} load={load} sections={sections} share="picture" />;
}
