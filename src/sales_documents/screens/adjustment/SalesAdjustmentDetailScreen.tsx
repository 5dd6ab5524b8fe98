/*
 * Shows one stored adjustment, using the route's id both to load the detail and to name the
 * document whose audit is taken back. The unaudit action is offered for an audited document alone;
 * running it sets local state that mounts the dialog, and closing unmounts it.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { documentStatus, StoredDetail } from '@/documents';
import { adjustmentSections } from './adjustmentSections';
import { UnauditDialog } from './UnauditDialog';

const load = (id: number) => apiRequest('/business/sale/adjust/detail', { businessId: id });

export default function SalesAdjustmentDetailScreen() {
  const { id = 0 } = useRouteParams<'销售调整单详情'>();
  const [asking, ask] = useState(false);
  const unaudit = { text: '反审核', run: () => ask(true) };
  return (
    <>
      <StoredDetail
        id={id}
        load={load}
        sections={adjustmentSections}
        share={({ status }) => ({ actions: status === documentStatus.audited ? [unaudit] : [] })}
      />
      {asking ? <UnauditDialog id={id} onClose={() => ask(false)} /> : null}
    </>
  );
}
