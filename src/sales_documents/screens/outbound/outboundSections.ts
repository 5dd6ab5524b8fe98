/*
 * Turns a stored sales out-bound document into the sections its screen shows, in reading order:
 * header, day of leaving, goods and money. The stored values are only read; captions for coded
 * values come from the shared dictionaries. `outboundSections` puts the pieces together, and only
 * the day section receives `reload`, as it is the one built with the document's id as well.
 */
import { cgjsfsTP, getTypeName, outboundTP, saleStyleTP } from '@/core/dictionaries';
import { toFixed } from '@/core/numbers';
import {
  auditedBy,
  type DetailPart,
  type DetailSection,
  getPromotionNote,
  moneyFigures,
  shownFacts,
  throughAccounts,
  toDisplayLines,
  unlessZero,
} from '@/documents';
import type { SalesOutbound } from '../../rules/outbound/salesOutbound';
import { changedDay } from '../changedDay';
import { soldLine } from '../soldLine';

/**
 * Each inner array of `facts` is one group of caption and value pairs, so moving a pair between
 * arrays regroups it. The customer's name is given twice, as title and as fact.
 */
function header(stored: SalesOutbound): DetailPart {
  return {
    title: { caption: '客户名称：', text: stored.merchantName },
    facts: [
      [['出库人：', stored.exPerson]],
      [
        ['单据状态：', getTypeName(outboundTP, stored.status)],
        ['单号：', stored.code],
      ],
      [
        ['结算方式：', getTypeName(cgjsfsTP, stored.settlement)],
        ['销售类型：', getTypeName(saleStyleTP, stored.saleStyle)],
      ],
      [['客户名称：', stored.merchantName]],
      [
        ['制单人：', stored.companyWorker],
        ['联系人：', stored.merchantWorker],
      ],
      [['联系电话：', stored.merchantPhone]],
      [['制单时间：', stored.createdTime]],
      [['收货地址：', stored.merchantAddress]],
    ],
  };
}

/**
 * Takes most amounts straight from the record, but the amount due comes from `moneyFigures`. Title
 * and tax number depend on `invoice` being exactly the number 1: for 0 or a missing value both
 * entries become `false` in place of a pair.
 */
function money(stored: SalesOutbound): DetailSection {
  const invoiced = stored.invoice === 1;
  return [
    {
      facts: [
        [['备注：', stored.note]],
        [['是否开发票：', invoiced ? '是' : '否']],
        [invoiced && ['抬头：', stored.reservedStr1]],
        [invoiced && ['税号：', stored.reservedStr2]],
      ],
    },
    { amounts: [['总金额：', toFixed(stored.totalAmount)], unlessZero('优惠金额：', stored.subCost)] },
    {
      amounts: [unlessZero('满减金额：', stored.fullCutAmount), unlessZero('定向折扣：', stored.orientMoney)],
    },
    { amounts: [unlessZero('使用资金：', stored.fund), unlessZero('使用费用：', stored.fees)] },
    { decides: ['应收金额：', toFixed(moneyFigures(stored).orderDebt)] },
    { amounts: [['已收金额：', toFixed(stored.paidMoney)]] },
    ...throughAccounts('收款', stored.businessAccountList),
    ...auditedBy(stored),
  ];
}

/** Everything that the screen of an out-bound document tells, from top to bottom. */
export function outboundSections(stored: SalesOutbound, id: number, reload: () => void): DetailSection[] {
  // A record without `items` is treated as one with no goods, which leaves the third section empty
  // and the money still fourth.
  const lines = toDisplayLines(stored.items ?? []);
  return [
    [header(stored)],
    [changedDay('出库时间', { id, type: 5, subType: 1 }, stored, reload)],
    lines.map(soldLine(shownFacts(), { mark: getPromotionNote, per: ' ' })),
    money(stored),
  ];
}
