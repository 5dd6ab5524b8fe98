/** A visit that its salesman has begun. */
export interface OpenVisit {
  id: number;
  customerId?: number | null;
  customerName?: string | null;
  /** As yyyy-MM-dd, where the device keeps the visits. */
  visitDate?: string | null;
}

/** A salesman visits one customer at a time: whether he goes on with a visit, or decides about one elsewhere first. */
export function resolveOpenVisit(
  doing: OpenVisit | undefined,
  customerId: number,
  today?: string,
): 'none' | 'resume' | 'ask' {
  if (!doing) return 'none';
  // One that was left open on another day would take the place of today's.
  const isOld = today && doing.visitDate && doing.visitDate < today;
  return doing.customerId === customerId && !isOld ? 'resume' : 'ask';
}
