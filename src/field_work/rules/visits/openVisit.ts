/** A visit that its salesman has begun. */
export interface OpenVisit {
  id: number;
  customerId?: number | null;
  customerName?: string | null;
}

/** A salesman visits one customer at a time: whether he goes on with a visit, or decides about one elsewhere first. */
export function resolveOpenVisit(
  doing: OpenVisit | undefined,
  customerId: number,
): 'none' | 'resume' | 'ask' {
  if (!doing) return 'none';
  return doing.customerId === customerId ? 'resume' : 'ask';
}
