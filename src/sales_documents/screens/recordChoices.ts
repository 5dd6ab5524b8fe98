import type { ApiResult } from '@/core/api';
import { deleteDocument, type RecordAction, usualActions } from '@/core/records';
import { documentStatus } from '@/documents';

interface Row {
  code?: string;
  status?: number;
}

interface Ways {
  show: () => void;
  edit: () => void;
  print: () => unknown;
  remove: () => Promise<ApiResult<unknown>>;
  /** After the document was deleted. */
  reload: () => void;
}

/** What can be done with a stored return or adjustment. It is audited where it is changed. */
export function recordChoices({ code, status }: Row, ways: Ways): readonly RecordAction[] {
  const { show, edit, print, remove, reload } = ways;
  const change = status !== documentStatus.audited && edit;
  return usualActions({
    view: show,
    edit: change,
    audit: change,
    print,
    remove: async () => {
      if (await deleteDocument(code, remove)) reload();
    },
  });
}
