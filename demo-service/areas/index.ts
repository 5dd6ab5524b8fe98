import type { Handler } from '../handlers';
import { accountHandlers } from './account';
import { coreHandlers } from './core';
import { customerHistoryHandlers } from './customerHistory';
import { goodsHandlers } from './goods';
import { goodsListHandlers } from './goodsLists';
import { mapHandlers } from './map';
import { profileHandlers } from './profiles';
import { salesHandlers } from './sales';
import { salesRecordHandlers } from './salesRecords';
import { shellHandlers } from './shell';

/** Path -> what answers it. Every area adds its file here. */
export const areas: Record<string, Handler> = {
  ...coreHandlers,
  ...mapHandlers,
  ...accountHandlers,
  ...profileHandlers,
  ...shellHandlers,
  ...goodsListHandlers,
  ...goodsHandlers,
  ...salesHandlers,
  ...salesRecordHandlers,
  ...customerHistoryHandlers,
};
