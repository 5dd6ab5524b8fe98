import { type ApiResult, answerCodes, answerOf, apiRequest } from '@/core/api';
import { type GoodsIdentity, getGoodsKey } from '@/core/keys';
import { newQueue } from '@/core/newQueue';
import { createStore, type Store, toast } from '@/core/ui';
import type { CartLine } from '@/documents';
import { type Cart, hasCount, isSameCart, readCart, withLine, withoutLine } from '../../rules/ordering/cart';

interface KeptCart {
  /** Nothing is changed before the cart was read. */
  state: 'loading' | 'ready' | 'refused';
  /** As the user sees it, with counts that are still on their way. */
  shown: Cart;
  /** Why it could not be read. */
  msg: string;
}

export interface CartKeeper extends Pick<Store<KeptCart>, 'get' | 'use'> {
  /** Whether a request of the cart is under way. */
  useBusy: () => boolean;
  /** Reads the cart; tells whether the service gave it. */
  read: () => Promise<boolean>;
  /** Waits until the cart was read; a refused one is asked for once more. */
  ready: () => Promise<boolean>;
  /** Puts a line into the cart once the service has taken it; tells whether it has. */
  save: (line: CartLine) => Promise<boolean>;
  /** Shows a typed line at once. It goes out with `sendTyped`, or when typing rests: half a count may be refused. */
  type: (line: CartLine) => void;
  sendTyped: () => void;
  remove: (goods: GoodsIdentity) => Promise<boolean>;
  clear: () => Promise<boolean>;
  /**
   * Orders a cart that holds what the user has confirmed and nothing else; refuses any other. Of the counts that he saw
   * one may be refused while he still answers.
   */
  order: <Item>(confirmed: Cart, order: () => Promise<ApiResult<Item>>) => Promise<ApiResult<Item>>;
}

/** Milliseconds without a key after which a count is complete. */
const restMs = 1500;

const changed = { code: 1, msg: '购物车的商品有变化，请核对后再提交！' };

interface AnyCart extends Omit<CartKeeper, 'clear'> {
  clear: (empty: () => Promise<ApiResult<null>>) => Promise<boolean>;
}

interface CartCalls {
  read: () => Promise<ApiResult<CartLine[]>>;
  /** Also takes the place of a line with the same id. */
  add: (line: Omit<CartLine, 'stockNumber'>) => Promise<ApiResult<{ id: number } | null>>;
  /** Where the cart is kept; at the supplier of each line unless given. */
  supplierId?: number;
  /** Reads the cart after each change, as the service does not tell the ids of new lines. */
  rereads?: true;
}

