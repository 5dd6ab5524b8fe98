import { useEffect } from 'react';
import { apiRequest } from '@/core/api';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { CustomerRecord } from '../recordPickers/records';
import { type CustomerTerms, goodsToReprice, repriceLines } from '../rules';
import { untilReached } from './untilReached';
import type { SaleWork } from './useSaleWork';

const tell = (words?: string) => words && toast.fail(words);

/** Loads a customer's promotions and terms whenever the document gets another customer. */
export function useSaleCustomer(
  { document, change }: SaleWork,
  onTerms: (terms: CustomerTerms) => void,
): void {
  const { customerId } = document;
  const latest = useLatest(onTerms);

  useEffect(() => {
    if (customerId === 0) return;
    // An answer about an earlier customer must not reach the next one's document.
    let current = true;
    const wanted = () => current;
    const askPromotions = () => apiRequest('/customer/promotion/list', { customerId });
    void untilReached(askPromotions, wanted, tell).then(({ code, msg, item }) => {
      if (!current) return;
      if (code !== 0) tell(msg);
      change((old) => ({ ...old, promotions: item ?? [] }));
    });
    const askTerms = () => apiRequest('/common/customer/get/one', { id: customerId });
    void untilReached(askTerms, wanted).then(({ code, item }) => {
      if (current && code === 0 && item) latest.current(item);
    });
    return () => {
      current = false;
    };
  }, [customerId, change]);
}

/** Puts a customer on the document and gives the sold lines his prices. */
export async function takeCustomer(
  { current, change, note }: Pick<SaleWork, 'current' | 'change' | 'note'>,
  customer: CustomerRecord,
): Promise<void> {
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
  const ask = () => apiRequest('/business/sale/customer/info', { customerId: id, goodsIdList });
  const wanted = () => current().customerId === id;
  const { code, msg, item } = await untilReached(ask, wanted, tell);
  if (!wanted()) return;
  if (code === 0) change((old) => ({ ...old, sales: repriceLines(old.sales, goodsIdList, item ?? []) }));
  else tell(msg);
}
