/*
 * Registers the printer settings screen under two route names, both without parameters.
 */
import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    Printers: undefined;
    打印设置: undefined;
  }
}

const screen = () => import('./screens/PrinterSettingsScreen');

export const printingRoutes = defineRoutes([
  { name: 'Printers', title: '打印机设置', screen },
  { name: '打印设置', screen },
]);
