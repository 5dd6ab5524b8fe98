/*
 * Takes scanned goods into the cart and tells the scanner how each one ended: undefined for saved,
 * 'refused' for failed, or a line to ask about. The cart has to be ready before a scan is merged.
 */
import { Sheet, toast } from '@/core/ui';
import { BarcodeScanModal, type CartLine, type ScanAnswer, type ScanMode } from '@/documents';
import { scannedIntoCart } from '../../rules/ordering/cart';
import type { CartKeeper } from './cartKeeper';

interface Props {
  cart: CartKeeper;
  supplierId: number;
  onClose: () => void;
}

/** Scans goods into the cart, one after the other. */
export function CartScanner({ cart, supplierId, onClose }: Props) {
  const take = async (scanned?: CartLine, mode: ScanMode = 0, answer?: ScanAnswer) => {
    // A call without goods means that the scanner was closed.
    if (!scanned) return onClose();
    if (!(await cart.ready())) {
      toast.fail(cart.get().msg);
      return answer?.('refused');
    }
    // The cart is read only after the wait, so the scan merges with its current lines.
    const merged = scannedIntoCart(cart.get().shown, scanned, mode);
    if ('ask' in merged) return answer?.({ list: [merged.ask] });
    answer?.((await cart.save(merged.line)) ? undefined : 'refused');
  };
  return (
    <Sheet visible height={1} onClose={onClose}>
      <BarcodeScanModal type={7} params={{ supplierId }} close={take} />
    </Sheet>
  );
}
