import { useCallback, useEffect } from 'react';
import { useAsk } from '@/core/api';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { untilReached } from '../entry/untilReached';
import type { Work } from '../entry/useWork';
import type { CustomerRecord } from '../recordPickers/records';
import { type CustomerTerms, goodsToReprice, repriceLines, type SaleDocument } from '../rules';

const tell = (words?: string) => words && toast.fail(words);

/**
 * Loads a customer's promotions and terms whenever the document gets another customer. The answer puts one on the
 * document and gives the sold lines his prices.
 */
export function useSaleCustomer(
  { document, current, change, note }: Work<SaleDocument>,
  onTerms: (terms: CustomerTerms) => void,
): (customer: CustomerRecord) => Promise<void> {
  const ask = useAsk();
  const { customerId } = document;
  const latest = useLatest(onTerms);

  useEffect(() => {
    if (customerId === 0) return;
    // An answer about an earlier customer must not reach the next one's document.
    let current = true;
    const wanted = () => current;
    const askPromotions = () => ask('/customer/promotion/list', { customerId });
    void untilReached(askPromotions, wanted, tell).then(({ code, msg, item }) => {
      if (!current) return;
      if (code !== 0) tell(msg);
      change((old) => ({ ...old, promotions: item ?? [] }));
    });
    const askTerms = () => ask('/common/customer/get/one', { id: customerId });
    void untilReached(askTerms, wanted).then(({ code, item }) => {
      if (current && code === 0 && item) latest.current(item);
    });
    return () => {
      current = false;
    };
  }, [customerId, change, ask]);

  return useCallback(
    async (customer) => {
      const { id, name, contactor, phone, address } = customer;
      const { customerId: before, sales } = current();
      note((old) => ({
        ...old,
        // What the last customer had must not pay for this one, should his own terms not come.
        ...(id !== before && { account: {}, promotions: [] }),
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
      if (id === before || goodsIdList.length === 0) return;
      const askPrices = () => ask('/business/sale/customer/info', { customerId: id, goodsIdList });
      const wanted = () => current().customerId === id;
      const { code, msg, item } = await untilReached(askPrices, wanted, tell);
      if (!wanted()) return;
      if (code === 0) change((old) => ({ ...old, sales: repriceLines(old.sales, goodsIdList, item ?? []) }));
      else tell(msg);
    },
    [ask, current, change, note],
  );
}
