import type { CartLine } from '@/documents/rules';
import { cartLineOf, countCart } from '@/documents/rules';
import { cartKeeper } from './cartKeeper';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const supplierId = 7;
const goodsNamed = (goodsId: number) =>
  cartLineOf({
    goodsId,
    goodsName: '水',
    unit: '瓶',
    price: 2,
    gus: [{ unitName: '瓶', value: 1, unitPrice: 2 }],
  });
const water = goodsNamed(1);
const tea = goodsNamed(2);
const counted = (line: CartLine, count: number | '') => countCart(line, `${count}`);

/** What the service holds, changed by calls and by the test as by a second phone. */
let stored: CartLine[] = [];
const sent: [call: string, count?: unknown][] = [];
/** How the next changes end besides being made: without an answer, or refused and not made. */
let ends: ('lost' | 'refused')[] = [];

function answer(call: string, body: CartLine): object {
  if (call === 'list') return { code: 0, item: stored };
  if (ends[0] === 'refused') return { code: 1, msg: '库存不足' };
  if (call === 'clear') stored = [];
  if (call === 'del') stored = stored.filter(({ id }) => id !== body.id);
  if (call !== 'add') return { code: 0 };
  const id = body.id ?? stored.length + 100;
  const line = { ...body, id, saleUnitNumber: body.number };
  stored = body.id ? stored.map((old) => (old.id === id ? line : old)) : [...stored, line];
  return { code: 0, item: { id } };
}

beforeEach(() => {
  stored = [];
  ends = [];
  sent.length = 0;
  global.fetch = (async (url: string, init: RequestInit) => {
    const call = /cart\/(?:get\/)?(list|add|del|clear)/.exec(url)?.[1] ?? '';
    const body = JSON.parse(String(init.body)) as CartLine;
    sent.push(call === 'add' ? [call, body.saleUnitNumber] : [call]);
    await new Promise((passed) => setTimeout(passed, 1));
    const reply = answer(call, body);
    if (call !== 'list' && ends.shift() === 'lost') throw new TypeError('Network request failed');
    return new Response(JSON.stringify(reply));
  }) as typeof fetch;
});

async function opened(...lines: CartLine[]) {
  const cart = cartKeeper(supplierId);
  await cart.read();
  for (const line of lines) await cart.save(line);
  sent.length = 0;
  const order = jest.fn(async () => ({ code: 0 }));
  return {
    ...cart,
    counts: () => [...cart.get().shown.values()].map(({ saleUnitNumber }) => saleUnitNumber),
    /** Ends when all that was asked for before has its answer. */
    order: (confirmed = cart.get().shown) => cart.order(confirmed, order),
    ordered: order,
  };
}

const quantities = () => stored.map(({ number }) => number);

test('of what is typed while a request runs only the last count follows it, and it is what is ordered', async () => {
  const cart = await opened(water, tea);
  cart.type(counted(water, 1));
  cart.sendTyped();
  await new Promise((passed) => setTimeout(passed));
  cart.type(counted(water, 12));
  cart.sendTyped();
  cart.type(counted(water, 120));
  expect(cart.counts()).toEqual([120, 1]);
  const ordering = cart.order();
  cart.type(counted(water, 7));
  expect(await ordering).toEqual({ code: 0 });
  expect(sent).toEqual([['add', 1], ['add', 120], ['list']]);
  expect(quantities()).toEqual([120, 1]);
  expect(cart.ordered).toHaveBeenCalledTimes(1);
});

test('a count goes out whole, a refused one goes back to what it was before, an emptied one is never sent', async () => {
  const cart = await opened(counted(water, 3), counted(tea, 4));
  ends = ['refused'];
  for (const typed of ['', 9, 90, 900] as const) cart.type(counted(water, typed));
  cart.sendTyped();
  // The next line is typed meanwhile.
  cart.type(counted(tea, ''));
  await cart.read();
  expect(cart.counts()).toEqual([3, '']);
  cart.sendTyped();
  await cart.read();
  expect(cart.counts()).toEqual([3, '']);
  expect(sent).toEqual([['add', 900], ['list'], ['list']]);
});

test('a count whose field is not left goes out once typing has rested', async () => {
  const cart = await opened(water);
  jest.useFakeTimers();
  cart.type(counted(water, 1));
  jest.advanceTimersByTime(1000);
  cart.type(counted(water, 12));
  jest.advanceTimersByTime(1000);
  expect(sent).toEqual([]);
  jest.advanceTimersByTime(1000);
  jest.useRealTimers();
  await cart.read();
  expect(sent[0]).toEqual(['add', 12]);
});

test('a count that is refused while the order is confirmed is not ordered as it was before', async () => {
  const cart = await opened(counted(water, 3));
  ends = ['refused'];
  cart.type(counted(water, 900));
  cart.sendTyped();
  const { shown } = cart.get();
  await cart.read();
  expect(await cart.order(shown)).toMatchObject({ code: 1, msg: expect.stringContaining('有变化') });
  expect([cart.counts(), cart.ordered.mock.calls.length]).toEqual([[3], 0]);
});

test('after a lost answer the cart is read again, so that nothing is added twice', async () => {
  const cart = await opened();
  ends = ['lost'];
  expect(await cart.save(counted(water, 2))).toBe(false);
  expect(cart.counts()).toEqual([2]);
  expect(await cart.save(counted(water, 5))).toBe(true);
  expect(quantities()).toEqual([5]);
});

test('what another phone changed is shown before it is ordered', async () => {
  const cart = await opened(water);
  stored = [...stored, { ...tea, id: 500, saleUnitNumber: 4 }];
  expect(await cart.order()).toMatchObject({ code: 1, msg: expect.stringContaining('有变化') });
  expect([cart.counts(), cart.ordered.mock.calls.length]).toEqual([[1, 4], 0]);
  expect(await cart.order()).toEqual({ code: 0 });
  expect(cart.ordered).toHaveBeenCalledTimes(1);
});

test('of two lines of the same goods only the shown one is ordered', async () => {
  stored = [
    { ...water, id: 1, saleUnitNumber: 9 },
    { ...water, id: 2, saleUnitNumber: 3 },
  ];
  const cart = await opened();
  expect(cart.counts()).toEqual([3]);
  await cart.order();
  expect(stored.map(({ id }) => id)).toEqual([2]);
});
