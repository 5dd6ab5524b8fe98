import { apiRequest } from '@/core/api';
import { cgdjTP, cgjsfsTP, getTypeName } from '@/core/dictionaries';
import { useRouteParams } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import {
  BusinessDateRow,
  type DetailSection,
  getOrientedNote,
  StoredDetail,
  throughAccounts,
  unlessZero,
} from '@/documents';
import type { PurchaseReceipt } from '../../rules/purchaseRecords';
import { pricedLine, Voucher } from './purchaseParts';

const settlements: Readonly<Record<number, string>> = { 1: '待结算', 2: '待对账', 3: '已结算' };

function header(receipt: PurchaseReceipt, id: number): DetailSection {
  return [
    {
      title: { caption: '供货商：', text: receipt.merchantName },
      facts: [
        [
          ['单据状态：', getTypeName(cgdjTP, receipt.status) || '其他'],
          ['单号：', receipt.code],
        ],
        [
          ['入库人：', receipt.exPerson],
          ['入库仓库：', receipt.warehouseName],
        ],
        [['采购员：', receipt.companyWorker]],
        [['制单时间：', receipt.createdTime]],
      ],
    },
    <BusinessDateRow
      key={id}
      label="入库时间"
      document={{ id, type: 6, subType: 6 }}
      value={receipt.reservedStr6 || receipt.createdTime}
    />,
  ];
}

function money(receipt: PurchaseReceipt): DetailSection {
  const { totalAmount, subCost, orientMoney } = receipt;
  const payable = numberOf(totalAmount) - numberOf(subCost) - numberOf(orientMoney);
  return [
    {
      facts: [
        [['备注：', receipt.note]],
        [
          ['结算方式：', getTypeName(cgjsfsTP, receipt.settlement) || '其他'],
          ['制单人：', receipt.createByName],
        ],
        [['结算状态：', settlements[receipt.financialStatus ?? 0] ?? '其他']],
      ],
    },
    {
      amounts: [
        ['订单金额：', toFixed(totalAmount)],
        ['优惠金额：', toFixed(subCost)],
      ],
    },
    { decides: ['应付金额：', toFixed(payable)] },
    { amounts: [unlessZero('使用资金：', receipt.fund), unlessZero('使用费用：', receipt.fees)] },
    { amounts: [['采购费用：', toFixed(receipt.otherFees)]] },
    ...throughAccounts('退款', receipt.businessAccounts),
    <Voucher key="voucher" caption="入库凭证：" url={receipt.reservedStr8} />,
  ];
}

function sections(receipt: PurchaseReceipt, id: number): DetailSection[] {
  const lines = (receipt.items ?? []).map((line, index) =>
    pricedLine(line, index, { note: getOrientedNote(line) }),
  );
  return [header(receipt, id), lines, money(receipt)];
}

const load = (id: number) => apiRequest('/inventory/inbound/purchase/detail', { id });

export default function PurchaseReceiptDetailScreen() {
  const { id } = useRouteParams<'采购入库单详情'>();
  return <StoredDetail id={id} load={load} sections={sections} share="picture" />;
}
