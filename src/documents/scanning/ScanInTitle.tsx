import ScanBarcode from 'lucide-react-native/icons/scan-barcode';
import { useMemo, useState } from 'react';
import { useHeader } from '@/core/nav';
import { IconButton, Sheet } from '@/core/ui';
import { BarcodeScanModal } from './BarcodeScanModal';

interface Props {
  /** Nothing when the user turned back without a barcode. */
  onCode: (barcode?: string) => void;
}

/** Reads a barcode as it is, from a button in the title bar. */
export function ScanInTitle({ onCode }: Props) {
  const [scanning, setScanning] = useState(false);
  const button = useMemo(
    () => <IconButton icon={ScanBarcode} label="扫码" text onPress={() => setScanning(true)} />,
    [],
  );
  useHeader({ right: button });
  return (
    <Sheet visible={scanning} height={1} onClose={() => setScanning(false)}>
      <BarcodeScanModal
        noSearch
        close={(barcode) => {
          setScanning(false);
          onCode(barcode);
        }}
      />
    </Sheet>
  );
}
