import type { Call, Posting } from '@/core/api';
import type { SyncPayload } from './sync/importPage';

interface SyncQuery {
  currentPage: number;
  lastSynchronizationTime?: string;
  pageSize: number;
  type: number;
  workerId?: number;
}

interface SentVisit {
  customerId: number;
  workerId: number;
  visitDate: string;
  /** Times travel as ISO text. */
  inTime: string;
  outTime: string | null;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/open/api/data/synchronization/internal/offline/fetch': Call<SyncQuery, SyncPayload>;
    '/visiting/daily/create/offline': Posting<SentVisit[], null>;
  }
}
