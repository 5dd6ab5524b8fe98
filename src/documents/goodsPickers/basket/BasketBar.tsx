import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { Pressable, StyleSheet } from 'react-native';
import { BottomBar, Button, Figure, IconButton } from '@/core/ui';
import { type BasketGoods, basketAmount, basketCount, type InBasket } from '../../rules/selection/basket';

interface Props {
  basket: readonly InBasket<BasketGoods>[];
  priced: boolean;
  /** Opens the drawer, or closes it from within. */
  onBasket: () => void;
  onDone: () => void;
}

export function BasketBar({ basket, priced, onBasket, onDone }: Props) {
  return (
    <BottomBar>
      <IconButton
        icon={ShoppingCart}
        label="已选商品"
        badge={basket.length}
        color="accent"
        onPress={onBasket}
      />
      <Pressable accessible={false} tabIndex={-1} onPress={onBasket} style={styles.totals}>
        <Figure caption="总计：" value={basketCount(basket)} captionSize={12} />
        {priced ? <Figure caption="总额：" value={basketAmount(basket)} size={20} captionSize={12} /> : null}
      </Pressable>
      <Button title="确定" flex={1} onPress={onDone} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({ totals: { flex: 1, minHeight: 44, justifyContent: 'center' } });