/** What the user makes of a cart that the service keeps: one request at a time. */
function keeperOf(calls: CartCalls): AnyCart {
  const store = createStore<KeptCart>({ state: 'loading', shown: readCart(), msg: '' });
  const put = (change: Partial<KeptCart>) => store.set({ ...store.get(), ...change });
  /** As the service has it. */
  let held: Cart = readCart();
  /** What was typed over it and has no answer yet. */
  const typed = new Map<string, CartLine>();
  const show = (change: Partial<KeptCart> = {}) => {
    let shown = held;
    for (const [key, line] of typed) {
      if (held.has(key)) shown = withLine(shown, line);
      else typed.delete(key);
    }
    put({ ...change, shown });
  };

  const queue = newQueue();
  const waiting = createStore(0);
  function inTurn<Result>(task: () => Promise<Result>): Promise<Result> {
    waiting.set(waiting.get() + 1);
    return queue(task).finally(() => waiting.set(waiting.get() - 1));
  }

  async function load(): Promise<readonly CartLine[] | undefined> {
    const { code, msg, item = [] } = await answerOf(calls.read);
    if (code !== 0) {
      put({ state: 'refused', msg: msg || '购物车获取出错！' });
      return undefined;
    }
    held = readCart(item);
    show({ state: 'ready', msg: '' });
    return item;
  }

  /** Without an answer only the service knows what its cart holds. */
  async function refused(code: number, msg = ''): Promise<false> {
    toast.fail(msg);
    if (code === answerCodes.notReached) await load();
    return false;
  }

  /** A cart that could not be read is asked for once more before it is changed. */
  const isReadable = async () => store.get().state === 'ready' || (await load()) !== undefined;

  async function post({ stockNumber, ...line }: CartLine): Promise<boolean> {
    if (!(await isReadable())) return refused(1, store.get().msg);
    const { id, customerCompanyId } = held.get(getGoodsKey(line)) ?? {};
    const body = { ...line, id, customerCompanyId };
    const { code, msg, item } = await answerOf(() => calls.add(body));
    if (code !== 0) return refused(code, msg);
    held = withLine(held, { ...body, stockNumber, id: item?.id ?? id });
    return true;
  }

  /** What is ordered stays as it is until the answer. */
  let ordering = false;
  const change = async (task: () => Promise<boolean>) => {
    const done = !ordering && (await inTurn(task));
    if (done && calls.rereads) void inTurn(load);
    return done;
  };

  let rest: ReturnType<typeof setTimeout> | undefined;
  function sendTyped(): void {
    clearTimeout(rest);
    for (const [key, line] of typed) {
      // An emptied count is never sent.
      if (!hasCount(line)) continue;
      void inTurn(async () => {
        const isLast = () => typed.get(key) === line;
        if (!isLast()) return;
        await post(line);
        // A refused count goes back. Whatever was typed meanwhile stays.
        if (isLast()) typed.delete(key);
        show();
      });
    }
  }

  async function removeLine(line: CartLine): Promise<boolean> {
    const { id, customerCompanyId, supplierId } = line;
    const body = { supplierId: calls.supplierId ?? supplierId, id, customerCompanyId };
    const { code, msg } = await answerOf(() => apiRequest('/business/cart/del/goods', body));
    return code === 0 || refused(code, msg || '删除出错！');
  }

  return {
    get: store.get,
    use: store.use,
    useBusy: () => waiting.use() > 0,
    read: () => inTurn(async () => (await load()) !== undefined),
    async ready() {
      if (store.get().state === 'ready') return true;
      const read = toast.loading();
      return inTurn(isReadable).finally(read);
    },
    save: (line) =>
      change(async () => {
        const taken = await post(line);
        if (taken) typed.delete(getGoodsKey(line));
        show();
        return taken;
      }),
    type(line) {
      if (store.get().state !== 'ready' || ordering) return;
      typed.set(getGoodsKey(line), line);
      show();
      clearTimeout(rest);
      rest = setTimeout(sendTyped, restMs);
    },
    sendTyped,
    remove: (goods) =>
      change(async () => {
        if (!(await isReadable())) return refused(1, store.get().msg);
        const key = getGoodsKey(goods);
        const line = held.get(key);
        if (!line || !(await removeLine(line))) return false;
        held = withoutLine(held, key);
        show();
        return true;
      }),
    clear: (empty: () => Promise<ApiResult<null>>) =>
      change(async () => {
        const { code, msg } = await answerOf(empty);
        if (code !== 0) return refused(code, msg);
        held = readCart();
        show();
        return true;
      }),
    async order(confirmed, order) {
      ordering = true;
      sendTyped();
      try {
        return await inTurn(async () => {
          const lines = await load();
          if (!lines) return { code: 1, msg: store.get().msg };
          if (!isSameCart(confirmed, held)) return changed;
          // Of two lines of the same goods the later one is shown; the service would order both.
          for (const line of lines) {
            const isShown = held.get(getGoodsKey(line))?.id === line.id;
            if (!isShown && !(await removeLine(line))) return changed;
          }
          const result = await order();
          if (result.code === answerCodes.notReached) await load();
          return result;
        });
      } finally {
        ordering = false;
      }
    },
  };
}

/** The cart at one supplier. */
export function cartKeeper(supplierId: number): CartKeeper {
  const keeper = keeperOf({
    read: () => apiRequest('/business/cart/get/list', supplierId),
    add: (line) => apiRequest('/business/cart/add/goods', line),
    supplierId,
  });
  return {
    ...keeper,
    clear: () => keeper.clear(() => apiRequest('/business/cart/clear/all/goods', supplierId)),
  };
}

/** The carts at all suppliers as one. They are ordered and emptied at each supplier by himself. */
export const allCartsKeeper = (): Omit<CartKeeper, 'clear' | 'order'> =>
  keeperOf({
    read: () => apiRequest('/business/cart/get/list/batch', {}),
    add: (line) => apiRequest('/business/cart/add/goods/batch', [line]),
    rereads: true,
  });
