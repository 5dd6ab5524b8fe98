import { useCallback } from 'react';
import { type ApiResult, useAsk } from '@/core/api';
import { laterCodes } from '@/core/forms';
import { toast } from '@/core/ui';
import { useAnswer } from '@/core/useAnswer';
import type { Work } from '../entry/useWork';
import type { CustomerRecord } from '../recordPickers/records';
import { settlementMode } from '../rules/amounts/money';
import { type CustomerTerms, forCustomer } from '../rules/sale/saleCustomer';
import type { SaleDocument } from '../rules/sale/saleDocument';
import { goodsToReprice, repriceSalesLines } from '../rules/sale/saleLines';

const tell = (words?: string) => words && toast.fail(words);

/** Asks what belongs to a customer or supplier, and says why the service refuses it. Returns how to ask once more. */
export function usePartnerAnswer<Item>(
  /** What the answer is for, such as the customer's id; nothing is asked without it. */
  wantedFor: unknown,
  ask: () => Promise<ApiResult<Item>>,
  take: (item: Item | undefined) => unknown,
  refused?: () => unknown,
): () => void {
  return useAnswer(wantedFor, {
    ask,
    take: ({ code, item, msg }) => {
      if (code === 0) take(item);
      else {
        tell(msg);
        if (!laterCodes.includes(code)) refused?.();
      }
    },
    missed: tell,
  });
}

/** A customer's salesman, usual settlement and balances, whenever there is another customer. */
export function useCustomerTerms(
  customerId: number,
  onTerms: (terms: CustomerTerms) => void,
  refused: () => void,
): () => void {
  const ask = useAsk();
  return usePartnerAnswer(
    customerId,
    () => ask('/common/customer/get/one', { id: customerId }),
    (item) => onTerms(item ?? {}),
    refused,
  );
}

interface SaleCustomer {
  /** Puts a chosen customer on the document and gives the sold lines his prices. */
  takeCustomer: (customer: CustomerRecord) => void;
  /** Asks again for promotions and terms that have not come. */
  askAgain: () => void;
}

/** What follows from the terms of a customer who was chosen here. What the user decided meanwhile stands. */
interface Chosen {
  /** His choice, else the customer's usual one. */
  settlement: number;
  /** Whether he chose a salesman. */
  salesman: boolean;
  /** Whether he chose a warehouse. */
  warehouse: boolean;
}

/**
 * Loads a customer's promotions and terms whenever the document gets another customer. Of a document that was opened or
 * continued with its customer they change nothing that it holds: `onTerms` hears of no choice.
 */
export function useSaleCustomer(
  { document, current, change, note }: Work<SaleDocument>,
  onTerms: (terms: CustomerTerms, chosen: Chosen | undefined) => void,
): SaleCustomer {
  const ask = useAsk();
  const { customerId, account, repricing } = document;
  const refuse = (what: SaleDocument['refused']) => () =>
    note((old) => ({ ...old, refused: { ...old.refused, ...what } }));
  const askPromotions = usePartnerAnswer(
    customerId,
    () => ask('/customer/promotion/list', { customerId }),
    // What he prepays follows his promotions and prices, whenever they come. A stored document goes on as it was paid.
    (item) => change((old) => ({ ...old, promotions: item ?? [] }), current().chosenWith !== undefined),
    refuse({ promotions: true }),
  );
  const takeTerms = (terms: CustomerTerms) => {
    const { chosenWith: before, settlement, header } = current();
    const usual = Number(terms.customer?.settlement) || settlementMode.onDelivery;
    onTerms(
      terms,
      before && {
        settlement: settlement === before.settlement ? usual : settlement,
        salesman: header.companyWorkerId !== before.companyWorkerId,
        warehouse: header.warehouseId !== before.warehouseId,
      },
    );
  };
  const askTerms = useCustomerTerms(account ? 0 : customerId, takeTerms, refuse({ account: true }));
  const askPrices = usePartnerAnswer(
    repricing,
    () => ask('/business/sale/customer/info', { customerId, goodsIdList: [...(repricing ?? [])] }),
    (prices) =>
      change(
        ({ sales, repricing: asked = [], ...old }) => ({
          ...old,
          sales: repriceSalesLines(sales, asked, prices ?? []),
        }),
        true,
      ),
    () => change((old) => ({ ...old, repricing: undefined }), true),
  );

  const askAgain = useCallback(() => {
    if (!current().promotions) askPromotions();
    if (!current().account) askTerms();
    if (current().repricing) askPrices();
  }, [current, askPromotions, askTerms, askPrices]);

  const takeCustomer = useCallback(
    (customer: CustomerRecord) => {
      const { customerId: before, sales } = current();
      const waiting = goodsToReprice(sales);
      const changed = customer.id !== before && { repricing: waiting.length > 0 ? waiting : undefined };
      change((old) => ({ ...forCustomer(old, customer), ...changed }));
    },
    [current, change],
  );
  return { takeCustomer, askAgain };
}
