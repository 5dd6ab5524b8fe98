import type { DocumentKind } from '../types';

export const inventoryKinds = {
  transfer: { prefix: 'DB', type: 7, leaves: 'warehouseId1', enters: 'warehouseId' },
  /** Sub-types 3 damage, 4 missing in a stock take, 5 other. */
  outbound: { prefix: 'CK', type: 5, subType: 5, leaves: 'warehouseId' },
  /** Sub-types 8 surplus, 9 found in a stock take, 10 other, 13 production. */
  inbound: { prefix: 'RK', type: 6, subType: 10, enters: 'warehouseId' },
  /** Its differences become documents of the two kinds above. */
  stockTake: { prefix: 'PD' },
} satisfies Record<string, DocumentKind>;
