import type { DocumentKind } from '../types';

export const purchaseKinds = {
  purchaseOrder: {
    prefix: 'CG',
    becomes: { kind: 'purchaseReceipt', returns: 'purchaseReturn', link: 'inboundId', states: [2, 3, 4] },
  },
  purchaseReceipt: {
    prefix: 'CGRK',
    type: 6,
    subType: 6,
    enters: 'warehouseId',
    bills: { partner: 'supplier', sign: 1 },
  },
  purchaseReturn: {
    prefix: 'CGTH',
    type: 5,
    subType: 2,
    leaves: 'warehouseId',
    bills: { partner: 'supplier', sign: -1 },
  },
} satisfies Record<string, DocumentKind>;
