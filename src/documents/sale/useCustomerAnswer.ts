import { useCallback, useEffect, useState } from 'react';
import { type ApiResult, useAsk } from '@/core/api';
import { useSecondTry } from '@/core/login';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useNewest } from '@/core/useNewest';
import { untilReached } from '../entry/untilReached';
import type { CustomerTerms } from '../rules/sale/saleDefaults';

export const tell = (words?: string) => words && toast.fail(words);

/**
 * Asks what belongs to a customer and hands on the answer, unless he has changed by then. What a sign-in that expired
 * had refused is asked for again after the next one, everything else with the returned function.
 */
export function useCustomerAnswer<Item>(
  customerId: number,
  ask: () => Promise<ApiResult<Item>>,
  take: (item: Item | undefined) => unknown,
): () => void {
  const latest = useLatest({ ask, take });
  const begin = useNewest();
  const [code, setCode] = useState(0);
  const load = useCallback(async () => {
    const wanted = begin();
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
      begin();
    };
  }, [customerId, load]);
  useSecondTry(code, load);
  return load;
}

/** A customer's salesman, usual settlement and balances, whenever there is another customer. */
export function useCustomerTerms(customerId: number, onTerms: (terms: CustomerTerms) => void): () => void {
  const ask = useAsk();
  return useCustomerAnswer(
    customerId,
    () => ask('/common/customer/get/one', { id: customerId }),
    (item) => onTerms(item ?? {}),
  );
}
