import type { Ask } from '@/core/api';

/** The company's own types and levels of partners. */
const kinds = { supplierTypes: 1, customerTypes: 2, customerLevels: 3 } as const;

export const typeList = (kind: keyof typeof kinds) => (ask: Ask) =>
  ask('/company/cus/type/list', kinds[kind]);
