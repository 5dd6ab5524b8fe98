import { getTypeName } from '@/core/dictionaries';
import { numberOf, toFixed } from '@/core/numbers';
import type { Fact } from '@/core/ui';
import type { DetailPart, DetailSection } from '@/documents';
import {
  type CustomerExpense,
  type CustomerExpenseGoods,
  expenseState,
  expenseStates,
  expenseType,
  promotionTypes,
} from '../../rules/expense/customerExpense';
import { madeUp } from '../../rules/expense/expenseApplication';
import { Vouchers } from '../details/Vouchers';

/** The step that the screen was opened for; without one it tells only what all expenses have. */
export interface OpenedFor {
  status?: number;
  type?: number;
}

const none = '无';
const money = (value: CustomerExpenseGoods['money']) => toFixed(value).toFixed(2);

function goodsPart(goods: CustomerExpenseGoods, promotion: boolean): DetailPart {
  const name = { caption: '品名：', text: goods.goodsName || none };
  if (!promotion) return { title: name };
  return {
    title: name,
    facts: [
      [
        ['数量：', goods.number || 0],
        ['补差单价： ', goods.money ? money(goods.money) : 0],
        ['补差合计：', money(madeUp(goods))],
      ],
    ],
  };
}

function head(expense: CustomerExpense, type?: number): DetailSection {
  const { customerName, code, costGoodsVoList = [], receiptList = [], voucherList = [] } = expense;
  const promotion = type === expenseType.promotion;
  const storeEntry = type === expenseType.storeEntry;
  return [
    {
      title: { caption: '经销商名称:', text: customerName || none },
      facts: [[['费用编号：', code || none]]],
    },
    ...(promotion || storeEntry
      ? [
          { facts: [[[promotion ? '促销商品:' : '进场商品:'] as const]] },
          ...costGoodsVoList.map((goods) => goodsPart(goods, promotion)),
        ]
      : []),
    ...(storeEntry
      ? [
          <Vouchers key="receipt" height={70} caption="收货单：" vouchers={receiptList} />,
          <Vouchers key="voucher" height={70} caption="扣款凭证：" vouchers={voucherList} />,
        ]
      : []),
  ];
}

const rebateFacts = (expense: CustomerExpense): Fact[][] => [
  [
    ['返利比例：', expense.ratio || '0'],
    ['最低销售额：', expense.salesMoney || '0'],
  ],
  [['返利商品：', expense.rebateProduct]],
  [['活动日期：', `${expense.startDate ?? ''}--${expense.endDate ?? ''}`]],
  [['备注：', expense.note]],
];

const promotionFacts = ({ subType, startDate }: CustomerExpense): Fact[] => [
  ['促销类型：', getTypeName(promotionTypes, subType)],
  ['日期：', startDate || none],
];

function body(
  expense: CustomerExpense,
  { status, type }: OpenedFor,
  typed: readonly DetailPart[],
): DetailSection {
  const { applyMoney, auditMoney, costMoney } = expense;
  return [
    {
      facts: [
        [['活动名称：', expense.activityName || none]],
        ...(type === expenseType.rebate ? rebateFacts(expense) : []),
        [['业务员：', expense.worker || none]],
        type === expenseType.promotion ? promotionFacts(expense) : [],
        [['申请时间：', expense.createdTime || none]],
      ],
    },
    { decides: ['申请金额：', numberOf(applyMoney)] },
    {
      amounts: [
        ['审批金额：', numberOf(auditMoney)],
        ['上账金额：', numberOf(costMoney)],
      ],
    },
    {
      facts: [
        [['上账时间：', expense.costTime || none]],
        [
          ['批复人：', expense.replyer || none],
          ['批复时间：', expense.replyTime || none],
        ],
        status === expenseState.audit
          ? []
          : [
              ['审核人：', expense.auditor || none],
              ['审核时间：', expense.auditTime || none],
            ],
        [
          ['营销部门：', expense.departName || none],
          ['费用状态：', getTypeName(expenseStates, expense.status)],
        ],
      ],
    },
    ...typed,
    { facts: [[['备注：', expense.note || none]]] },
  ];
}

/** A stored expense; `typed` are the fields of the step that waits. */
export const expenseSections = (
  expense: CustomerExpense,
  opened: OpenedFor,
  typed: readonly DetailPart[],
): DetailSection[] => [head(expense, opened.type), body(expense, opened, typed)];
