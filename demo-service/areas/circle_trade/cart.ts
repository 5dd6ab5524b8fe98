import { getGoodsKey } from '../../../src/core/keys';
import type { CartLine } from '../../../src/documents/rules';
import { handlers, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { companyId } from '../../sample/people';
import { catalogueOf } from './catalogue';
import { orderFromCart } from './orders';
import { approvedSuppliers } from './suppliers';

interface CartRow {
  id: number;
  supplierId: number;
  goodsId: number;
  /** `getGoodsKey` of the catalogue's row. */
  key: string;
  saleUnit: string;
  /** In basic units. */
  quantity: number;
}

const rows = (company: Company) => company.table<CartRow>('circleCarts', () => []);

const remove = (company: Company, gone: (row: CartRow) => boolean) => {
  const all = rows(company);
  all.splice(0, all.length, ...all.filter((row) => !gone(row)));
};

/** The lines of a cart at today's prices. As the service tells them, `saleUnitNumber` is in basic units. */
function cartOf(company: Company, supplierId: number): CartLine[] {
  const own = rows(company).filter((row) => row.supplierId === supplierId);
  const offered = new Map(catalogueOf(company, supplierId, own).map((goods) => [getGoodsKey(goods), goods]));
  return own.flatMap(({ id, key, saleUnit, quantity }) => {
    const goods = offered.get(key);
    if (!goods) return [];
    const line = { saleUnit, saleUnitNumber: quantity, gift: -1, giftFrom: 0 };
    return [{ ...goods, ...line, id, supplierId, customerCompanyId: companyId }];
  });
}

/** As an order counts them: in the unit of the line, or in basic units where that leaves a rest. */
const orderedLines = (company: Company, supplierId: number): CartLine[] =>
  cartOf(company, supplierId).flatMap((line) => {
    const number = Number(line.saleUnitNumber);
    const unit =
      line.gus?.find(({ unitName, value }) => unitName === line.saleUnit && number % value === 0) ??
      line.gus?.[0];
    if (!unit) return [];
    const { unitName, unitPrice } = unit;
    const saleUnitNumber = number / unit.value;
    const sold = { saleUnit: unitName, saleUnitNumber, saleUnitPrice: unitPrice, number };
    return { ...line, ...sold, numberStr: `${saleUnitNumber}${unitName}` };
  });

const emptyCart = (company: Company, supplierId: number) =>
  remove(company, (row) => row.supplierId === supplierId);

/** The id of the line; nothing when there is no quantity. */
function put(company: Company, line: Omit<CartLine, 'stockNumber'>): number | undefined {
  const { supplierId = 0, goodsId, saleUnit, unit } = line;
  const quantity = Number(line.number);
  if (!(quantity > 0)) return undefined;
  const key = getGoodsKey(line);
  const all = rows(company);
  const held = all.find((row) => row.supplierId === supplierId && (row.id === line.id || row.key === key));
  if (held) {
    Object.assign(held, { quantity, saleUnit: saleUnit ?? unit });
    return held.id;
  }
  const id = Math.max(0, ...all.map((row) => row.id)) + 1;
  all.push({ id, supplierId, goodsId, key, quantity, saleUnit: saleUnit ?? unit ?? '' });
  return id;
}

const noQuantity = '商品数量必须大于0！';

export const cartHandlers = handlers({
  '/business/cart/get/list': (supplierId, { company }) => reply(cartOf(company, supplierId)),
  '/business/cart/get/list/batch': (_, { company }) =>
    reply(approvedSuppliers(company).flatMap(({ onlineId }) => cartOf(company, onlineId))),
  '/business/cart/add/goods': (line, { company }) => {
    const id = put(company, line);
    return id === undefined ? refuse(noQuantity) : reply({ id });
  },
  '/business/cart/add/goods/batch': (lines, { company }) =>
    lines.every((line) => put(company, line) !== undefined) ? reply(null) : refuse(noQuantity),
  '/business/cart/del/goods': ({ id, supplierId }, { company }) => {
    remove(company, (row) => row.id === id && row.supplierId === supplierId);
    return reply(null);
  },
  '/business/circle/purchase/cart/gen/order': (supplierId, { company }) => {
    const lines = orderedLines(company, supplierId);
    if (lines.length === 0) return refuse('购物车没有商品！');
    emptyCart(company, supplierId);
    return reply(orderFromCart(company, supplierId, lines));
  },
  '/business/cart/clear/all/goods': (supplierId, { company }) => {
    emptyCart(company, supplierId);
    return reply(null);
  },
});
