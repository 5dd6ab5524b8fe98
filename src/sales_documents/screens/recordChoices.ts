import type { ApiResult } from '@/core/api';
import { deleteDocument, type RecordAction } from '@/documents';

const audited = 4;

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
  const open = status !== audited;
  return [
    { text: '详情', run: show },
    ...(open ? ['修改(未审核)', '审核'].map((text) => ({ text, run: edit })) : []),
    { text: '打印', run: print },
    {
      text: '删除',
      danger: true,
      run: async () => {
        if (await deleteDocument(code, remove)) reload();
      },
    },
  ];
}
