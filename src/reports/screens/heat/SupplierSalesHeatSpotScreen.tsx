import { apiRequest } from '@/core/api';
import { openRoute, useHeader, useRouteParams } from '@/core/nav';
import { RecordList } from '@/core/records';
import { heatSpotFacts } from './heatSpotFacts';

/** Where the goods of one supplier of the marketplace sell best. */
export default function SupplierSalesHeatSpotScreen() {
  const { supplierId, supplierName } = useRouteParams<'供货商销售热点'>();
  useHeader({ title: `${supplierName || '供货商'}的销售热点` });
  return (
    <RecordList
      placeholder="品名/条码/品牌"
      behaviour={{ refused: { rows: 'clear', show: 'none' } }}
      load={({ text, size }) =>
        apiRequest('/product/hot/spot/circle/list', {
          currentPage: 1,
          kw: text,
          pageSize: size,
          supplierOnlineId: supplierId,
        })
      }
      keyOf={({ goodsId }) => String(goodsId)}
      facts={heatSpotFacts}
      title={({ goodsName }) => goodsName}
      actions={(spot) => [
        { text: '查看热点地图', run: () => openRoute('产品热点地图', { ...spot, supplierId }) },
      ]}
      back={{ header: '商圈' }}
    />
  );
}
