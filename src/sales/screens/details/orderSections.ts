import { cgjsfsTP, getTypeName, saleStyleTP } from '@/core/dictionaries';
import { numberOf, toFixed } from '@/core/numbers';
import {
  auditedBy,
  boxesOf,
  type DetailPart,
  type DetailSection,
  type SaleLine,
  type ShownFacts,
  saleAmount,
  throughAccounts,
  unlessZero,
} from '@/documents';
import { amountDue, type OrderLines, type SalesOrderPrintRecord } from '../../rules/storedOrder';

const statuses: Readonly<Record<number, string>> = {
  0: '草稿',
  1: '待确认',
  2: '待发货',
  3: '待审核',
  4: '已审核',
};

function header(order: SalesOrderPrintRecord): DetailSection {
  return [
    {
      title: { caption: '客户名称：', text: order.merchantName },
      facts: [
        [
          ['单据状态：', statuses[order.status ?? -1]],
          ['单号：', order.code],
        ],
        [
          ['结算方式：', getTypeName(cgjsfsTP, order.settlement)],
          ['销售类型：', getTypeName(saleStyleTP, order.saleStyle)],
        ],
        [
          ['出库人：', order.exPerson],
          ['出库仓库：', order.warehouseName],
        ],
        [
          ['业务员：', order.companyWorker],
          ['制单人：', order.createByName],
        ],
        [['制单时间：', order.createdTime]],
        [['联系人：', order.merchantWorker]],
        [['联系电话：', order.merchantPhone]],
        [['收货地址：', order.merchantAddress]],
      ],
    },
  ];
}

type Kind = 'sales' | 'returns' | 'gifts';

const marks: Record<Kind, string> = { sales: '[销售]', returns: '[退货]', gifts: '[赠送]' };

function priceOf(kind: Kind, { reservedNumber5, basicUnit }: SaleLine) {
  if (kind === 'gifts') return 0;
  return `${reservedNumber5 ?? ''}${kind === 'sales' ? '元' : ''}/${basicUnit ?? ''}`;
}

const linePart =
  (kind: Kind, shown: ShownFacts) =>
  (line: SaleLine, index: number): DetailPart => ({
    title: {
      number: index + 1,
      mark: marks[kind],
      text: line.goodsName,
      amount: ['金额：', kind === 'gifts' ? 0 : toFixed(saleAmount(line))],
    },
    figures: [
      ['价格：', priceOf(kind, line)],
      ['数量：', `${toFixed(line.basicNumber)} ${line.unit ?? ''}`],
      ['箱数：', boxesOf(line)],
    ],
    more: [
      shown.productCode && ['产品编码：', line.code],
      ['条码：', line.barcode],
      ['箱规：', line.packNorms],
      ['规格：', line.norms],
      kind === 'sales' && ['库存：', line.baseNumber || '0'],
      shown.productionTime && ['生产日期：', line.produceDate],
      shown.batchEnable && ['批次：', line.batch],
      ['备注：', line.note],
    ],
  });

function money(order: SalesOrderPrintRecord): DetailSection {
  const { invoice } = order;
  const invoiced = invoice === 1;
  return [
    {
      amounts: [
        ['总数量：', toFixed(order.totalNumber)],
        ['总金额：', toFixed(order.totalAmount)],
      ],
    },
    {
      facts: [
        [['备注：', order.note]],
        [['是否开发票：', invoiced ? '是' : '否']],
        [invoiced && ['抬头：', order.reservedStr1]],
        [invoiced && ['税号：', order.reservedStr2]],
      ],
    },
    {
      amounts: [
        unlessZero('满减优惠额：', order.fullCutAmount),
        unlessZero('使用的定向金额：', order.orientMoney),
      ],
    },
    { amounts: [unlessZero('优惠：', order.subCost, numberOf(order.subCost))] },
    { amounts: [unlessZero('使用资金：', order.fund), unlessZero('使用费用：', order.fees)] },
    { decides: ['应收金额：', amountDue(order)] },
    { amounts: [['已收金额：', toFixed(order.paidMoney)]] },
    ...throughAccounts('收款', order.businessAccountList),
    ...auditedBy(order),
  ];
}

/** Everything that the screen of an order tells, from top to bottom. */
export function orderSections(
  order: SalesOrderPrintRecord,
  { sales, returns, gifts }: OrderLines,
  shown: ShownFacts,
): DetailSection[] {
  return [
    header(order),
    [
      ...sales.map(linePart('sales', shown)),
      ...returns.map(linePart('returns', shown)),
      ...gifts.map(linePart('gifts', shown)),
    ],
    money(order),
  ];
}
