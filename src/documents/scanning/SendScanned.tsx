import { Sheet } from '@/core/ui';
import { BarcodeScanModal, type ScanAnswer } from './BarcodeScanModal';
import type { ScanFilter, ScanResults } from './scanKinds';

interface Props<Type extends 9 | 12> {
  type: Type;
  params: ScanFilter;
  visible: boolean;
  /** Tells whether the service took it. What it did not take stays in the panel. */
  send: (scanned: ScanResults[Type]) => Promise<boolean>;
  onClose: () => void;
}

/** Scans goods that go to the service one by one, not onto a page. */
export function SendScanned<Type extends 9 | 12>({ type, params, visible, send, onClose }: Props<Type>) {
  const take = async (scanned?: ScanResults[Type], _mode?: unknown, answer?: ScanAnswer) => {
    if (!scanned) return onClose();
    const taken = await send(scanned);
    answer?.(taken ? undefined : 'refused');
  };
  return (
    <Sheet visible={visible} height={1} onClose={onClose}>
      <BarcodeScanModal type={type} params={params} close={take} />
    </Sheet>
  );
}
