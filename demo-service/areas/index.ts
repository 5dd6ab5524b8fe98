import { type Handler, joined } from '../handlers';
import { accountHandlers } from './account/account';
import { profileHandlers } from './account/profiles';
import { certificateHandlers } from './certificates/certificates';
import { goodsReportHandlers } from './certificates/goodsReports';
import { homeSearchHandlers } from './circle_directory/homeSearch';
import { merchantHandlers } from './circle_directory/merchants';
import { portalHandlers } from './circle_directory/portal';
import { announcementHandlers } from './circle_trade/announcements';
import { batchOrderHandlers } from './circle_trade/batch';
import { cartHandlers } from './circle_trade/cart';
import { catalogueHandlers } from './circle_trade/catalogue';
import { couponHandlers } from './circle_trade/coupons';
import { circleOrderHandlers } from './circle_trade/orders';
import { reconciliationHandlers } from './circle_trade/reconciliations';
import { relationRequestHandlers } from './circle_trade/relationRequests';
import { supplierSideHandlers } from './circle_trade/supplierSide';
import { circleSupplierHandlers } from './circle_trade/suppliers';
import { coreHandlers } from './core';
import { agreementHandlers } from './display/agreements';
import { displayCheckHandlers } from './display/checks';
import { distributorDisplayHandlers } from './display/distributors';
import { displayPhotoHandlers } from './display/photos';
import { programmeHandlers } from './display/programmes';
import { storeDisplayHandlers } from './display/stores';
import { documentHandlers } from './documents';
import { attendanceHandlers } from './field_work/attendance';
import { incentiveHandlers } from './field_work/incentives';
import { leaveHandlers } from './field_work/leave';
import { visitHandlers } from './field_work/visits';
import { goodsHandlers } from './goods/goods';
import { goodsListHandlers } from './goods/goodsLists';
import { countingHandlers } from './inventory/counting';
import { inventoryHandlers } from './inventory/inventory';
import { pickingHandlers } from './inventory/picking';
import { stockHandlers } from './inventory/stock';
import { stockRecordHandlers } from './inventory/stockRecords';
import { stockTakingHandlers } from './inventory/stockTaking';
import { carrierHandlers } from './logistics/carriers';
import { deliveryHandlers } from './logistics/deliveries';
import { shipmentHandlers } from './logistics/shipments';
import { mapHandlers } from './map';
import { expenseHandlers } from './money/expenses';
import { moneyHandlers } from './money/money';
import { prepaymentHandlers } from './money/prepayments';
import { staffFundHandlers } from './money/staffFunds';
import { statementHandlers } from './money/statements';
import { offlineHandlers } from './offline_store/offline';
import { customerHandlers } from './partners/customers';
import { supplierHandlers } from './partners/suppliers';
import { purchaseHandlers } from './purchase/purchase';
import { purchaseRecordHandlers } from './purchase/purchaseRecords';
import { billingHandlers } from './reports/billing';
import { dailyReportHandlers } from './reports/dailyReport';
import { debtHandlers } from './reports/debts';
import { flowGoodsHandlers } from './reports/flowGoods';
import { heatSpotHandlers } from './reports/heatSpots';
import { lineReportHandlers } from './reports/lineReports';
import { stockHistoryHandlers } from './reports/stockHistory';
import { customerHistoryHandlers } from './sales/customerHistory';
import { customerPromotionHandlers } from './sales/customerPromotions';
import { salesHandlers } from './sales/sales';
import { salesRecordHandlers } from './sales/salesRecords';
import { customerTargetHandlers } from './sales_documents/customerTargets';
import { pickupHandlers } from './sales_documents/pickups';
import { promotionHandlers } from './sales_documents/promotions';
import { quotationHandlers } from './sales_documents/quotations';
import { salesDocumentHandlers } from './sales_documents/salesDocuments';
import { shellHandlers } from './shell';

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
  customerHandlers,
  supplierHandlers,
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
  agreementHandlers,
  displayCheckHandlers,
  displayPhotoHandlers,
  programmeHandlers,
  distributorDisplayHandlers,
  storeDisplayHandlers,
  attendanceHandlers,
  leaveHandlers,
  incentiveHandlers,
  certificateHandlers,
  goodsReportHandlers,
  carrierHandlers,
  shipmentHandlers,
  deliveryHandlers,
  visitHandlers,
  portalHandlers,
  circleSupplierHandlers,
  announcementHandlers,
  reconciliationHandlers,
  merchantHandlers,
  couponHandlers,
  circleOrderHandlers,
  catalogueHandlers,
  cartHandlers,
  batchOrderHandlers,
  supplierSideHandlers,
  relationRequestHandlers,
  homeSearchHandlers,
  offlineHandlers,
  lineReportHandlers,
  billingHandlers,
  dailyReportHandlers,
  debtHandlers,
  flowGoodsHandlers,
  heatSpotHandlers,
  stockHistoryHandlers,
);
