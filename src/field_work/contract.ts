import type { Call } from '@/core/api';

/** The customer whom the salesman is with right now. */
interface VisitInProgress {
  customerId: number;
  customerName: string;
  visitlineId: number;
  visitlineName: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    /** Nothing while no visit is in progress. */
    '/visiting/daily/doing': Call<Record<string, never>, VisitInProgress>;
  }
}
