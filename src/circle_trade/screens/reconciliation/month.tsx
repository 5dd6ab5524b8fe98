import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import type { RecordState } from '@/core/forms';
import { Facts, type FactsProps, Group, LoadingRows, Refused } from '@/core/ui';

/** The month that is reconciled. `supplierId` and `companyId` both mean the supplier; the service asks for either. */
export interface Month {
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

/** Figures that a tap opens into their documents. */
export function FigureCard({ lines, onPress }: { lines: FactsProps['lines']; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress}>
      <Group inset>
        <Facts size={15} lines={lines} />
      </Group>
    </Pressable>
  );
}
