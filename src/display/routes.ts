import { defineRoutes } from '@/core/nav';
import type { TerminalDisplayGroup } from './rules/agreements/agreement';
import type { DisplayStore } from './rules/distributor/application';

/** The month of a store's displays: as its row in the list has it. */
interface StoreDisplays {
  customerId: number;
  storeName: string;
  storeDisplayId: number;
  checkMonth?: string;
}

declare module '@/core/nav' {
  interface RouteParams {
    displayapplys: undefined;
    displayapplyadd: { id?: number } | undefined;
    displayapplysure: { id: number };
    displayapplycheck: { id: number };
    displayapplycheckstore: {
      salesroom: DisplayStore;
      displayApplyId: number;
      customerId: number;
      customerName: string;
      checkIndex: number;
    };
    displayapplyaudit: { id: number; displayId: number };
    displayapplysettle: { id: number; displayId: number };
    displayapplydetail: { id: number };
    /** With a customer: his displays only. */
    retaildisplayapplys: { customerId?: number } | undefined;
    retaildisplayapplyadd: { id?: number; customerId?: number } | undefined;
    retaildisplayapplysure: { id: number; customerId: number };
    retaildisplayapplycheck: StoreDisplays;
    retaildisplayapplysettle: StoreDisplays;
    retaildisplayapplydetail: StoreDisplays;
    终端陈列管理: undefined;
    /** The agreement to edit; without one a new one is written. */
    新增终端陈列: Partial<TerminalDisplayGroup> | undefined;
    终端陈列检查: undefined;
    /** The ids of a store's displays, joined by commas. */
    新增陈列检查: { ids?: string; goBack?: true };
    修改陈列检查: { ids?: string };
    陈列拍照列表: undefined;
    新增陈列拍照: undefined;
  }
}

declare module '@/core/refresh' {
  interface RefreshNames {
    /** The lists displayapplys and retaildisplayapplys. */
    经销商陈列: true;
    门店陈列: true;
    陈列照片列表: true;
  }
}

const distributorRoutes = defineRoutes([
  {
    name: 'displayapplys',
    title: '经销商陈列',
    screen: () => import('./screens/distributor/DistributorDisplayListScreen'),
  },
  {
    name: 'displayapplyadd',
    title: '经销商陈列编辑',
    screen: () => import('./screens/distributor/DistributorDisplayEntryScreen'),
  },
  {
    name: 'displayapplysure',
    title: '经销商陈列批复',
    screen: () => import('./screens/distributor/DistributorDisplayReplyScreen'),
  },
  {
    name: 'displayapplycheck',
    title: '陈列检核',
    screen: () => import('./screens/distributor/DistributorDisplayCheckScreen'),
  },
  {
    name: 'displayapplycheckstore',
    title: '陈列检核门店',
    screen: () => import('./screens/distributor/DistributorDisplayStoreInspectionScreen'),
  },
  {
    name: 'displayapplyaudit',
    title: '经销商陈列审核',
    screen: () => import('./screens/distributor/DistributorDisplayAuditScreen'),
  },
  {
    name: 'displayapplysettle',
    title: '经销商陈列上账',
    screen: () => import('./screens/distributor/DistributorDisplayBookingScreen'),
  },
  {
    name: 'displayapplydetail',
    title: '经销商陈列查看',
    screen: () => import('./screens/distributor/DistributorDisplayDetailScreen'),
  },
]);

const storeRoutes = defineRoutes([
  {
    name: 'retaildisplayapplys',
    title: '门店陈列',
    screen: () => import('./screens/retail/RetailDisplayListScreen'),
  },
  {
    name: 'retaildisplayapplyadd',
    title: '门店陈列编辑',
    screen: () => import('./screens/retail/RetailDisplayEntryScreen'),
  },
  {
    name: 'retaildisplayapplysure',
    title: '门店陈列处理',
    screen: () => import('./screens/retail/RetailDisplayReplyScreen'),
  },
  {
    name: 'retaildisplayapplycheck',
    title: '门店陈列检核',
    screen: () => import('./screens/retail/RetailDisplayInspectionScreen'),
  },
  {
    name: 'retaildisplayapplysettle',
    title: '门店陈列审核上账',
    screen: () => import('./screens/retail/RetailDisplaySettlementScreen'),
  },
  {
    name: 'retaildisplayapplydetail',
    title: '门店陈列详情',
    screen: () => import('./screens/retail/RetailDisplayDetailScreen'),
  },
]);

const agreementRoutes = defineRoutes([
  { name: '终端陈列管理', screen: () => import('./screens/agreements/TerminalDisplayListScreen') },
  { name: '新增终端陈列', screen: () => import('./screens/agreements/TerminalDisplayEntryScreen') },
  { name: '终端陈列检查', screen: () => import('./screens/checks/TerminalDisplayCheckListScreen') },
  { name: '新增陈列检查', screen: () => import('./screens/checks/TerminalDisplayCheckScreen') },
  { name: '修改陈列检查', screen: () => import('./screens/checks/TerminalDisplayCheckEditScreen') },
  { name: '陈列拍照列表', screen: () => import('./screens/photos/DisplayPhotoListScreen') },
  { name: '新增陈列拍照', screen: () => import('./screens/photos/DisplayPhotoEntryScreen') },
]);

export const displayRoutes = [...distributorRoutes, ...storeRoutes, ...agreementRoutes];
