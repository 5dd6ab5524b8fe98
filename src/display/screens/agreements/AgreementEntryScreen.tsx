/*
 * Opens the agreement form for a new agreement or a stored one. The ids in the route's parameters
 * decide: without any the form starts blank, otherwise the displays are loaded first and combined
 * with the group.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { type AgreementGroup, idsOf, openedAgreement } from '../../rules/agreements/agreement';
import { AgreementForm } from './AgreementForm';

const newAgreement = { store: {}, rows: [] };

export default function AgreementEntryScreen() {
  const group = useRouteParams<'新增终端陈列'>();
  const ids = idsOf(group);
  useHeader({ title: ids.length > 0 ? '编辑终端陈列' : '新增终端陈列' });
  // The cast rests on the ids: only a stored group has them.
  return ids.length > 0 ? (
    <StoredAgreement group={group as AgreementGroup} ids={ids} />
  ) : (
    <AgreementForm isNew opened={newAgreement} />
  );
}

function StoredAgreement({ group, ids }: { group: AgreementGroup; ids: string[] }) {
  const record = useRecord(() => apiRequest('/display/terminal/audit/detail', { ids }));
  return (
    <StoredRecord record={record}>
      {(displays) => <AgreementForm isNew={false} opened={openedAgreement(group, displays)} />}
    </StoredRecord>
  );
}
