import { accountRoutes } from '@/account/routes';
import { certificateRoutes } from '@/certificates/routes';
import { directoryRoutes } from '@/circle_directory/routes';
import { circleTradeRoutes } from '@/circle_trade/routes';
import type { RouteRow } from '@/core/nav';
import { displayRoutes } from '@/display/routes';
import { fieldWorkRoutes } from '@/field_work/routes';
import { goodsRoutes } from '@/goods/routes';
import { inventoryRoutes } from '@/inventory/routes';
import { logisticsRoutes } from '@/logistics/routes';
import { moneyRoutes } from '@/money/routes';
import { offlineRoutes } from '@/offline_screens/routes';
import { partnerRoutes } from '@/partners/routes';
import { printingRoutes } from '@/printing/routes';
import { purchaseRoutes } from '@/purchase/routes';
import { reportRoutes } from '@/reports/routes';
import { salesRoutes } from '@/sales/routes';
import { salesDocumentRoutes } from '@/sales_documents/routes';
import { shellRoutes } from './routes';

/** Every route of the client. The rows come from the areas' routes.ts, whose screens load when they are first opened. */
export const routeTable: readonly RouteRow[] = [
  ...shellRoutes,
  ...accountRoutes,
  ...goodsRoutes,
  ...salesRoutes,
  ...salesDocumentRoutes,
  ...partnerRoutes,
  ...printingRoutes,
  ...purchaseRoutes,
  ...inventoryRoutes,
  ...moneyRoutes,
  ...logisticsRoutes,
  ...certificateRoutes,
  ...reportRoutes,
  ...offlineRoutes,
  ...displayRoutes,
  ...fieldWorkRoutes,
  ...directoryRoutes,
  ...circleTradeRoutes,
];
