import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { BottomBar, Button, IconButton, useFontScale } from '@/core/ui';

interface Props {
  /** How many goods lie in the basket. */
  goods: number;
  /** What they come to. */
  children: ReactNode;
  /** Opens the drawer, or closes it from within. */
  onBasket: () => void;
  /** A tap on the totals, where it does something else. */
  onTotals?: () => void;
  busy?: boolean;
  onDone: () => void;
}

/** An amount of eight digits and its cents; the button beside it gives way. */
const totalsWidth = 130;

export function BasketBar({ goods, children, onBasket, onTotals = onBasket, busy, onDone }: Props) {
  const { scale } = useFontScale();
  return (
    <BottomBar>
      <IconButton icon={ShoppingCart} label="已选商品" badge={goods} color="accent" onPress={onBasket} />
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={onTotals}
        style={[styles.totals, { minWidth: totalsWidth * scale }]}
      >
        {children}
      </Pressable>
      <Button title="确定" flex={1} busy={busy} onPress={onDone} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({ totals: { flexBasis: '42%', minHeight: 44, justifyContent: 'center' } });
