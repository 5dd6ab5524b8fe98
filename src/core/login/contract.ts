import type { Call } from '../api/contract';
import type { LoginRecord } from './types';

interface OperationPermissionQuery {
  module: string;
  moduleObject: string;
  operations: string[];
}

declare module '@/core/api' {
  interface ServiceContract {
    '/portal/login/with/token': Call<{ loginToken: string }, LoginRecord>;
    '/permission/permission/permission/query': Call<OperationPermissionQuery, { canOperations?: string[] }>;
  }
}
