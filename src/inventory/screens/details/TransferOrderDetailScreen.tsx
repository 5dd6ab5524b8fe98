import { type ApiResult, apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { toast } from '@/core/ui';
import { BusinessDateRow, type DetailSection, StoredDetail } from '@/documents';
import { movedOn, type StockRecord } from '../../rules/stockRecords';
import { movedLine } from './movedLine';

function sections(transfer: StockRecord, id: number, reload: () => void): DetailSection[] {
  const changed = () => {
    toast.success('修改成功');
    reload();
  };
  return [
    [
      {
        facts: [
          [['调拨单号：', transfer.code]],
          [['时间：', transfer.createdTime]],
          [
            ['制单人：', transfer.createByName],
            ['调拨人：', transfer.exPerson],
          ],
          [['调出仓库：', transfer.warehouseName1]],
          [['调入仓库：', transfer.warehouseName]],
        ],
      },
    ],
    [
      <BusinessDateRow
        key={id}
        label="调拨时间"
        document={{ id, type: 7 }}
        value={movedOn(transfer)}
        onChanged={changed}
      />,
    ],
    (transfer.items ?? []).map(movedLine({ productCode: false, batchEnable: true })),
    [{ facts: [[['备注：', transfer.note]]] }],
  ];
}

const load = (id: number): Promise<ApiResult<StockRecord>> =>
  apiRequest('/inventory/allocate/order/detail', { id });

export default function TransferOrderDetailScreen() {
  const { id } = useRouteParams<'调拨单详情'>();
  return <StoredDetail id={id} load={load} sections={sections} />;
}
