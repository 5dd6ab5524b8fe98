import { useEffect } from 'react';
import type { Work } from '../entry/useWork';
import type { SaleDocument } from '../rules/sale/saleDocument';

/** Who writes a sales document ships its goods, unless another one is named. */
export function useOwnShipper(
  { note }: Pick<Work<SaleDocument>, 'note'>,
  isNew: boolean,
  { workerId }: { workerId?: number },
): void {
  // A client opened right on this screen is still signing in.
  useEffect(() => {
    if (isNew) note((old) => ({ ...old, exPersonId: old.exPersonId ?? workerId }));
  }, [isNew, workerId, note]);
}
