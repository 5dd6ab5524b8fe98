import { useCallback, useEffect, useRef } from 'react';
import { type ApiResult, apiRequest } from '@/core/api';
import { useReconnect } from '@/core/login';
import { toast } from '@/core/ui';
import { goodsToReprice, repriceLines } from '../rules';
import type { CustomerRecord, CustomerTerms } from './contract';
import type { SaleWork } from './useSaleWork';

/**
 * Asks about the document's customer whenever it gets another one. Without an answer it asks again when the network is
 * back, or when the returned function is called.
 */
function useAnswer<Item>(
  customerId: number,
  ask: (customerId: number) => Promise<ApiResult<Item>>,
  take: (result: ApiResult<Item>) => void,
): () => void {
  const latest = useRef({ customerId, ask, take });
  useEffect(() => {
    latest.current = { customerId, ask, take };
  });
  const known = useRef(0);

  const load = useCallback(async () => {
    const asked = latest.current.customerId;
    if (asked === 0 || known.current === asked) return;
    const result = await latest.current.ask(asked);
    // An answer about an earlier customer must not reach the next one's document.
    if (latest.current.customerId !== asked || known.current === asked) return;
    if (result.code === 0) known.current = asked;
    latest.current.take(result);
  }, []);

  useEffect(() => {
    if (customerId !== 0) void load();
    return () => {
      latest.current = { ...latest.current, customerId: 0 };
    };
  }, [customerId, load]);
  useReconnect(load);
  return load;
}

/** Puts a customer on the document and gives the sold lines his prices. */
async function putCustomer({ current, change, note }: SaleWork, customer: CustomerRecord): Promise<void> {
  const { id, name, contactor, phone, address } = customer;
  const { customerId, sales } = current();
  note((old) => ({
    ...old,
    // What the last customer had must not pay for this one, should his own terms not come.
    ...(id !== customerId && { account: {}, promotions: [] }),
    customerId: id,
    header: {
      ...old.header,
      merchantId: id,
      merchantName: name,
      merchantWorker: contactor,
      merchantPhone: phone,
      merchantAddress: address,
    },
  }));
  const goodsIdList = goodsToReprice(sales);
  if (id === customerId || goodsIdList.length === 0) return;
  const { code, msg, item } = await apiRequest('/business/sale/customer/info', {
    customerId: id,
    goodsIdList,
  });
  if (current().customerId !== id) return;
  if (code === 0) change((old) => ({ ...old, sales: repriceLines(old.sales, item ?? []) }));
  else toast.fail(msg ?? '');
}

/**
 * Loads the promotions and terms of the document's customer, whoever brought him there. Returns what takes a customer
 * that the user chose; the same one again asks for what did not come before.
 */
export function useSaleCustomer(
  work: SaleWork,
  onTerms: (terms: CustomerTerms) => void,
): (customer: CustomerRecord) => void {
  const { customerId } = work.document;
  const loadPromotions = useAnswer(
    customerId,
    (id) => apiRequest('/customer/promotion/list', { customerId: id }),
    ({ code, msg, item }) => {
      if (code !== 0 && msg) toast.fail(msg);
      work.change((old) => ({ ...old, promotions: item ?? [] }));
    },
  );
  const loadTerms = useAnswer(
    customerId,
    (id) => apiRequest('/common/customer/get/one', { id }),
    ({ code, item }) => {
      if (code === 0 && item) onTerms(item);
    },
  );
  const latest = useRef(work);
  useEffect(() => {
    latest.current = work;
  });
  return useCallback(
    (customer) => {
      if (customer.id === latest.current.current().customerId) {
        loadPromotions();
        loadTerms();
      }
      void putCustomer(latest.current, customer);
    },
    [loadPromotions, loadTerms],
  );
}
