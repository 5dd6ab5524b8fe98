import { useImperativeHandle } from 'react';
import { useMadeFrom } from '@/core/useMadeFrom';
import { type CartLine, type CircleGoods, cartLineOf } from '../rules/scanning/cartLine';
import { CartLineForm, refuseUncounted } from './CartLineForm';
import type { ScanPanelProps } from './scanPanelProps';

interface Props extends ScanPanelProps<CircleGoods, CartLine> {
  supplierId?: number;
}

/** For the cart of a buyer who orders from a supplier. */
export function ScanCartLinePanel({ data, childRef, supplierId }: Props) {
  const [line, setLine] = useMadeFrom(data, ([found]) => found && cartLineOf(found, supplierId));
  useImperativeHandle(childRef, () => ({
    getData: () => (line && !refuseUncounted(line) ? line : undefined),
  }));
  return line ? <CartLineForm line={line} onChange={setLine} /> : null;
}
