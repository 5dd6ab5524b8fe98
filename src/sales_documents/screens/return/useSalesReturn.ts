import { useRef, useState } from 'react';
import { useAsk, useOnDevice } from '@/core/api';
import type { RecordState } from '@/core/forms';
import { useLookups } from '@/core/forms';
import {
  type CustomerRecord,
  lookup,
  type SaleDocument,
  useCustomerTerms,
  useOwnHandler,
  useStored,
  useWork,
  useWriter,
  type Work,
  withHeader,
  withLateDepartment,
} from '@/documents';
import {
  emptyReturn,
  forReturningCustomer,
  openedReturn,
  returnTotals,
  withReturnsSalesman,
} from '../../rules/return/salesReturn';

export interface OpenedReturn {
  work: Work<SaleDocument>;
  lookups: ReturnType<typeof useLookups<typeof lookup>>;
  /** The stored return that is changed or copied; a new one has none. */
  record?: RecordState<unknown>;
  chooseCustomer: (customer: CustomerRecord) => void;
  /** Asks again for the chosen customer's terms if they have not come. */
  askAgain: () => void;
}

export function useSalesReturn(id: number, copied: boolean): OpenedReturn {
  const ask = useAsk();
  const onDevice = useOnDevice();
  const user = useWriter();
  const work = useWork(emptyReturn, returnTotals);
  const { current, change, note } = work;
  /** The customer who was chosen here: one who came with a stored return changes nothing on it. */
  const [chosen, setChosen] = useState(0);
  const lookups = useLookups(lookup, {
    workers: (list) => note((old) => withLateDepartment(old, list)),
    warehouses: ([first]) =>
      chosen > 0 && note((old) => withHeader(old, { warehouseId: old.header.warehouseId ?? first?.id })),
  });

  const record = useStored(
    id,
    () => ask('/business/sale/back/detail', { businessId: id }),
    (stored) => change(() => openedReturn(stored, copied)),
  );

  useOwnHandler(work, id === 0);

  /** The salesman whom the user found when he chose the customer: another one since then is his own choice. */
  const salesman = useRef<number>(undefined);
  const { workers, warehouses } = lookups.lists;
  const askTerms = useCustomerTerms(
    chosen,
    (terms) =>
      note((old) => {
        const known = { ...old, account: {} };
        const { companyWorkerId } = old.header;
        const decided = onDevice ? Boolean(companyWorkerId) : companyWorkerId !== salesman.current;
        return decided ? known : withReturnsSalesman(known, terms, { workers, user, ownFirst: onDevice });
      }),
    () => note((old) => ({ ...old, refused: { account: true } })),
  );
  return {
    work,
    lookups,
    record,
    chooseCustomer: (customer) => {
      if (customer.id === chosen) return;
      salesman.current = current().header.companyWorkerId;
      // The device refuses another 退货方式 for a return that it holds already.
      const style = onDevice && id > 0 ? current().saleStyle : undefined;
      note((old) => forReturningCustomer(old, customer, warehouses, style));
      setChosen(customer.id);
    },
    askAgain: () => {
      if (!current().account) askTerms();
    },
  };
}
