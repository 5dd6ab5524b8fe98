/*
 * Shows the cart's lines in a sheet, where they can be counted, removed or cleared all at once.
 * The lines come from the keeper and each card reports its changes to it, so the panel holds no
 * copy to keep in step. While an order is being made the page is frozen and clearing is disabled.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type RefObject, useCallback, useEffect, useMemo, useState } from 'react';
import { getGoodsKey } from '@/core/keys';
import { Button, confirmDelete, Page, Sheet, Waiting } from '@/core/ui';
import { type CartLine, LineCards } from '@/documents';
import { uncountedLine } from '../../rules/ordering/cart';
import { CartLineCard } from './CartLineCard';
import type { CartKeeper } from './cartKeeper';

interface Props {
  cart: CartKeeper;
  /**
   * Owned by the caller, who can scroll the lines through it.
   */
  view: RefObject<FlashListRef<CartLine> | null>;
  footer: ReactElement;
  /** An order is being made of the lines. */
  ordering: boolean;
  onClose: () => void;
}

/**
 * A component of its own, so that a change of busy redraws just this and not the lines.
 */
const Sending = ({ cart }: Pick<Props, 'cart'>) => (cart.useBusy() ? <Waiting title="请稍等" /> : null);

/** The chosen goods, to be counted anew or taken out. It closes with the last one. */
export function CartPanel({ cart, view, footer, ordering, onClose }: Props) {
  const { shown } = cart.use();
  // A Map keeps the order of insertion, so a line that is only recounted keeps its place.
  const lines = useMemo(() => [...shown.values()], [shown]);
  // Worked out once on opening, so the list does not jump while counts are filled in. A negative
  // index, for no uncounted line, becomes 0.
  const [start] = useState(() => Math.max(0, uncountedLine(shown)));
  const empty = shown.size === 0;
  // Closing runs as an effect because the parent must not be changed during drawing.
  useEffect(() => {
    if (empty) onClose();
  }, [empty, onClose]);
  // A field that is gone with the panel was not left.
  useEffect(() => cart.sendTyped, [cart]);
  // Kept the same between draws, so that the memoised cards are not handed new work.
  const card = useCallback(
    (line: CartLine, index: number) => <CartLineCard line={line} index={index} cart={cart} />,
    [cart],
  );
  const clear = async () => {
    if (await confirmDelete('确定清空已添加的数据吗？', '提示')) await cart.clear();
  };
  return (
    <Sheet
      visible
      title="已选商品"
      height={0.85}
      left={<Button small kind="danger" title="清空" disabled={ordering} onPress={clear} />}
      cross
      onClose={onClose}
      footer={footer}
    >
      <Page scroll={false} frozen={ordering}>
        <LineCards view={view} lines={lines} start={start} keyOf={getGoodsKey} card={card} />
      </Page>
      <Sending cart={cart} />
    </Sheet>
  );
}
