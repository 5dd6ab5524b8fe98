import { getGoodsKey } from '@/core/keys';
import { toFixed } from '@/core/numbers';
import {
  type GoodsCardProps,
  type GoodsPage,
  givenGoods,
  goodsFilter,
  linesIn,
  SaleCard,
  type SaleDocument,
  type SaleLine,
  SalesGoodsPicker,
  SaleUnitGoodsPicker,
  soldGoods,
  type Work,
} from '@/documents';
import {
  type GrossMarginThreshold,
  hasMargin,
  isGrossMarginFlagged,
} from '../../rules/outbound/marginFilter';

type Card = GoodsCardProps<SaleLine>;

const CardWithMargin = (props: Card) => <SaleCard {...props} canViewArrivePrice={hasMargin(props.line)} />;
const CardWithoutPrice = (props: Card) => <SaleCard {...props} editPrice={0} />;

const flagged = '#fbb7b7';

interface Sight {
  /** Whether the user may see prices, and the cost of the goods. */
  priced: boolean;
  seesCost: boolean;
  marked?: GrossMarginThreshold;
}

const emptyPage = (customerId: number, page: string) =>
  customerId ? `暂无${page}商品数据,请点击下方按钮添加数据` : '请先选择客户！';

/** The lists hold what the user put there, whatever mark their lines were stored with. */
export function soldPage(
  work: Pick<Work<SaleDocument>, 'document' | 'current' | 'change'>,
  { priced, seesCost, marked }: Sight,
): GoodsPage<SaleLine> {
  const { document } = work;
  const { header, sales, customerId } = document;
  const { replace, remove } = linesIn(work, 'sales');
  const params = goodsFilter(document);
  const page: GoodsPage<SaleLine> = {
    ...soldGoods(work, {
      endFrom: 1,
      empty: emptyPage(customerId, '销售'),
      sums: { title: '销售合计', quantity: header.totalNumber, amount: toFixed(header.totalAmount) },
    }),
    replace,
    remove,
    scan: undefined,
    picker: (slot) => <SalesGoodsPicker type={6} params={params} {...slot} />,
    colorOf: marked && ((line) => (isGrossMarginFlagged(line, marked) ? flagged : undefined)),
  };
  if (priced) return seesCost ? { ...page, Card: CardWithMargin } : page;
  const known = new Set(sales.map(getGoodsKey));
  return {
    ...page,
    Card: CardWithoutPrice,
    sums: { ...page.sums, amount: undefined },
    picker: (slot) => <SaleUnitGoodsPicker type={6} params={params} {...slot} />,
    // New goods get their price from someone who may see it.
    mark: (line) => ({ ...line, gift: 0, price: known.has(getGoodsKey(line)) ? line.price : 0 }),
  };
}

/** Gifts of promotions stand among the others, and picked anew they count as given by hand. */
export function givenPage(
  work: Pick<Work<SaleDocument>, 'document' | 'current' | 'change'>,
): GoodsPage<SaleLine> {
  const { header, customerId } = work.document;
  const { replace, remove } = linesIn(work, 'gifts');
  return {
    ...givenGoods(work, {
      endFrom: 1,
      empty: emptyPage(customerId, '赠品'),
      sums: { title: '赠品合计', quantity: header.addProNumber },
    }),
    replace,
    remove,
    given: undefined,
    scan: undefined,
  };
}
