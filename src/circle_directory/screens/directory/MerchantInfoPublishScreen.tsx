import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { StoredOrNew } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { type MerchantRecord, merchantForms, openedMerchant, takeOver } from '../../rules/merchantForm';
import { MerchantForm } from './MerchantForm';

/** The form of the record's kind. Opened on another record while it is shown, it begins anew. */
export function MerchantInfoPublishScreen() {
  const { id = 0, type = 0 } = useRouteParams<'发布商户信息'>();
  if (!merchantForms[type]) return null;
  return <Publishing key={`${type} ${id}`} id={id} kind={type} />;
}

async function load(id: number) {
  const { code, msg, item } = await apiRequest('/business/circle/merchant/publish/detail', { id });
  return { code, msg: msg || '获取详情失败', item: item && openedMerchant(item) };
}

function Publishing({ id, kind }: { id: number; kind: number }) {
  /** What the form goes on with after another record was laid over it. */
  const [taken, setTaken] = useState<{ record: MerchantRecord; times: number }>();
  return (
    <StoredOrNew id={id} load={load}>
      {(stored = {}) => (
        <MerchantForm
          key={taken?.times}
          id={id}
          kind={kind}
          start={taken?.record ?? stored}
          taken={taken !== undefined}
          onTakeOver={(form, chosen) =>
            setTaken({ record: takeOver(form, chosen, kind), times: (taken?.times ?? 0) + 1 })
          }
        />
      )}
    </StoredOrNew>
  );
}
