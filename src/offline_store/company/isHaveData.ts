import type { ApiResult } from '@/core/api';
import { failed } from '../answering';
import { store } from '../store';

/** How many of the two are there: goods, customers. */
export async function isHaveData(): Promise<ApiResult<number>> {
  try {
    const [held] = await store.all<{ count: number }>(
      'select exists (select 1 from company_goods) + exists (select 1 from customer) as count',
    );
    return { code: 0, item: held?.count ?? 0 };
  } catch (failure) {
    return failed(failure);
  }
}
