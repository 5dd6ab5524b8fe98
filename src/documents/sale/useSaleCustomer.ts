import { useCallback, useEffect, useRef, useState } from 'react';
import { type ApiResult, useAsk } from '@/core/api';
import { useSecondTry } from '@/core/login';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { untilReached } from '../entry/untilReached';
import type { Work } from '../entry/useWork';
import type { CustomerRecord } from '../recordPickers/records';
import { type CustomerTerms, forCustomer, goodsToReprice, repriceLines, type SaleDocument } from '../rules';

const tell = (words?: string) => words && toast.fail(words);

/**
 * Asks what belongs to a customer and hands on the answer, unless he has changed by then. What a sign-in that expired
 * had refused is asked for again after the next one, everything else with the returned function.
 */
function useCustomerAnswer<Item>(
  customerId: number,
  ask: () => Promise<ApiResult<Item>>,
  take: (item: Item | undefined) => void,
): () => void {
  const latest = useLatest({ ask, take });
  const newest = useRef(0);
  const [code, setCode] = useState(0);
  const load = useCallback(async () => {
    const ticket = ++newest.current;
    const wanted = () => ticket === newest.current;
    const result = await untilReached(() => latest.current.ask(), wanted, tell);
    if (!wanted()) return;
    setCode(result.code);
    if (result.code === 0) latest.current.take(result.item);
    else tell(result.msg);
  }, []);
  useEffect(() => {
    if (customerId === 0) return;
    void load();
    return () => {
      newest.current += 1;
    };
  }, [customerId, load]);
  useSecondTry(code, load);
  return load;
}

interface SaleCustomer {
  /** Puts a chosen customer on the document and gives the sold lines his prices. */
  takeCustomer: (customer: CustomerRecord) => Promise<void>;
  /** Asks again for promotions and terms that have not come. */
  askAgain: () => void;
}

/** Loads a customer's promotions and terms whenever the document gets another customer. */
export function useSaleCustomer(
  { document, current, change }: Work<SaleDocument>,
  onTerms: (terms: CustomerTerms) => void,
): SaleCustomer {
  const ask = useAsk();
  const { customerId } = document;
  const askPromotions = useCustomerAnswer(
    customerId,
    () => ask('/customer/promotion/list', { customerId }),
    (item) => change((old) => ({ ...old, promotions: item ?? [] })),
  );
  const askTerms = useCustomerAnswer(
    customerId,
    () => ask('/common/customer/get/one', { id: customerId }),
    (item) => onTerms(item ?? {}),
  );

  const askAgain = useCallback(() => {
    if (!current().promotions) askPromotions();
    if (!current().account) askTerms();
  }, [current, askPromotions, askTerms]);

  const takeCustomer = useCallback(
    async (customer: CustomerRecord) => {
      const { id } = customer;
      const { customerId: before, sales } = current();
      const goodsIdList = id === before ? [] : goodsToReprice(sales);
      const repricing = goodsIdList.length > 0;
      change((old) => ({ ...forCustomer(old, customer), repricing }));
      if (!repricing) return;
      const askPrices = () => ask('/business/sale/customer/info', { customerId: id, goodsIdList });
      const wanted = () => current().customerId === id;
      const { code, msg, item } = await untilReached(askPrices, wanted, tell);
      if (!wanted()) return;
      if (code !== 0) tell(msg);
      change((old) => ({
        ...old,
        repricing: false,
        sales: code === 0 ? repriceLines(old.sales, goodsIdList, item ?? []) : old.sales,
      }));
    },
    [ask, current, change],
  );
  return { takeCustomer, askAgain };
}
