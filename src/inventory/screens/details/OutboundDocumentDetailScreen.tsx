import { type ApiResult, apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { BusinessDateRow, type DetailSection, documentStatus, StoredDetail } from '@/documents';
import { movedOn, type StockRecord } from '../../rules/stockRecords';
import { movedLine } from './movedLine';

const other = 5;

function sections(document: StockRecord, id: number): DetailSection[] {
  const { status } = document;
  const subType = Number(document.subType ?? other);
  const sold = subType === other;
  return [
    [
      {
        facts: [
          [
            ['单号：', document.code],
            ['出库人：', document.exPerson],
          ],
          [
            ['出库仓库：', document.warehouseName],
            ['出库类型：', sold ? '其他出库' : '报损出库'],
          ],
          [['制单人：', document.createByName]],
          [['制单时间：', document.createdTime]],
          [sold && ['客户名称：', document.merchantName]],
          [sold && ['出库人：', document.exPerson]],
        ],
      },
      <BusinessDateRow
        key={id}
        label="出库时间："
        document={{ id, type: 5, subType }}
        value={movedOn(document)}
      />,
    ],
    (document.items ?? []).map(movedLine()),
    [
      {
        facts: [
          [['审核人：', document.auditor]],
          [['审核状态：', status === documentStatus.audited ? '已审核' : '待审核']],
        ],
      },
    ],
  ];
}

const load = (id: number): Promise<ApiResult<StockRecord>> =>
  apiRequest('/inventory/outbound/detail', { id });

export default function OutboundDocumentDetailScreen() {
  const { id } = useRouteParams<'出库单详情'>();
  return <StoredDetail id={id} load={load} sections={sections} />;
}
