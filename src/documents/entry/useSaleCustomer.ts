import { useEffect, useRef } from 'react';
import { apiRequest } from '@/core/api';
import { toast } from '@/core/ui';
import { goodsToReprice, repriceLines } from '../rules';
import type { CustomerRecord, CustomerTerms } from './contract';
import type { SaleWork } from './useSaleWork';

/** Loads a customer's promotions and terms whenever the document gets another customer. */
export function useSaleCustomer(
  { document, change }: SaleWork,
  onTerms: (terms: CustomerTerms) => void,
): void {
  const { customerId } = document;
  const latest = useRef(onTerms);
  useEffect(() => {
    latest.current = onTerms;
  });

  useEffect(() => {
    if (customerId === 0) return;
    // An answer about an earlier customer must not reach the next one's document.
    let current = true;
    void apiRequest('/customer/promotion/list', { customerId }).then(({ code, msg, item }) => {
      if (!current) return;
      if (code !== 0 && msg) toast.fail(msg);
      change((old) => ({ ...old, promotions: item ?? [] }));
    });
    void apiRequest('/common/customer/get/one', { id: customerId }).then(({ code, item }) => {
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
  const { code, msg, item } = await apiRequest('/business/sale/customer/info', {
    customerId: id,
    goodsIdList,
  });
  if (current().customerId !== id) return;
  if (code === 0) change((old) => ({ ...old, sales: repriceLines(old.sales, item ?? []) }));
  else toast.fail(msg ?? '');
}
