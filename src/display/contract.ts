import type { Call } from '@/core/api';

/** A store that displays and expenses can be named for. */
export interface DisplaySalesroom {
  id: number;
  infoId?: number;
  name: string;
  address?: string;
  area?: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/display/apply/distributor/salesroom/list': Call<{ condition: string | null }, DisplaySalesroom[]>;
  }
}
