import { getTypeName, outboundTP, slipSettlementTP } from '@/core/dictionaries';
import { toFixed } from '@/core/numbers';
import {
  auditedBy,
  type DetailPart,
  type DetailSection,
  shownFacts,
  throughAccounts,
  toDisplayLines,
  unlessZero,
} from '@/documents';
import { returnStyleOf, type SalesReturn } from '../../rules/return/salesReturn';
import { changedDay } from '../changedDay';
import { soldLine } from '../soldLine';

function header(stored: SalesReturn): DetailPart {
  return {
    title: { caption: '客户名称：', text: stored.merchantName },
    facts: [
      [['入库人：', stored.exPerson]],
      [
        ['单据状态：', getTypeName(outboundTP, stored.status)],
        ['单号：', stored.code],
      ],
      [['退货方式：', returnStyleOf(stored.saleStyle)]],
      [['客户名称：', stored.merchantName]],
      [
        ['业务员：', stored.companyWorker],
        ['制单人：', stored.createByName],
      ],
      [['入库仓库：', stored.warehouseName]],
      [['结算状态：', getTypeName(slipSettlementTP, stored.financialStatus) || '其他']],
      [['制单时间：', stored.createdTime]],
    ],
  };
}

function money(stored: SalesReturn): DetailSection {
  return [
    { facts: [[['备注：', stored.note]]] },
    { amounts: [unlessZero('资金上帐：', stored.fund), unlessZero('费用上账：', stored.fees)] },
    { amounts: [['折价：', toFixed(stored.subCost)]] },
    { decides: ['退款金额：', toFixed(stored.paidMoney)] },
    ...throughAccounts('退款', stored.businessAccountList),
    ...auditedBy(stored),
  ];
}

/** Everything that the screen of a return tells, from top to bottom. */
export function returnSections(stored: SalesReturn, id: number, reload: () => void): DetailSection[] {
  const lines = toDisplayLines(stored.saleBusinessItemVoList ?? []);
  return [
    [header(stored)],
    [changedDay('退货时间', { id, type: 4 }, stored, reload)],
    lines.map(soldLine(shownFacts(), { per: '/' })),
    money(stored),
  ];
}
