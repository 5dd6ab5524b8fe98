import type { ApiResult, Ask } from '@/core/api';
import { type Choices, mapChoices } from '@/core/choices';
import { pageSizeNum } from '@/core/constants';
import { orSay } from '@/core/forms';
import { quiet } from '@/core/lists';
import { type RecordAction, type RowTools, removeDocument } from '@/core/records';
import { confirm, toast } from '@/core/ui';
import { lookup } from '@/documents';

/** These lists grow whatever the service counted, also by a search. */
export const takingBehaviour = {
  start: pageSizeNum,
  growWhile: 'always',
  pull: 'restart',
  search: { on: 'submit', trim: true, size: 'grow' },
  ...quiet,
} as const;

interface Deletion {
  /** What is deleted: 盘点单元. */
  noun: string;
  name?: string;
  send: () => Promise<ApiResult<null>>;
}

/** Asks first; who takes the question back gets the row's actions again. */
export function deleteAction({ noun, name = '', send }: Deletion, tools: RowTools): RecordAction {
  return {
    text: '删除',
    danger: true,
    run: async () => {
      const text = `确定删除${noun}：${name}吗？`;
      if (!(await confirm({ title: '确认删除', text, ok: '确认', danger: true }))) return tools.offerAgain();
      const refused = (msg: string) => toast.fail(msg || '删除出错！');
      if (await removeDocument(send, { refused })) tools.drop();
    },
  };
}

export const warehouses = (ask: Ask) =>
  orSay(lookup.warehouses(ask), (msg) => toast.fail(msg || '获取仓库数据失败'));

/** Records as choices whose values travel as text. */
export const textOptions = (list: Choices<{ id: number; name: string }>) =>
  mapChoices(list, ({ id, name }) => ({ value: String(id), label: name }));
