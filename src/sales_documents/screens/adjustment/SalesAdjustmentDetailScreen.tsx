import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { DocumentDetail, shownFacts, useDocumentShare } from '@/documents';
import { adjustmentSections } from './adjustmentSections';
import { UnauditDialog } from './UnauditDialog';

const audited = 4;

export default function SalesAdjustmentDetailScreen() {
  const { id = 0 } = useRouteParams<'销售调整单详情'>();
  const record = useRecord(() => apiRequest('/business/sale/adjust/detail', { businessId: id }), id);
  const stored = record.value;
  const view = useRef<View>(null);
  const [asking, ask] = useState(false);
  const actions = stored?.status === audited ? [{ text: '反审核', run: () => ask(true) }] : [];
  useDocumentShare(stored && { view, actions });
  return (
    <>
      <DocumentDetail
        record={record}
        sections={stored ? adjustmentSections(stored, shownFacts()) : []}
        view={view}
      />
      {asking ? <UnauditDialog id={id} onClose={() => ask(false)} /> : null}
    </>
  );
}
