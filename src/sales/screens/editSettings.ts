import { numberOf, toFixed } from '@/core/numbers';
import type { SaleEntrySettings } from '@/documents';

/** What the screen for a stored order says and shows. */
export const editSettings: SaleEntrySettings = {
  lists: ['sales', 'gifts'],
  customerCaption: '客户名称:',
  customerHints: ['查看客户信息', '查看客户信息'],
  emptyWord: '商品数据',
  headerRows: [
    { kind: 'customer', label: '客户：' },
    { kind: 'choice', field: 'companyWorkerId', label: '业务员', required: true },
    { kind: 'choice', field: 'departId', label: '营销部门', required: true },
    { kind: 'choice', field: 'settlement', label: '结算方式' },
    { kind: 'choice', field: 'warehouseId', label: '出库仓库' },
    { kind: 'choice', field: 'saleStyle', label: '销售类型' },
    { kind: 'text', field: 'merchantWorker', label: '收货人', placeholder: '输入收货人' },
    { kind: 'text', field: 'merchantPhone', label: '收货电话', placeholder: '输入收货电话' },
    { kind: 'text', field: 'merchantAddress', label: '收货地址', placeholder: '输入收货地址' },
    { kind: 'maker', label: '制单人' },
    { kind: 'balance' },
  ],
  settlement: {
    sums: false,
    prepaidFund: '输入使用资金',
    prepaidFees: '输入使用费用',
    account: '请输入',
    tooManyAccounts: '最多只能有5个账户!',
  },
  summary({ header }, page) {
    const { totalNumber, addProNumber } = header;
    const amount = toFixed(header.totalAmount);
    switch (page) {
      case 'sales':
        return { title: '销售合计', quantity: totalNumber, amount };
      case 'returns':
        return {
          title: '退货合计',
          quantity: header.addReturnProNumber,
          amount: 0 - numberOf(header.backPrice),
        };
      case 'gifts':
        return { title: '赠品合计', quantity: addProNumber };
      case 'settlement':
        return { title: '总计', quantity: numberOf(totalNumber) + numberOf(addProNumber), amount };
    }
  },
  scan: { byDepartment: false, noDepartment: '请选择营销部门' },
  showsPageFirst: () => false,
};

/** For the few orders that were entered with returned goods. */
export const editSettingsWithReturns: SaleEntrySettings = {
  ...editSettings,
  lists: ['sales', 'returns', 'gifts'],
};
