import type { Handler } from '../handlers';
import { accountHandlers } from './account';
import { coreHandlers } from './core';
import { mapHandlers } from './map';

/** Path -> what answers it. Every area adds its file here. */
export const areas: Record<string, Handler> = {
  ...coreHandlers,
  ...mapHandlers,
  ...accountHandlers,
};
