/*
 * Shows a stored quotation, whose header and goods come from two separate requests. Each has its
 * own record, and `partsOf` turns it into parts, a refusal with retry, or nothing. The page waits
 * until neither is loading; after that one half can be shown although the other was refused.
 */
import { type RecordState, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { Refused } from '@/core/ui';
import { type DetailPart, type DetailSection, DocumentDetail } from '@/documents';
import type { Quotation, StoredQuotationItem } from '../../rules/quotation/quotation';
import { loadHeader, loadItems } from './quotationCalls';

/**
 * The percent sign is added even when the discount is missing, which then reads as a bare "%".
 */
const headerParts = (quotation: Quotation): DetailSection => [
  {
    title: { caption: '报价单名称:', text: quotation.name },
    facts: [
      [
        ['价格类型：', quotation.customerLevel],
        ['客户类型：', quotation.customerType],
      ],
      [
        ['账期：', quotation.accountPeriod],
        ['折扣率：', `${quotation.discount ?? ''}%`],
      ],
      [['生成时间：', quotation.createdTime]],
    ],
  },
];

/**
 * Margins go through `toFixed`; the prices are shown as they were stored.
 */
const linePart = (line: StoredQuotationItem): DetailPart => ({
  title: { caption: '商品：', text: line.goodsName, amount: ['供货价：', line.price] },
  facts: [
    [
      ['产品编号：', line.code],
      ['条码：', line.barcode],
    ],
    [
      ['箱规：', line.packNorms],
      ['单位：', line.unit],
    ],
    [['零售价：', line.retailPrice]],
    [
      ['毛利率：', toFixed(line.saleRatio)],
      ['零售毛利率：', toFixed(line.reatilRatio)],
    ],
  ],
});

/** The two halves of a quotation load and fail on their own. */
function partsOf<Value>(
  { state, value, msg, retry }: RecordState<Value>,
  show: (value: Value) => DetailSection,
): DetailSection {
  // The retry belongs to this half alone, so the half that did arrive is not asked for again.
  if (state === 'refused') return [<Refused key="refused" text={msg} onRetry={retry} />];
  // No value yields an empty section. An empty list of goods does count as a value and is shown as
  // zero lines.
  return value ? show(value) : [];
}

export default function QuotationDetailScreen() {
  const { id = 0 } = useRouteParams<'报价单详情'>();
  const header = useRecord(() => loadHeader(id));
  const items = useRecord(() => loadItems(id));
  // Either half can hold back the page. Afterwards the combined state is 'ready' even if the
  // header was refused, because the refusal is drawn inside its own section.
  const loading = header.state === 'loading' || items.state === 'loading';
  return (
    <DocumentDetail
      record={{ ...header, state: loading ? 'loading' : 'ready' }}
      sections={[partsOf(header, headerParts), partsOf(items, (lines) => lines.map(linePart))]}
    />
  );
}
