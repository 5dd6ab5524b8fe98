import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { useShown } from '@/core/nav';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { CartLine, CircleGoods } from '@/documents';
import { newCartLine } from '../../rules/ordering/cart';
import type { CartKeeper } from './cartKeeper';
import { QuantityPopup } from './QuantityPopup';

interface Options {
  cart: Pick<CartKeeper, 'get' | 'ready' | 'save' | 'remove'>;
  /** Where new lines go; to the supplier that offers the goods unless given. */
  supplierId?: number;
  /** The service has taken a line, or taken it out. */
  onSaved?: () => void;
  onRemoved?: () => void;
}

/** What taps on goods do: a short one asks how many, a long one takes them out of the cart. */
export function useCartTaps(options: Options): {
  taps: Record<'onPress' | 'onLongPress', (goods: CircleGoods) => Promise<void>>;
  popup: ReactNode;
} {
  const latest = useLatest(options);
  const [edited, edit] = useState<CartLine>();
  const shown = useShown();
  const taps = useMemo(
    () => ({
      onPress: async (goods: CircleGoods) => {
        const { cart, supplierId } = latest.current;
        const ready = await cart.ready();
        if (!shown()) return;
        if (ready) edit(newCartLine(cart.get().shown, goods, supplierId));
        else toast.fail(cart.get().msg);
      },
      onLongPress: async (goods: CircleGoods) => {
        if (await latest.current.cart.remove(goods)) latest.current.onRemoved?.();
      },
    }),
    [shown],
  );
  const save = useCallback(async (line: CartLine) => {
    if (!(await latest.current.cart.save(line))) return;
    edit(undefined);
    latest.current.onSaved?.();
  }, []);
  const popup = edited && <QuantityPopup line={edited} onSave={save} onClose={() => edit(undefined)} />;
  return { taps, popup };
}
