import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    /** With `spId` it copies that goods of a supplier in the business circle. */
    新增商品: { id?: 0; spId?: number; supplierId?: number } | undefined;
    修改商品: { id: number };
    商品管理: undefined;
    商品详情: { id: number };
    总产品列表: undefined;
    新增总产品: undefined;
  }
}

const editor = () => import('./screens/editor/GoodsEditScreen');

export const goodsRoutes = defineRoutes([
  { name: '新增商品', screen: editor },
  { name: '修改商品', screen: editor },
  { name: '商品管理', screen: () => import('./screens/lists/GoodsManagementScreen') },
  { name: '商品详情', screen: () => import('./screens/GoodsDetailScreen') },
  { name: '总产品列表', screen: () => import('./screens/general/GeneralProductListScreen') },
  { name: '新增总产品', screen: () => import('./screens/general/GeneralProductEntryScreen') },
]);
