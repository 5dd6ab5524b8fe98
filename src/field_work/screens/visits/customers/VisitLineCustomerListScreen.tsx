import { useMemo } from 'react';
import { apiRequest } from '@/core/api';
import { openRoute, useHeader, useLeave, useRouteParams } from '@/core/nav';
import { dropLine } from '../lines/lineSession';
import { type ListedCustomer, VisitCustomerList, type VisitCustomersKind } from './VisitCustomerList';

async function customersOn(line: number | '', keyword: string) {
  const { item = [], ...answer } = await apiRequest('/visit/line/customer/list', { id: line, keyword });
  return {
    ...answer,
    item: item.map(({ customerId, customerName, ...row }) => ({
      ...row,
      id: customerId,
      name: customerName,
    })),
  };
}

/** The customers of the line that was chosen for today. */
export default function VisitLineCustomerListScreen() {
  const { visitlineId = '', visitlineName = '' } = useRouteParams<'拜访线路客户'>();
  useHeader({ title: `拜访线路(${visitlineName})` });
  useLeave({ to: '拜访线路' });
  const kind = useMemo(
    (): VisitCustomersKind<ListedCustomer> => ({
      load: async (keyword) => {
        const answer = await customersOn(visitlineId, keyword);
        if (answer.code === 0 && answer.item.length === 0) dropLine();
        return answer;
      },
      event: '拜访线路客户',
      unlocated: 'pull',
      refused: 'none',
      covered: true,
      empty: '暂无数据！',
      line: { visitlineId, visitlineName },
      titled: true,
      more: [{ text: '切换线路', run: toLines }],
      noRoute: '没有经纬度，无法导航',
    }),
    [visitlineId, visitlineName],
  );
  return <VisitCustomerList kind={kind} />;
}

function toLines(): void {
  dropLine();
  openRoute('拜访线路');
}
