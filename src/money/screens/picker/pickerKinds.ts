import { type ApiResult, apiRequest, type PageResult } from '@/core/api';
import { getTypeName, jsTP, slipSettlementTP, type TypeDictionary } from '@/core/dictionaries';
import { numberOf, toFixed } from '@/core/numbers';
import type { FilterValue } from '@/core/pickers';
import type { Fact } from '@/core/ui';
import { documentKind, documentTypes, isReturn, keyOf, type Side } from '../../rules/documentKinds';
import type { OpenDocument } from '../../rules/paymentDocument';
import { financialState } from '../../rules/settlementLine';
import type { ReconcilableDocument } from '../../rules/statement';

/** For receipts, payments, sales statements and purchase statements. */
export interface PickedDocuments {
  0: OpenDocument;
  1: OpenDocument;
  3: ReconcilableDocument;
  4: ReconcilableDocument;
}
export type PickerType = keyof PickedDocuments;

interface PickerQuery {
  text: string | null;
  size: number;
  /** The chosen type of documents. */
  chosen?: FilterValue;
  params: Readonly<Record<string, unknown>>;
}

interface PickerKind<Row> {
  load: (query: PickerQuery) => Promise<ApiResult<PageResult<Row>>>;
  codeOf: (row: Row) => string;
  /** The types that the filter offers; their numbers count from 1. */
  types: readonly string[];
  facts: (row: Row) => readonly Fact[][];
}

export const partnerOf = (row: { merchantName?: string; customerName?: string; supplierName?: string }) =>
  row.merchantName || row.customerName || row.supplierName || '';

const stateIn = (states: TypeDictionary, other: string) => (state?: number) =>
  getTypeName(states, state) || other;

const statuses = ['草稿', '待确认', '待出库', '待审核', '已审核', '已分单'];
const statusOf = ({ type, status }: OpenDocument) =>
  statuses[status ?? -1] ?? (type === documentTypes.salesStatement ? '' : '错误状态');

const settlements = ['先款后货', '货到收款', '账期'];
function settlementOf(row: OpenDocument): string {
  if (isReturn('sales', row)) return '';
  const usual = row.type === documentTypes.salesStatement ? '' : '销结';
  return settlements[(row.settlement ?? 0) - 1] ?? usual;
}

function openFacts(row: OpenDocument, kind: string | undefined, state: string): Fact[][] {
  return [
    [
      ['业务员:', row.companyWorker],
      ['单据类型:', kind],
    ],
    [
      ['数量:', row.totalNumber],
      ['金额:', row.totalAmount],
    ],
    [
      ['结算状态:', state],
      ['单据状态:', statusOf(row)],
    ],
  ];
}

const receivedState = stateIn(slipSettlementTP, '其他');
const paidState = stateIn(jsTP, '错误状态');
const reconciledState = stateIn(jsTP, '无状态');

/** What the list calls a payable purchase; raw materials and statements have no name there. */
const payable = ['6/6', '5/2'];

const reconcilable = (
  side: Side,
  types: readonly string[],
  load: PickerKind<ReconcilableDocument>['load'],
): PickerKind<ReconcilableDocument> => ({
  load,
  types,
  codeOf: ({ businessCode = '' }) => businessCode,
  facts: (row) => {
    const { preTotalAmount, prePaidMoney, preTotalSub, preFinancialStatus } = row;
    const owed = numberOf(preTotalAmount) - numberOf(prePaidMoney) - numberOf(preTotalSub);
    const way = side === 'sales' ? '收' : '付';
    return [
      [
        ['业务员:', row.workerName],
        ['单据类型:', documentKind(side, row)?.name],
      ],
      [
        ['金额:', toFixed(preTotalAmount)],
        [`已${way}金额:`, toFixed(prePaidMoney)],
      ],
      [
        [`应${way}额:`, preFinancialStatus === financialState.settled ? 0 : toFixed(owed)],
        ['结算状态:', reconciledState(preFinancialStatus)],
      ],
      [['单据时间:', row.busiCreatedTime]],
    ];
  },
});

const firstPage = { currentPage: 1 } as const;

export const pickerKinds: { [Type in PickerType]: PickerKind<PickedDocuments[Type]> } = {
  0: {
    types: ['销售出库单', '销售退货单', '销售调整单', '对账单'],
    codeOf: ({ code }) => code,
    load: ({ text, size, chosen, params }) =>
      apiRequest('/payment/business/receipt/list', {
        ...firstPage,
        pageSize: size,
        keyword: text,
        queryType: chosen,
        type: 0,
        ...params,
      }),
    facts: (row) => [
      ...openFacts(row, documentKind('sales', row)?.name, receivedState(row.financialStatus)),
      [['结算方式:', settlementOf(row)]],
      [['单据时间:', row.createdTime]],
    ],
  },
  1: {
    types: ['采购入库单', '采购退货单', '原材料采购入库单', '采购对账单'],
    codeOf: ({ code }) => code,
    load: ({ text, size, chosen, params }) =>
      apiRequest('/payment/business/pay/list', {
        ...firstPage,
        pageSize: size,
        keyword: text,
        queryType: chosen,
        type: 1,
        ...params,
      }),
    facts: (row) =>
      openFacts(
        row,
        payable.includes(keyOf(row)) ? documentKind('purchase', row)?.name : '',
        paidState(row.financialStatus),
      ),
  },
  3: reconcilable('sales', ['销售出库单', '销售退货单', '销售调整单'], ({ text, size, chosen, params }) =>
    apiRequest('/business/reconciliation/business/list', {
      ...firstPage,
      pageSize: size,
      condition: text,
      type: chosen,
      ...params,
    }),
  ),
  4: reconcilable(
    'purchase',
    ['采购入库单', '采购退货出库单', '原材料采购入库单'],
    ({ text, size, chosen, params }) =>
      apiRequest('/purchase/business/reconciliation/business/list', {
        ...firstPage,
        pageSize: size,
        condition: text,
        type: chosen,
        ...params,
      }),
  ),
};
