import { getGoodsKey } from '@/core/keys';
import { equal, exact, floatEq4, numberOf, toFixed } from '@/core/numbers';
import {
  type CartLine,
  type CircleGoods,
  cartLineOf,
  cartSoldIn,
  countCart,
  type ScanMode,
  soldIn,
  unitsAtOwnPrice,
} from '@/documents/rules';
import { evenCount } from './evenCount';

/** The lines of a buyer at one supplier by `getGoodsKey`, in the order of the service. */
export type Cart = ReadonlyMap<string, CartLine>;

/** The service tells the quantity of a line in basic units, whatever unit it is counted in. */
export function readCartLine(line: CartLine): CartLine {
  const sold = line.saleUnit || line.unit;
  // The price of a line is that of a piece in the unit it is sold in.
  const gus = sold === line.unit || !line.gus?.length ? unitsAtOwnPrice(line) : line.gus;
  const number = numberOf(line.saleUnitNumber);
  const { saleUnit, saleUnitNumber } = evenCount({ ...line, gus, saleUnit: sold }, number);
  const numberStr = `${saleUnitNumber}${saleUnit}`;
  return { ...soldIn({ ...line, gus }, saleUnit), saleUnitNumber, number, numberStr };
}

export function readCart(lines: readonly CartLine[] = []): Cart {
  return new Map(lines.map((line) => [getGoodsKey(line), readCartLine(line)]));
}

/** What the quantity pop-up edits: the cart's own line, or a new one. */
export const newCartLine = (cart: Cart, goods: CircleGoods, supplierId?: number): CartLine =>
  cart.get(getGoodsKey(goods)) ?? cartLineOf(goods, supplierId);

export const withLine = (cart: Cart, line: CartLine): Cart => new Map(cart).set(getGoodsKey(line), line);

export function withoutLine(cart: Cart, key: string): Cart {
  const left = new Map(cart);
  left.delete(key);
  return left;
}

export const hasCount = ({ saleUnitNumber }: CartLine): boolean => numberOf(saleUnitNumber) >= floatEq4;

/** The place of the first line that can't be ordered yet; -1 when all can. */
export const uncountedLine = (cart: Cart): number => [...cart.values()].findIndex((line) => !hasCount(line));

/** What a scanned goods makes of its line, or the count to ask about when the cart has it already. */
export function scannedIntoCart(
  cart: Cart,
  scanned: CartLine,
  mode: ScanMode,
): { line: CartLine } | { ask: string } {
  const held = cart.get(getGoodsKey(scanned));
  if (!held || !hasCount(held) || mode === 2) return { line: scanned };
  if (mode === 0) return { ask: held.numberStr ?? '' };
  const { saleUnit, saleUnitNumber } = evenCount(scanned, numberOf(held.number) + numberOf(scanned.number));
  const sold = saleUnit === scanned.saleUnit ? scanned : cartSoldIn(scanned, saleUnit);
  return { line: countCart(sold, `${saleUnitNumber}`) };
}

export function cartAmount({ saleUnitNumber, saleUnitPrice }: CartLine): number {
  return exact(numberOf(saleUnitNumber) * numberOf(saleUnitPrice));
}

/** Each line counts in its own unit. */
export function cartTotals(cart: Cart): { count: number; amount: number } {
  let count = 0;
  let amount = 0;
  for (const line of cart.values()) {
    count = toFixed(count + numberOf(line.saleUnitNumber));
    amount = toFixed(amount + cartAmount(line));
  }
  return { count, amount };
}

/** Whether an order of the one comes to the same as an order of the other, to the piece and to the cent. */
export function isSameCart(one: Cart, other: Cart): boolean {
  const same = ([key, line]: [string, CartLine]) => {
    const twin = other.get(key);
    return (
      twin?.saleUnit === line.saleUnit &&
      equal(twin?.saleUnitNumber, line.saleUnitNumber, floatEq4) &&
      equal(twin?.saleUnitPrice, line.saleUnitPrice, floatEq4)
    );
  };
  return one.size === other.size && [...one].every(same);
}
