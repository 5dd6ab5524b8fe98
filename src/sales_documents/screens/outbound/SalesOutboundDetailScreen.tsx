import { useMemo, useRef } from 'react';
import type { View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { useLogin } from '@/core/login';
import { useRouteParams } from '@/core/nav';
import { toast } from '@/core/ui';
import { BusinessDateRow, DocumentDetail, shownFacts, toDisplayLines, useDocumentShare } from '@/documents';
import { outboundSections } from './outboundSections';

export default function SalesOutboundDetailScreen() {
  const { id = 0 } = useRouteParams<'销售出库单详情'>();
  const { companyName, companyId } = useLogin(({ login }) => login);
  const record = useRecord(() => apiRequest('/inventory/outbound/sale/detail', { id }), id);
  const stored = record.value;
  const lines = useMemo(() => toDisplayLines(stored?.items ?? []), [stored]);
  const view = useRef<View>(null);
  useDocumentShare(
    stored && {
      view,
      card: {
        supplierName: companyName,
        supplierId: companyId,
        orderId: id,
        createdTime: stored.createdTime,
        description: '销售出库单分享',
      },
    },
  );
  const changed = () => {
    toast.info('修改成功', 1000);
    record.retry();
  };
  const day = stored && (
    <BusinessDateRow
      key={id}
      label="出库时间"
      document={{ id, type: 5, subType: 1 }}
      value={stored.reservedStr6 || stored.createdTime}
      onChanged={changed}
    />
  );
  return (
    <DocumentDetail
      record={record}
      sections={stored && day ? outboundSections(stored, lines, day, shownFacts()) : []}
      view={view}
    />
  );
}
