import House from 'lucide-react-native/icons/house';
import { apiRequest } from '@/core/api';
import { whileTyping } from '@/core/lists';
import { openRoute, useHeader, useRouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import {
  deleteDocument,
  type RecordAction,
  type RecordFacts,
  RecordList,
  type RowTools,
} from '@/core/records';
import { refresh } from '@/core/refresh';
import { IconButton, scrollableAlert } from '@/core/ui';
import type { ListedCircleOrder } from '../../rules/orders/circleOrder';
import { listedStateOf, makerOf } from '../../rules/orders/storedOrder';

const behaviour = {
  start: 50,
  step: 10,
  growWhile: 'always',
  pull: { add: 30 },
  ...whileTyping,
  refused: { show: 'alert' },
} as const;

const home = <IconButton icon={House} label="商圈" onPress={() => openRoute('商圈')} />;

function facts(order: ListedCircleOrder, index: number): RecordFacts {
  const { code, createdTime, companyWorker, status, totalAmount, totalNumber, createType } = order;
  return {
    name: { label: `${index + 1}. 编号:`, value: code },
    lines: [
      [
        { label: '订单时间:', value: createdTime },
        { label: '订单状态:', ...listedStateOf(status) },
      ],
      [
        { label: '业务员:', value: companyWorker, as: 'word' },
        { label: '创建类型:', value: makerOf(createType) },
      ],
      [
        { label: '数量:', value: totalNumber, as: 'number' },
        { label: '订单金额:', value: toFixed(totalAmount), as: 'amount' },
      ],
    ],
  };
}

/** The signed-in company's orders with one supplier. */
export default function MySupplierOrdersScreen() {
  const { supplierId = 0, supplierName = '' } = useRouteParams<'mysupplierorders'>();
  useHeader({ title: `${supplierName}销售订单`, left: home });
  const actions = (
    { id, code }: ListedCircleOrder,
    { reload }: RowTools<ListedCircleOrder>,
  ): readonly RecordAction[] => [
    {
      text: '编辑',
      run: () => {
        refresh('报货单的销售订单');
        refresh('商圈订单');
        openRoute('报货单的销售订单', { supplierId, orderId: id, supplierName });
      },
    },
    {
      text: '删除',
      danger: true,
      run: async () => {
        const remove = () =>
          apiRequest('/business/circle/supplier/orders/del', { businessId: id, supplierId });
        const refused = (msg: string) => scrollableAlert('警告', msg);
        if (await deleteDocument(code, remove, { done: () => {}, refused })) reload();
      },
    },
  ];
  return (
    <RecordList<ListedCircleOrder>
      placeholder="单号、业务员"
      behaviour={{ ...behaviour, ready: supplierId > 0 }}
      load={({ text, size }) =>
        apiRequest('/business/circle/supplier/orders/list', {
          condition: text,
          currentPage: 1,
          pageSize: size,
          status: null,
          supplierId,
        })
      }
      facts={facts}
      actions={actions}
      event="商圈订单"
      back="商圈"
    />
  );
}
