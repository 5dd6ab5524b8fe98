import { apiRequest } from '@/core/api';
import type { Post } from '@/core/forms';
import type { StatementBody } from '../rules/statementEntry';

/** The calls and routes of the two kinds of statements. */
export const statementCalls = {
  sales: {
    load: (id: number) => apiRequest('/business/reconciliation/detail', { id }),
    save: (post: Post, body: StatementBody) => post('/business/reconciliation/save', body),
    remove: (id: number) => apiRequest('/business/reconciliation/del', { id }),
    event: '销售对账单列表',
    entry: '新增销售对账单',
    detail: '销售对账单详情',
  },
  purchase: {
    load: (id: number) => apiRequest('/purchase/business/reconciliation/detail', { id }),
    save: (post: Post, body: StatementBody) => post('/purchase/business/reconciliation/save', body),
    remove: (id: number) => apiRequest('/purchase/business/reconciliation/del', { id }),
    event: '采购对账单列表',
    entry: '新增采购对账单',
    detail: '采购对账单详情',
  },
} as const;
