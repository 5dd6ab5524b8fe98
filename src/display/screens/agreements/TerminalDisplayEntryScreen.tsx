/*
 * Opens the agreement form for a stored group of displays or for a new one. The route parameters
 * decide: ids found by idsOf lead to the editing title and are used to load the details, and
 * without loaded displays the form starts from an empty agreement.
 */
import { apiRequest } from '@/core/api';
import { StoredOrNew } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { idsOf, openedAgreement, type TerminalDisplayGroup } from '../../rules/agreements/agreement';
import { AgreementForm } from './AgreementForm';

const newAgreement = { store: {}, rows: [] };

export default function TerminalDisplayEntryScreen() {
  const group = useRouteParams<'新增终端陈列'>();
  const ids = idsOf(group);
  useHeader({ title: ids.length > 0 ? '编辑终端陈列' : '新增终端陈列' });
  return (
    <StoredOrNew id={ids.join()} load={() => apiRequest('/display/terminal/audit/detail', { ids })}>
      {(displays) => (
        <AgreementForm
          isNew={!displays}
          opened={displays ? openedAgreement(group as TerminalDisplayGroup, displays) : newAgreement}
        />
      )}
    </StoredOrNew>
  );
}
