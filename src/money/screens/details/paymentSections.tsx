import { getTypeName, zhTP } from '@/core/dictionaries';
import { exact, numberOf, toFixed } from '@/core/numbers';
import type { Fact } from '@/core/ui';
import type { DetailPart, DetailSection } from '@/documents';
import { documentKind, isReturn } from '../../rules/documentKinds';
import type { PaymentAccount, PaymentDocument, PaymentItem } from '../../rules/paymentDocument';
import { paymentStatus } from '../../rules/paymentEntry';
import { sumOf } from '../../rules/settlementLine';
import { Vouchers } from './Vouchers';

const deductions = ({ busiFund, busiFees }: PaymentItem) => [
  ['资金抵扣:', toFixed(busiFund)] as const,
  ['费用抵扣:', toFixed(busiFees)] as const,
];

const owedOn = ({ money = 0, busiFund, busiFees }: PaymentItem) =>
  toFixed(exact(money - numberOf(busiFund) - numberOf(busiFees)));

function sums(stored: PaymentDocument, way: '收' | '付'): DetailPart[] {
  const { paymentItemList = [], payableMoney, discount, paidMoney } = stored;
  return [
    { amounts: [['合计:'], [`应${way}合计:`, toFixed(payableMoney)]] },
    {
      amounts: [
        ['资金抵扣:', toFixed(sumOf(paymentItemList, ({ busiFund }) => busiFund))],
        ['费用抵扣:', toFixed(sumOf(paymentItemList, ({ busiFees }) => busiFees))],
      ],
    },
    {
      amounts: [
        ['优惠金额:', toFixed(discount)],
        [`${way}款金额:`, toFixed(paidMoney)],
      ],
    },
  ];
}

const accountPart = (account: PaymentAccount, more: readonly (readonly Fact[])[]): DetailPart => ({
  title: { caption: '账户简称:', text: account.accountName, amount: ['付款金额:', toFixed(account.money)] },
  facts: more,
});

const vouchers = ({ paymentReceiptVoList = [] }: PaymentDocument): DetailSection => [
  <Vouchers key="vouchers" caption="付款凭证:" vouchers={paymentReceiptVoList} />,
];

function receivedItem(item: PaymentItem, index: number): DetailPart {
  const kind = isReturn('sales', item) ? '销售退货单入库单' : documentKind('sales', item)?.name;
  return {
    title: { number: index + 1, caption: '源单号:', text: item.busiCode },
    facts: [
      [
        ['单据金额:', toFixed(item.busiTotalAmount)],
        ['优惠额:', toFixed(item.busiDiscount)],
      ],
      [
        ['已收金额:', toFixed(item.fund)],
        ['应收金额:', owedOn(item)],
      ],
      deductions(item).filter(([, amount]) => amount !== 0),
      [
        ['本次收款:', toFixed(item.paidMoney)],
        ['单据类型:', kind],
      ],
      [['时间:', item.busiCreatedTime]],
    ],
  };
}

export const receiptSections = (stored: PaymentDocument): DetailSection[] => [
  [
    {
      title: { caption: '客户:', text: stored.partnerName },
      facts: [
        [['单号:', stored.code]],
        [['收款时间:', stored.createdTime]],
        [
          ['制单人:', stored.createdWorker],
          ['收款人:', stored.workerName],
        ],
        [['收款单状态:', stored.status === paymentStatus.audited ? '已审核' : '待审核']],
      ],
    },
    { decides: ['收款金额:', toFixed(stored.paidMoney)] },
  ],
  (stored.paymentItemList ?? []).map(receivedItem),
  [
    ...(stored.paymentAccountList ?? []).map((account) =>
      accountPart(account, [
        account.accountNumber ? [['结算账号:', account.accountNumber]] : [],
        [['账户类型:', getTypeName(zhTP, account.accountType)]],
        [['备注:', account.note]],
      ]),
    ),
    ...sums(stored, '收'),
  ],
  vouchers(stored),
];

const paidItem = (item: PaymentItem): DetailPart => ({
  title: { caption: '源单号:', text: item.busiCode },
  facts: [
    [['时间:', item.createdTime]],
    [
      ['单据金额:', toFixed(item.busiTotalAmount)],
      ['优惠额:', toFixed(item.busiDiscount)],
    ],
    [
      ['已付金额:', toFixed(item.fund)],
      ['应付金额:', owedOn(item)],
    ],
    deductions(item),
    [
      ['本次付款:', toFixed(item.paidMoney)],
      ['单据类型:', documentKind('purchase', item)?.name],
    ],
  ],
});

export const paymentSections = (stored: PaymentDocument): DetailSection[] => [
  [
    {
      title: { caption: '供货商:', text: stored.partnerName },
      facts: [
        [['单号:', stored.code]],
        [['时间:', stored.createdTime]],
        [
          ['制单人:', stored.createdWorker],
          ['付款人:', stored.workerName],
        ],
        [['备注:', stored.note]],
      ],
    },
    { decides: ['付款金额:', toFixed(stored.paidMoney)] },
  ],
  (stored.paymentItemList ?? []).map(paidItem),
  [
    ...(stored.paymentAccountList ?? []).map((account) =>
      accountPart(account, [
        [
          ['结算账号:', account.accountNumber],
          ['账户类型:', getTypeName(zhTP, account.accountType)],
        ],
        [['备注:', account.remarks]],
      ]),
    ),
    ...sums(stored, '付'),
  ],
  vouchers(stored),
];
