import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { Pressable, StyleSheet } from 'react-native';
import { BottomBar, Button, IconButton, Txt } from '@/core/ui';
import { type CartGoods, cartAmount, cartCount, type InCart } from '../../rules/selection/cart';

interface Props {
  cart: readonly InCart<CartGoods>[];
  priced: boolean;
  /** Opens the drawer, or closes it from within. */
  onCart: () => void;
  onDone: () => void;
}

export function CartBar({ cart, priced, onCart, onDone }: Props) {
  return (
    <BottomBar>
      <IconButton icon={ShoppingCart} label="已选商品" badge={cart.length} color="accent" onPress={onCart} />
      <Pressable accessible={false} tabIndex={-1} onPress={onCart} style={styles.totals}>
        <Txt size={12} color="ink2">
          总计：
          <Txt bold>{cartCount(cart)}</Txt>
        </Txt>
        {priced ? (
          <Txt size={12} color="ink2">
            总额：
            <Txt size={20} bold>
              {cartAmount(cart)}
            </Txt>
          </Txt>
        ) : null}
      </Pressable>
      <Button title="确定" flex={1} onPress={onDone} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({ totals: { flex: 1, minHeight: 44, justifyContent: 'center' } });
