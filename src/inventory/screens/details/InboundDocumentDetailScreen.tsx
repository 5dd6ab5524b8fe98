import { type ApiResult, apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { BusinessDateRow, type DetailSection, documentStatus, StoredDetail } from '@/documents';
import { movedOn, type StockRecord } from '../../rules/stockRecords';
import { movedLine } from './movedLine';

const other = 10;
const kinds: Readonly<Record<number, string>> = { 8: '报溢入库', 13: '生产入库' };

function sections(document: StockRecord, id: number): DetailSection[] {
  const { status } = document;
  const subType = Number(document.subType ?? other);
  return [
    [
      {
        facts: [
          [
            ['单号：', document.code],
            ['入库人：', document.exPerson],
          ],
          [
            ['入库仓库：', document.warehouseName],
            ['入库类型：', kinds[subType] ?? '其他入库'],
          ],
          [['制单人：', document.createByName]],
          [['制单时间：', document.createdTime]],
          [
            ['采购员：', document.companyWorker],
            ['验收人：', document.companyPicker],
          ],
          [subType === other && ['供货商：', document.merchantName]],
        ],
      },
      <BusinessDateRow
        key={id}
        label="入库时间"
        document={{ id, type: 6, subType }}
        value={movedOn(document)}
      />,
    ],
    (document.items ?? []).map(movedLine()),
    [
      {
        facts: [
          [['审核人：', document.auditor]],
          [['审核时间：', document.auditTime]],
          [['审核状态：', status === documentStatus.audited ? '已审核' : '待审核']],
        ],
      },
    ],
  ];
}

const load = (id: number): Promise<ApiResult<StockRecord>> => apiRequest('/inventory/inbound/detail', { id });

export default function InboundDocumentDetailScreen() {
  const { id } = useRouteParams<'入库单详情'>();
  return <StoredDetail id={id} load={load} sections={sections} />;
}
