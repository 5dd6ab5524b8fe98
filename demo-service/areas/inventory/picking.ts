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

/** What was picked for one line of a document. */
interface Picked {
  lineId: number;
  items: NonNullable<PickingGoods['items']>;
}

const waiting = 2;
const gone = '单据不存在或已出库';

const pickedOf = (company: Company) => company.table<Picked>('pickedGoods', () => []);

function goodsOf(company: Company, document: BookDocument): PickingGoods[] {
  const picked = new Map(pickedOf(company).map(({ lineId, items }) => [lineId, items]));
  return linesOf(company, document, 'sale').map((line, index) => {
    const { sgpbs: _, url: __, ...goods } = line;
    const { barcode, price, basicNumber, produceDate, basicUnit, reservedNumber5 } = goods;
    const unit = basicUnit ?? goods.unit;
    const ordered = { unit, basicNumber, produceDate, barcode, price, reservedNumber5 };
    const done = picked.get(Number(line.id));
    return { ...goods, unit, index: index + 1, done: Boolean(done), items: done ?? [ordered] };
  });
}

const documentOf = (company: Company, { id }: PickingGoods) =>
  company.documents.find(
    ({ kind, status, lines }) =>
      kind === 'salesOutbound' && status === waiting && lines.some((line) => line.id === id),
  );

/** Stores what was picked of one goods; without a document there is nothing to pick for. */
function checkOut(company: Company, { id, items: sent = [] }: PickingGoods): void {
  const picked = pickedOf(company);
  // A row may be picked in another unit than it was ordered in: its number and price are for that one.
  const items = sent.map((item) => ({ ...item, unit: item.basicUnit ?? item.unit }));
  const stored = picked.find(({ lineId }) => lineId === id);
  if (stored) stored.items = items;
  else picked.push({ lineId: Number(id), items });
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
  checkOut(company, goods);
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
    if (!documentOf(company, goods)) return refuse(gone);
    checkOut(company, goods);
    return reply(null);
  },
  '/inventory/outbound/sale/ex/goods/check/out/save': finish,
});
