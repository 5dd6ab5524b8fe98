import type { DocumentKind } from '../types';

export const salesKinds = {
  salesOrder: {
    prefix: 'XS',
    becomes: { kind: 'salesOutbound', returns: 'salesReturn', link: 'outboundId', states: [2, 3, 4] },
  },
  salesOutbound: {
    prefix: 'XSCK',
    type: 5,
    subType: 1,
    leaves: 'warehouseId',
    bills: { partner: 'customer', sign: 1 },
  },
  salesReturn: {
    prefix: 'XSTH',
    type: 6,
    subType: 7,
    enters: 'warehouseId',
    bills: { partner: 'customer', sign: -1 },
  },
  salesAdjustment: { prefix: 'XSTZ', type: 11, bills: { partner: 'customer', sign: 1 } },
} satisfies Record<string, DocumentKind>;
