import { companyHas } from '@/core/company';
import { formatDateyyyyMMdd } from '@/core/dates';
import type { LineContext } from '../rules/checks/checkLines';

/** What lines are tested against: the company's switches and the day as they are now. */
export function lineContext(): LineContext {
  return {
    productionTime: companyHas('productionTime'),
    batchEnable: companyHas('batchEnable'),
    today: formatDateyyyyMMdd(new Date()),
  };
}
