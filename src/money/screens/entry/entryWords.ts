import { jsTP, slipSettlementTP, type TypeDictionary } from '@/core/dictionaries';
import type { EntryKind } from '../../rules/deductionInput';
import type { Side } from '../../rules/documentKinds';

/** Where the entry screens of the four documents differ: what they call things, and what they let a user do. */
export interface EntryWords {
  side: Side;
  /** After 新增 and 修改. */
  document: string;
  number: string;
  time: string;
  timePattern: string;
  partner: string;
  /** Whether a star stands before partner and worker. */
  starred: readonly [partner: boolean, worker: boolean];
  worker: string;
  noPartner: string;
  /** Once stored. */
  keepsPartner?: true;
  line: {
    code: string;
    total: string;
    discount: string;
    received: string;
    owed: string;
    fund: string;
    fees: string;
    pay?: string;
    kind: string;
    time: string;
    /** What an empty field asks for. */
    empty: string;
    /** The lines bear numbers. */
    counted?: true;
    /** The number of a document opens it. */
    linked?: true;
  };
  /** The financial states, and what any other is called. */
  states: TypeDictionary;
  otherState: string;
  discount: string;
  vouchers: string;
  /** Of them; one more is refused with words unless there are none. */
  mostVouchers: number;
  voucherLimit?: string;
}

const twoVouchers = { mostVouchers: 2, voucherLimit: '只能上传2张图片！' };
const cashStates = { states: slipSettlementTP, otherState: '其他' };
const deductions = { fund: '资金抵扣:', fees: '费用抵扣:' };
const minutes = 'yyyy-MM-dd hh:mm';

const statement = {
  number: '单号:',
  time: '时间:',
  timePattern: minutes,
  keepsPartner: true as const,
  states: jsTP,
  otherState: '无状态',
  discount: '优惠金额:',
  vouchers: '收款凭证:',
  ...twoVouchers,
};
const statementLine = {
  ...deductions,
  code: '源单号:',
  total: '单据金额:',
  discount: '优惠金额:',
  kind: '单据类型:',
  time: '单据时间:',
  empty: '请填写',
  counted: true as const,
  linked: true as const,
};

export const entryWords: Record<EntryKind, EntryWords> = {
  receipt: {
    side: 'sales',
    document: '收款单',
    number: '单号:',
    time: '时间:',
    timePattern: minutes,
    partner: '客户：',
    worker: '收款人',
    starred: [true, true],
    noPartner: '请先选择客户！',
    line: {
      code: '源单号:',
      total: '单据金额:',
      discount: '优惠额:',
      received: '已收金额:',
      owed: '应收金额:',
      ...deductions,
      pay: '本次收款:',
      kind: '单据类型:',
      time: '时间:',
      empty: '请填写',
      linked: true,
    },
    ...cashStates,
    discount: '优惠金额:',
    vouchers: '收款凭证:',
    mostVouchers: 5,
  },
  payment: {
    side: 'purchase',
    document: '付款单',
    number: '单号：',
    time: '时间：',
    timePattern: 'yyyy-MM-dd hh:mm:ss',
    partner: '供货商名称：',
    worker: '付款人',
    starred: [false, false],
    noPartner: '请先选择供货商！',
    line: {
      code: '源单号：',
      total: '单据金额：',
      discount: '优惠额：',
      received: '已付金额：',
      owed: '应付金额：',
      fund: '资金抵扣：',
      fees: '费用抵扣：',
      pay: '本次付款:',
      kind: '单据类型：',
      time: '时间：',
      empty: '请输入',
    },
    ...cashStates,
    discount: '优惠金额：',
    vouchers: '付款凭证：',
    ...twoVouchers,
  },
  salesStatement: {
    ...statement,
    side: 'sales',
    document: '销售对账单',
    partner: '客户名称：',
    worker: '对账人',
    starred: [true, true],
    noPartner: '请先选择客户！',
    line: { ...statementLine, received: '已收金额:', owed: '应收金额:' },
  },
  purchaseStatement: {
    ...statement,
    side: 'purchase',
    document: '采购对账单',
    partner: '供货商名称：',
    worker: '对账人:',
    starred: [false, false],
    noPartner: '请先选择供货商！',
    line: { ...statementLine, received: '已付金额:', owed: '应付金额:' },
  },
};
