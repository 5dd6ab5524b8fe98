import { type Handler, joined } from '../handlers';
import { accountHandlers } from './account';
import { coreHandlers } from './core';
import { countingHandlers } from './counting';
import { customerHistoryHandlers } from './customerHistory';
import { customerPromotionHandlers } from './customerPromotions';
import { customerTargetHandlers } from './customerTargets';
import { displayHandlers } from './displays';
import { documentHandlers } from './documents';
import { expenseHandlers } from './expenses';
import { goodsHandlers } from './goods';
import { goodsListHandlers } from './goodsLists';
import { inventoryHandlers } from './inventory';
import { mapHandlers } from './map';
import { moneyHandlers } from './money';
import { offlineHandlers } from './offline';
import { partnerHandlers } from './partners';
import { pickingHandlers } from './picking';
import { pickupHandlers } from './pickups';
import { prepaymentHandlers } from './prepayments';
import { profileHandlers } from './profiles';
import { promotionHandlers } from './promotions';
import { purchaseHandlers } from './purchase';
import { purchaseRecordHandlers } from './purchaseRecords';
import { quotationHandlers } from './quotations';
import { salesHandlers } from './sales';
import { salesDocumentHandlers } from './salesDocuments';
import { salesRecordHandlers } from './salesRecords';
import { shellHandlers } from './shell';
import { staffFundHandlers } from './staffFunds';
import { statementHandlers } from './statements';
import { stockHandlers } from './stock';
import { stockRecordHandlers } from './stockRecords';
import { stockTakingHandlers } from './stockTaking';

/** Path -> what answers it. Every area adds its file here. */
export const areas: Record<string, Handler> = joined(
  coreHandlers,
  mapHandlers,
  accountHandlers,
  profileHandlers,
  shellHandlers,
  customerPromotionHandlers,
  goodsListHandlers,
  goodsHandlers,
  partnerHandlers,
  salesHandlers,
  salesRecordHandlers,
  salesDocumentHandlers,
  quotationHandlers,
  customerTargetHandlers,
  pickupHandlers,
  promotionHandlers,
  customerHistoryHandlers,
  documentHandlers,
  purchaseHandlers,
  purchaseRecordHandlers,
  inventoryHandlers,
  stockRecordHandlers,
  stockHandlers,
  stockTakingHandlers,
  countingHandlers,
  pickingHandlers,
  moneyHandlers,
  statementHandlers,
  prepaymentHandlers,
  expenseHandlers,
  staffFundHandlers,
  displayHandlers,
  offlineHandlers,
);
