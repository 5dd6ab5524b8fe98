import { type ReactNode, useState } from 'react';
import { Cell, Sheet } from '@/core/ui';
import type { HeaderRowsProps } from './entryKind';

interface Partner {
  id?: number | string | null;
  name?: string | null;
}

interface Props extends Pick<HeaderRowsProps, 'work'> {
  label: string;
  /** Calls `close` with the chosen partner in a list, or with nothing. */
  picker: (close: (chosen?: readonly Partner[]) => void) => ReactNode;
}

/** Whom the goods go to or come from. */
export function PartnerRow({ work, label, picker }: Props) {
  const [choosing, setChoosing] = useState(false);
  const { merchantName } = work.document.header;
  const take = (chosen: readonly Partner[] = []) => {
    setChoosing(false);
    const [partner] = chosen;
    if (partner) work.noteHeader({ merchantId: Number(partner.id), merchantName: partner.name });
  };
  return (
    <>
      <Cell label={label} value={merchantName ?? ''} placeholder="请选择" onPress={() => setChoosing(true)} />
      <Sheet visible={choosing} height={1} onClose={() => setChoosing(false)}>
        {choosing ? picker(take) : null}
      </Sheet>
    </>
  );
}
