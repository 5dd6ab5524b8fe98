/** Sales documents are settled by customers, purchase documents by us. */
export type Side = 'sales' | 'purchase';

const kinds = {
  sales: {
    '5/1': { name: '销售出库单', detail: '销售出库单详情' },
    '6/7': { name: '销售退货入库单', detail: '销售退货单详情' },
    '11': { name: '销售调整单', detail: '销售调整单详情' },
    '202': { name: '对账单', detail: '销售对账单详情' },
  },
  purchase: {
    '6/6': { name: '采购入库单', detail: '采购入库单详情' },
    '5/2': { name: '采购退货出库单', detail: '采购退货单详情' },
    // Its detail is for the office only.
    '10/6': { name: '原材料采购入库单', detail: undefined },
    '203': { name: '采购对账单', detail: '采购对账单详情' },
  },
} as const;

type Kinds = typeof kinds;
export type KindKey = { [S in Side]: keyof Kinds[S] }[Side];
type DocumentKind = Kinds['sales'][keyof Kinds['sales']] | Kinds['purchase'][keyof Kinds['purchase']];

interface Typed {
  type?: number;
  subType?: number;
}

/** Documents that are known by their type alone. */
export const documentTypes = { adjustment: 11, salesStatement: 202, purchaseStatement: 203 } as const;
const typeAlone: readonly number[] = Object.values(documentTypes);

export const keyOf = ({ type = 0, subType }: Typed): string =>
  typeAlone.includes(type) ? `${type}` : `${type}/${subType}`;

/** What a document is to its side of the business; nothing for kinds that do not belong there. */
export function documentKind(side: Side, document: Typed): DocumentKind | undefined {
  return (kinds[side] as Record<string, DocumentKind>)[keyOf(document)];
}

const returns: Record<Side, KindKey> = { sales: '6/7', purchase: '5/2' };

/** Money of a return goes the other way. */
export const isReturn = (side: Side, document: Typed): boolean => keyOf(document) === returns[side];
