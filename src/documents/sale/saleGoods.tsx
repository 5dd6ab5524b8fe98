import { confirm, openSheet } from '@/core/ui';
import type { GoodsPage } from '../entry/PagedEntry';
import type { Work } from '../entry/useWork';
import { SalesGoodsPicker } from '../goodsPickers/SalesGoodsPicker';
import { SaleUnitGoodsPicker } from '../goodsPickers/SaleUnitGoodsPicker';
import { PromotionSheet } from '../parts/PromotionSheet';
import type { SaleLine } from '../rules/lines/goodsLine';
import { recountSaleLine } from '../rules/lines/saleLine';
import { type SaleDocument, saleStyles } from '../rules/sale/saleDocument';
import { lineFor, type PickedList, removeLine, replaceLine, withoutGifts } from '../rules/sale/saleLines';
import { SaleCard } from './SaleCard';
import { saleCompany } from './saleCompany';

type SalePage = GoodsPage<SaleLine>;
type Words = Pick<SalePage, 'empty' | 'sums' | 'endFrom'>;
type Changes = Pick<Work<SaleDocument>, 'document' | 'current' | 'change'>;

/** Where the goods of a document may come from. */
export function goodsFilter({ customerId, header }: SaleDocument) {
  const saleDepartId = (saleCompany().saleDepartment && header.departId) || undefined;
  return { customerId, warehouse: header.warehouseId, saleDepartId };
}

/** One of the document's own lists, without the places that new goods come from. */
function saleLines({ document, change }: Changes, name: PickedList) {
  return {
    name,
    lines: document[name],
    Card: SaleCard,
    replace: (line: SaleLine) => change((old) => replaceLine(old, line)),
    remove: (line: SaleLine): unknown => change((old) => removeLine(old, line), true),
    refill: (lines: SaleLine[], by: 'picker' | 'scanner') =>
      change((old) => ({ ...old, [name]: lines }), name !== 'gifts' && by === 'picker'),
    mark: (line: SaleLine) => lineFor(name, line),
    recount: recountSaleLine<SaleLine>,
  };
}

/** `lastLine` is asked before the last sold line goes while there are gifts; they go with it. */
export function soldGoods(work: Changes, words: Words & { lastLine?: string }): SalePage {
  const { document, current, change } = work;
  const { lastLine, ...page } = words;
  const filter = goodsFilter(document);
  const saleByCar = document.saleStyle === saleStyles.byCar ? 1 : 0;
  const sold = saleLines(work, 'sales');
  return {
    ...sold,
    ...page,
    button: '销',
    picker: (slot) => <SalesGoodsPicker type={2} showFl params={{ ...filter, saleByCar }} {...slot} />,
    scan: { type: 1, params: filter },
    remove: async (line) => {
      const { sales, gifts, promotionGifts } = current();
      const last = sales.length === 1 && gifts.length + promotionGifts.length > 0;
      if (!last || !lastLine) sold.remove(line);
      else if (await confirm({ text: lastLine, danger: true }))
        change((old) => removeLine(withoutGifts(old), line), true);
    },
    open: ({ promotionId }) => {
      const promotion = promotionId ? document.promotions?.find(({ id }) => id === promotionId) : undefined;
      if (promotion) openSheet((close) => <PromotionSheet promotion={promotion} onClose={close} />);
    },
  };
}

export function returnedGoods(work: Changes, words: Words): SalePage {
  const filter = goodsFilter(work.document);
  const saleByCar = work.document.saleStyle === saleStyles.byCar ? 1 : 0;
  return {
    ...saleLines(work, 'returns'),
    ...words,
    button: '退',
    picker: (slot) => <SalesGoodsPicker type={16} showFl params={{ ...filter, saleByCar }} {...slot} />,
    scan: { type: 2, params: filter },
  };
}

export function givenGoods(work: Changes, words: Words): SalePage {
  const filter = goodsFilter(work.document);
  return {
    ...saleLines(work, 'gifts'),
    ...words,
    given: work.document.promotionGifts,
    button: '赠',
    picker: (slot) => <SaleUnitGoodsPicker type={2} params={filter} {...slot} />,
    scan: { type: 3, params: filter, showPrice: false },
  };
}
