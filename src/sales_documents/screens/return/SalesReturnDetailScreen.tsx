import { useMemo, useRef } from 'react';
import type { View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { toast } from '@/core/ui';
import { BusinessDateRow, DocumentDetail, shownFacts, toDisplayLines, useDocumentShare } from '@/documents';
import { returnSections } from './returnSections';

export default function SalesReturnDetailScreen() {
  const { id = 0 } = useRouteParams<'销售退货单详情'>();
  const record = useRecord(() => apiRequest('/business/sale/back/detail', { businessId: id }), id);
  const stored = record.value;
  const lines = useMemo(() => toDisplayLines(stored?.saleBusinessItemVoList ?? []), [stored]);
  const view = useRef<View>(null);
  useDocumentShare(stored && { view });
  const changed = () => {
    toast.info('修改成功', 1000);
    record.retry();
  };
  const day = stored && (
    <BusinessDateRow
      key={id}
      label="退货时间"
      document={{ id, type: 4 }}
      value={stored.reservedStr6 || stored.createdTime}
      onChanged={changed}
    />
  );
  return (
    <DocumentDetail
      record={record}
      sections={stored && day ? returnSections(stored, lines, day, shownFacts()) : []}
      view={view}
    />
  );
}
