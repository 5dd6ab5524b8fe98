import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { Pressable, StyleSheet } from 'react-native';
import { BottomBar, Button, Figure, IconButton } from '@/core/ui';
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
        <Figure caption="总计：" value={cartCount(cart)} captionSize={12} />
        {priced ? <Figure caption="总额：" value={cartAmount(cart)} size={20} captionSize={12} /> : null}
      </Pressable>
      <Button title="确定" flex={1} onPress={onDone} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({ totals: { flex: 1, minHeight: 44, justifyContent: 'center' } });
