/*
 * Turns a stored adjustment into the sections of its detail screen: the header, one part for each
 * goods line, then the money with its accounts and audit. These are plain functions from stored
 * data to labelled values, and nothing here changes the document. The sums of a line are worked
 * out here from its two prices, while the amount due comes from the shared money figures.
 */
import { djTP, getTypeName, jsTP } from '@/core/dictionaries';
import { exact, numberOf, toFixed } from '@/core/numbers';
import {
  auditedBy,
  type DetailPart,
  type DetailSection,
  type GoodsLine,
  moneyFigures,
  type ShownFacts,
  shownFacts,
  unlessZero,
} from '@/documents';
import { accountsOf, type SalesAdjustment } from '../../rules/adjustment/salesAdjustment';

function header(stored: SalesAdjustment): DetailPart {
  return {
    title: { caption: '客户名称：', text: stored.merchantName },
    facts: [
      [
        ['单号：', stored.code],
        ['业务员：', stored.companyWorker],
      ],
      [
        ['单据状态：', getTypeName(djTP, stored.status)],
        ['结算状态：', getTypeName(jsTP, stored.financialStatus)],
      ],
      // Side by side the time would break.
      [['制单时间：', stored.createdTime]],
      [['制单人：', stored.createByName]],
      [['备注：', stored.note]],
    ],
  };
}

/**
 * Takes the display settings first and returns the mapper, so all lines of one detail follow the
 * same settings. A setting that is off leaves a falsy entry in place of its row.
 */
const linePart =
  (shown: ShownFacts) =>
  (line: GoodsLine, index: number): DetailPart => {
    const { goodsName, reservedNumber3, reservedNumber5 } = line;
    // The new price less the old one, so a reduction is negative. With 10 before, 8.5 now and a
    // number of 4, this gives -1.5 and the line's amount is -6. Both stay blank for a line without
    // a goods name.
    const apart = exact(numberOf(reservedNumber5) - numberOf(reservedNumber3));
    return {
      title: {
        number: index + 1,
        caption: '名称：',
        text: goodsName,
        amount: ['差额(元)：', goodsName ? toFixed(exact(apart * numberOf(line.number))) : ''],
      },
      figures: [
        ['原售价：', reservedNumber3],
        ['现售价：', toFixed(reservedNumber5)],
        ['补差价：', goodsName ? toFixed(apart) : ''],
        ['数量：', `${toFixed(line.basicNumber)}/${line.unit ?? ''}`],
        ['箱数：', line.numberStr],
      ],
      more: [
        shown.productCode && ['产品编码：', line.code],
        ['条码：', line.barcode],
        ['箱规：', line.packNorms],
        ['规格：', line.norms],
        ['生产日期：', line.produceDate],
        ['可用库存：', line.baseNumber],
        shown.batchEnable && ['批次：', line.batch],
        ['保质期：', line.days],
        ['备注：', line.note],
      ],
    };
  };

/**
 * The amount due is recomputed from total, discount, fund and fees instead of being read from the
 * document. Each receiving account adds a part of its own, so without accounts the audit part
 * follows the paid sum directly.
 */
function money(stored: SalesAdjustment): DetailSection {
  const { totalAmount, subCost, fund, fees } = stored;
  return [
    {
      amounts: [
        ['总金额：', toFixed(totalAmount)],
        ['优惠金额：', toFixed(subCost)],
      ],
    },
    { amounts: [unlessZero('资金上帐：', fund), unlessZero('费用上账：', fees)] },
    { decides: ['应收款：', toFixed(moneyFigures({ totalAmount, subCost, fund, fees }).orderDebt)] },
    { amounts: [['已收款：', toFixed(stored.paidMoney)]] },
    ...accountsOf(stored).map(
      ({ money: received, accountName }): DetailPart => ({
        amounts: [
          ['收款账户：', accountName],
          ['收款金额：', received],
        ],
      }),
    ),
    ...auditedBy(stored),
  ];
}

/** Everything that the screen of an adjustment tells, from top to bottom. */
export function adjustmentSections(stored: SalesAdjustment): DetailSection[] {
  // A document without an item list gets an empty goods section, which keeps the money in third
  // place.
  return [[header(stored)], (stored.itemList ?? []).map(linePart(shownFacts())), money(stored)];
}
