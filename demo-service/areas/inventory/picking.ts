import type { BodyOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import type { PickingGoods } from '../../../src/inventory';
import {
  type BookDocument,
  findDocument,
  headerOf,
  linesOf,
  saveDocument,
  searchDocuments,
  sum,
} from '../../books';
import { type Context, handlers, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';

/** What was picked for one line of a document, as it was ordered then. */
interface Picked {
  ordered: string;
  items: NonNullable<PickingGoods['items']>;
}

const waiting = 2;
const gone = '单据已变化或已出库';

/** A changed order numbers its lines anew: what was picked under a number may not be what stands there now. */
const orderedAs = ({ id, goodsId, basicNumber }: BookDocument['lines'][number]) =>
  `${id}_${goodsId}_${numberOf(basicNumber)}`;

const pickedOf = (company: Company) => company.table<Picked>('pickedGoods', () => []);

function goodsOf(company: Company, document: BookDocument): PickingGoods[] {
  const picked = new Map(pickedOf(company).map(({ ordered, items }) => [ordered, items]));
  return linesOf(company, document, 'sale').map((line, index) => {
    const { sgpbs: _, url: __, ...goods } = line;
    const { barcode, price, basicNumber, produceDate, basicUnit, reservedNumber5 } = goods;
    const unit = basicUnit ?? goods.unit;
    const ordered = { unit, basicNumber, produceDate, barcode, price, reservedNumber5 };
    const done = picked.get(orderedAs(line));
    return { ...goods, unit, index: index + 1, done: Boolean(done), items: done ?? [ordered] };
  });
}

const lineOf = ({ lines }: BookDocument, { id, goodsId }: PickingGoods) =>
  lines.find((line) => line.id === id && line.goodsId === goodsId);

const documentOf = (company: Company, goods: PickingGoods) =>
  company.documents.find(
    (one) => one.kind === 'salesOutbound' && one.status === waiting && lineOf(one, goods),
  );

/** Stores what was picked of one goods; without a document there is nothing to pick for. */
function checkOut(company: Company, document: BookDocument, goods: PickingGoods): void {
  const line = lineOf(document, goods);
  if (!line) return;
  const { items: sent = [] } = goods;
  const ordered = orderedAs(line);
  const picked = pickedOf(company);
  // A row may be picked in another unit than it was ordered in: its number and price are for that one.
  const items = sent.map((item) => ({ ...item, unit: item.basicUnit ?? item.unit }));
  const stored = picked.find((one) => one.ordered === ordered);
  if (stored) stored.items = items;
  else picked.push({ ordered, items });
}

/** The document with what was picked: a line for each production date, paid for as far as it was delivered. */
function deliver(entering: Context, document: BookDocument): void {
  const goods = goodsOf(entering.company, document);
  const short = sum(
    goods.map(({ items = [], basicNumber, price, gift }) => {
      const missing = numberOf(basicNumber) - sum(items.map((item) => item.basicNumber));
      return gift === 1 ? 0 : missing * numberOf(price);
    }),
  );
  const lines = document.lines.flatMap((line, place) =>
    (goods[place]?.items ?? []).map(({ unit, ...item }) => ({
      ...line,
      ...item,
      basicUnit: unit,
      id: undefined,
    })),
  );
  const totalAmount = numberOf(document.totalAmount) - short;
  saveDocument(
    entering,
    'salesOutbound',
    { id: document.id, status: 4, totalAmount },
    lines.filter(({ basicNumber }) => numberOf(basicNumber)),
  );
}

function finish(goods: BodyOf<'/inventory/outbound/sale/ex/goods/check/out/save'>, entering: Context) {
  const { company } = entering;
  const document = documentOf(company, goods);
  if (!document) return refuse<null>(gone);
  const open = goodsOf(company, document).filter(({ id, done }) => !done && id !== goods.id).length;
  if (open > 0) return refuse<null>(`还有${open}个商品没有拣货，不能完成出库`);
  checkOut(company, document, goods);
  deliver(entering, document);
  return reply(null);
}

export const pickingHandlers = handlers({
  '/inventory/outbound/sale/ex/list': ({ pageSize, ...asked }, { company }) =>
    reply(
      searchDocuments(company, 'salesOutbound', { ...asked, status: waiting })
        .slice(0, pageSize)
        .map((document) => {
          const goods = goodsOf(company, document);
          const doneSize = goods.filter(({ done }) => done).length;
          return { ...headerOf(document), doneSize, exSize: goods.length };
        }),
    ),
  '/inventory/outbound/sale/ex/goods/list': ({ businessId }, { company }) => {
    const document = findDocument(company, businessId, 'salesOutbound');
    return document?.status === waiting ? reply(goodsOf(company, document)) : refuse(gone);
  },
  '/inventory/outbound/sale/ex/detail/byBarcode': ({ barcode, businessId }, { company }) => {
    const document = findDocument(company, businessId, 'salesOutbound');
    if (document?.status !== waiting) return refuse(gone);
    return reply(
      goodsOf(company, document).filter(
        (goods) => goods.barcode === barcode || goods.gus?.some((unit) => unit.barcode === barcode),
      ),
    );
  },
  '/inventory/outbound/sale/ex/goods/check/out': (goods, { company }) => {
    const document = documentOf(company, goods);
    if (!document) return refuse(gone);
    checkOut(company, document, goods);
    return reply(null);
  },
  '/inventory/outbound/sale/ex/goods/check/out/save': finish,
});
