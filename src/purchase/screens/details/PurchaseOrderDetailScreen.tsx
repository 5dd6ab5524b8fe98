import { cgjsfsTP, getTypeName, outboundTP } from '@/core/dictionaries';
import { useRouteParams } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import {
  auditedBy,
  type DetailPart,
  type DetailSection,
  type GoodsLine,
  StoredDetail,
  shownFacts,
  stockLineFacts,
  throughAccounts,
  unlessZero,
} from '@/documents';
import { loadOrder, type ReadableOrder } from '../loadOrder';
import { amountOf, Voucher } from './purchaseParts';

function header(order: ReadableOrder): DetailSection {
  return [
    {
      title: { caption: '客户名称：', text: order.merchantName },
      facts: [
        [
          ['单据状态：', getTypeName(outboundTP, order.status)],
          ['单号：', order.code],
        ],
        [
          ['结算方式：', getTypeName(cgjsfsTP, order.settlement)],
          ['采购员：', order.companyWorker],
        ],
        [
          ['入库人：', order.exPerson],
          ['入库仓库：', order.warehouseName],
        ],
        [['制单时间：', order.createdTime]],
        [['制单人：', order.createByName]],
        [
          ['联系人：', order.merchantWorker],
          ['联系电话：', order.merchantPhone],
        ],
        [['收货地址：', order.merchantAddress]],
      ],
    },
  ];
}

/** In the order in which they are shown. */
const groups = [
  { gift: 0, mark: '[采购]' },
  { gift: 2, mark: '[退货]' },
  { gift: 1, mark: '[赠送]' },
];

function lines({ itemVoList }: ReadableOrder): DetailPart[] {
  const shown = shownFacts();
  const linePart = (line: GoodsLine, index: number, mark: string): DetailPart => ({
    title: { number: index + 1, mark, text: line.goodsName, amount: ['金额：', amountOf(line)] },
    figures: [
      ['价格：', toFixed(line.price)],
      ['数量：', `${line.basicNumber ?? ''} ${line.unit ?? ''}`],
      ['箱数：', line.numberStr],
    ],
    more: stockLineFacts(line, shown),
  });
  return groups.flatMap(({ gift, mark }) =>
    itemVoList
      .filter((line) => numberOf(line.gift) === gift)
      .map((line, index) => linePart(line, index, mark)),
  );
}

function money(order: ReadableOrder): DetailSection {
  return [
    { facts: [[['备注：', order.note]]] },
    {
      amounts: [
        ['总数量：', toFixed(order.totalNumber)],
        ['总金额：', toFixed(order.totalAmount)],
      ],
    },
    { amounts: [unlessZero('使用的定向金额：', order.orientMoney)] },
    { amounts: [unlessZero('采购花费：', order.otherFees), unlessZero('优惠金额：', order.subCost)] },
    { amounts: [unlessZero('使用资金：', order.fund), unlessZero('使用费用：', order.fees)] },
    ...throughAccounts('付款', order.businessAccountList),
    ...auditedBy(order),
  ];
}

const sections = (order: ReadableOrder): DetailSection[] => [
  header(order),
  lines(order),
  money(order),
  [<Voucher key="voucher" caption="凭证：" url={order.reservedStr8} />],
];

export default function PurchaseOrderDetailScreen() {
  const { id } = useRouteParams<'采购单详情'>();
  return <StoredDetail id={id} load={loadOrder} sections={sections} share="picture" />;
}
