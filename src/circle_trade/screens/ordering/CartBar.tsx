/*
 * Shows the cart's totals with the ways to open the cart, see the totals and finish. It reads the
 * keeper's state on each change: a refused read swaps the whole bar for the message and a retry,
 * so no order can be started from a cart that is not known.
 */
import { StyleSheet } from 'react-native';
import { BottomBar, Button, Figure, Txt } from '@/core/ui';
import { BasketBar } from '@/documents';
import { cartTotals } from '../../rules/ordering/cart';
import type { CartKeeper } from './cartKeeper';

interface Props {
  cart: CartKeeper;
  /** Orders are being made. */
  busy: boolean;
  onCart: () => void;
  onTotals: () => void;
  onDone: () => void;
}

/** What the cart comes to; a cart that could not be read is offered to be read again. */
export function CartBar({ cart, busy, onCart, onTotals, onDone }: Props) {
  // The hook subscribes this bar to the cart, so it must run before the early return.
  const { shown, state, msg } = cart.use();
  if (state === 'refused') {
    return (
      <BottomBar>
        <Txt size={14} color="out" role="alert" lines={2} style={styles.words}>
          {`购物车没有加载：${msg}`}
        </Txt>
        <Button title="重新加载" onPress={() => void cart.read()} />
      </BottomBar>
    );
  }
  // While loading, the figures stay blank instead of showing a 0 that would look like an empty
  // cart, and the bar is busy.
  const loading = state === 'loading';
  const { count, amount } = loading ? { count: '', amount: '' } : cartTotals(shown);
  return (
    <BasketBar
      goods={shown.size}
      busy={busy || loading}
      onBasket={onCart}
      onTotals={onTotals}
      onDone={onDone}
    >
      <Figure caption="总计:" value={count} captionSize={12} />
      <Figure caption="总额:" value={amount} size={20} captionSize={12} />
    </BasketBar>
  );
}

const styles = StyleSheet.create({ words: { flex: 2 } });
