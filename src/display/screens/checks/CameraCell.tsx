import Camera from 'lucide-react-native/icons/camera';
import { Cell, colors } from '@/core/ui';

interface Props {
  label: string;
  required?: boolean;
  /** How many photos there are. */
  count: number;
  full: boolean;
  onPress: () => void;
}

/** The row that opens the camera, above the photos it has brought. */
export function CameraCell({ label, required, count, full, onPress }: Props) {
  return (
    <Cell
      label={label}
      required={required}
      value={count > 0 ? `${count}张` : undefined}
      arrow={false}
      right={!full && <Camera size={22} color={colors.accent} />}
      onPress={onPress}
    />
  );
}
