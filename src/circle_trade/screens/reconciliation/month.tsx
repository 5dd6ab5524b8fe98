import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RecordState } from '@/core/forms';
import { colors, LoadingRows, Refused, Sheet } from '@/core/ui';

/** The month that is reconciled. `supplierId` and `companyId` both mean the supplier; the service asks for either. */
export interface Month {
  id?: number;
  supplierId?: number;
  companyId?: number;
  reconMonth?: string;
}

export interface FiguresProps<Value> {
  month: Month;
  record: RecordState<Value>;
}

/** Figures that have not come must not look like zeros: the buyer is asked whether they agree. */
export function Figures<Value>({
  record: { state, value, msg, retry },
  children,
}: {
  record: RecordState<Value>;
  children: (value: Value) => ReactNode;
}) {
  if (value !== undefined) return children(value);
  return state === 'loading' ? <LoadingRows /> : <Refused text={msg} onRetry={retry} />;
}

interface BehindProps {
  visible: boolean;
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** The documents behind a figure. */
export function BehindSheet({ visible, title, onClose, children }: BehindProps) {
  return (
    <Sheet visible={visible} height={1} title={title} closeWith="确定" onClose={onClose}>
      <View style={styles.ground}>{children}</View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.ground } });
