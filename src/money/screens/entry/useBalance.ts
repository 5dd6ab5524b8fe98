import { type ApiResult, apiRequest } from '@/core/api';
import type { CustomerAccount } from '@/documents';
import type { Side } from '../../rules/documentKinds';
import { usePartnerRecord } from '../usePartnerRecord';

/** What an account lacks is 0; what is not there yet is nothing. */
const whole = (account?: CustomerAccount | null): CustomerAccount => ({
  ...account,
  money: account?.money ?? 0,
  cost: account?.cost ?? 0,
});

async function load(side: Side, id: number): Promise<ApiResult<CustomerAccount>> {
  if (side === 'sales') {
    const { item, ...answer } = await apiRequest('/common/customer/get/one', { id });
    return { ...answer, item: whole(item?.customerAccount) };
  }
  const { item, ...answer } = await apiRequest('/common/supplier/get/one', { id });
  return { ...answer, item: whole(item?.supplierAccount) };
}

export interface PartnerBalance {
  /** Empty until it is there: never that of the partner before. */
  account: CustomerAccount;
  /** Why deductions can't be compared with it yet; asks for a refused balance once more. */
  missing: () => string | undefined;
}

const unknown: CustomerAccount = {};

/** Fund and fees of the partner whom a money document is with. */
export function useBalance(side: Side, partnerId?: number): PartnerBalance {
  const { value, state, retry } = usePartnerRecord(partnerId, (id) => load(side, id));
  return {
    account: value ?? unknown,
    missing: () => {
      if (value) return undefined;
      if (state === 'refused') retry();
      return '余额还没有加载，请稍后再试！';
    },
  };
}
