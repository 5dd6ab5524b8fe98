import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    /** `goBack`: leads back to the screen that opened it, not to the list. */
    新增收款: { id?: number; customerId?: number; goBack?: boolean } | undefined;
    新增付款: { id?: number } | undefined;
    收款单列表: undefined;
    付款单列表: undefined;
    收款单详情: { id: number };
    付款单详情: { id: number };
    新增销售对账单: { id?: number } | undefined;
    新增采购对账单: { id?: number } | undefined;
    对账单列表: undefined;
    销售对账单详情: { id: number };
    采购对账单详情: { id: number };
    定向预收款: undefined;
    定向预付款: undefined;
    新增定向预收款: { id: 0 } | undefined;
    新增定向预付款: { id: 0 } | undefined;
    修改定向预收款: { id: number };
    修改定向预付款: { id: number };
    费用管理: undefined;
    /** `goBack`: leads back to the screen that opened it, not to the list. */
    客户费用申请: { customerId?: number; goBack?: boolean } | undefined;
    /** `status` and `type`: for the step that the expense waits for. */
    客户费用详情: { id: number; status?: number; type?: number };
    员工资金账户: undefined;
    员工资金账户明细: { workerId: number };
  }
}

declare module '@/core/refresh' {
  interface RefreshNames {
    /** The two lists in 对账单列表. */
    销售对账单列表: true;
    采购对账单列表: true;
  }
}

const preReceiptEntry = () => import('./screens/oriented/OrientedPreReceiptEntryScreen');
const prePaymentEntry = () => import('./screens/oriented/OrientedPrePaymentEntryScreen');

export const moneyRoutes = defineRoutes([
  { name: '新增收款', title: '新增收款单', screen: () => import('./screens/entry/ReceiptEntryScreen') },
  { name: '新增付款', title: '新增付款单', screen: () => import('./screens/entry/PaymentEntryScreen') },
  { name: '收款单列表', screen: () => import('./screens/lists/ReceiptListScreen') },
  { name: '付款单列表', screen: () => import('./screens/lists/PaymentListScreen') },
  { name: '收款单详情', screen: () => import('./screens/details/ReceiptDetailScreen') },
  { name: '付款单详情', screen: () => import('./screens/details/PaymentDetailScreen') },
  { name: '新增销售对账单', screen: () => import('./screens/entry/SalesStatementEntryScreen') },
  { name: '新增采购对账单', screen: () => import('./screens/entry/PurchaseStatementEntryScreen') },
  { name: '对账单列表', title: '对账单', screen: () => import('./screens/lists/StatementListScreen') },
  { name: '销售对账单详情', screen: () => import('./screens/details/SalesStatementDetailScreen') },
  { name: '采购对账单详情', screen: () => import('./screens/details/PurchaseStatementDetailScreen') },
  {
    name: '定向预收款',
    title: '定向预收款列表',
    screen: () => import('./screens/lists/OrientedPreReceiptListScreen'),
  },
  {
    name: '定向预付款',
    title: '定向预付款列表',
    screen: () => import('./screens/lists/OrientedPrePaymentListScreen'),
  },
  {
    name: '费用管理',
    title: '客户费用列表',
    screen: () => import('./screens/expense/CustomerExpenseListScreen'),
  },
  { name: '客户费用申请', screen: () => import('./screens/expense/CustomerExpenseApplicationScreen') },
  { name: '客户费用详情', screen: () => import('./screens/expense/CustomerExpenseDetailScreen') },
  { name: '员工资金账户', screen: () => import('./screens/staff/StaffFundAccountListScreen') },
  { name: '员工资金账户明细', screen: () => import('./screens/staff/StaffFundAccountItemsScreen') },
  { name: '新增定向预收款', screen: preReceiptEntry },
  { name: '修改定向预收款', screen: preReceiptEntry },
  { name: '新增定向预付款', screen: prePaymentEntry },
  { name: '修改定向预付款', screen: prePaymentEntry },
]);
