import type { Call } from '@/core/api';
import type { SyncPayload } from './sync/importPage';

interface SyncQuery {
  currentPage: number;
  lastSynchronizationTime?: string;
  pageSize: number;
  type: number;
  workerId?: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/open/api/data/synchronization/internal/offline/fetch': Call<SyncQuery, SyncPayload>;
  }
}
