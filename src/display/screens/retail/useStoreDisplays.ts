import { type ApiResult, apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import type { RetailDisplayApplication, RetailInspection } from '../../rules/retail/application';

export interface StoreDisplays {
  application: RetailDisplayApplication;
  inspections: readonly RetailInspection[];
}

/**
 * An application with what was photographed for it in a month. Both or nothing: without the inspections passed displays
 * would be photographed again, and the month settled with too little.
 */
export function useStoreDisplays(id: number, checkMonth: string | undefined) {
  return useRecord<StoreDisplays>(async (): Promise<ApiResult<StoreDisplays>> => {
    const [application, inspections] = await Promise.all([
      apiRequest('/display/apply/retail/detail', { id }),
      apiRequest('/display/apply/retail/inspect/list', { id, checkMonth }),
    ]);
    if (application.code !== 0 || !application.item) return { code: application.code, msg: application.msg };
    if (inspections.code !== 0) return { code: inspections.code, msg: inspections.msg };
    return { code: 0, item: { application: application.item, inspections: inspections.item ?? [] } };
  }, id);
}
