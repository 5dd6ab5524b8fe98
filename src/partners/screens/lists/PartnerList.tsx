import { type ReactElement, useCallback } from 'react';
import type { ApiResult, PageResult } from '@/core/api';
import { type Post, useSubmit } from '@/core/forms';
import { byTens, whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { PlaceCard, type PlaceFacts } from '@/core/places';
import { routeToPlace, showPlace } from '@/core/position';
import { type RecordAction, RecordList, type RecordsQuery, type RowTools } from '@/core/records';
import type { RefreshName } from '@/core/refresh';
import { confirm, confirmDelete } from '@/core/ui';
import { isValid, type Partner, type Stored } from '../../rules/partner';
import { showOutcome } from './showOutcome';

/** What tells the list of customers from that of suppliers. */
export interface PartnerListKind<Row extends Stored<Partner>> {
  noun: '客户' | '供货商';
  placeholder: string;
  start: number;
  refused: 'none' | 'fail';
  events?: RefreshName;
  /** Whether the sheet of a row carries the partner's name. */
  titled: boolean;
  facts: (row: Row) => PlaceFacts;
  /** What concerns the member company that the partner is. */
  relation: (row: Row, reload: () => void) => readonly RecordAction[];
  switchStatus: (post: Post, id: number) => Promise<ApiResult<unknown>>;
  remove: (id: number) => Promise<ApiResult<unknown>>;
  refuseRemoval: (msg: string) => void;
}

interface Props<Row extends Stored<Partner>> {
  kind: PartnerListKind<Row>;
  load: (query: RecordsQuery) => Promise<ApiResult<PageResult<Row>>>;
  /** Stands in the list's place as long as it can't load. */
  instead?: ReactElement;
}

export function PartnerList<Row extends Stored<Partner>>({ kind, load, instead }: Props<Row>) {
  const { noun, facts, start, refused } = kind;
  const showAddress = useCallback((row: Row) => showPlace(row, `${noun}没有设置经纬度，无法查看！`), [noun]);
  const status = useSubmit({
    rowOf: (id: number) => id,
    send: (post, id) => kind.switchStatus(post, id),
  });
  return (
    <RecordList<Row>
      placeholder={kind.placeholder}
      instead={instead}
      load={load}
      behaviour={{ ...byTens, ...whileTyping, start, refused: { show: refused } }}
      event={kind.events}
      title={({ name }) => (kind.titled ? name : undefined)}
      actions={(row, tools) => actionsOf(kind, row, tools, status.submit)}
      card={(card) => <PlaceCard {...card} facts={facts} onAddress={showAddress} />}
    />
  );
}

function actionsOf<Row extends Stored<Partner>>(
  kind: PartnerListKind<Row>,
  row: Row,
  { reload, change }: RowTools<Row>,
  switchStatus: (id: number) => Promise<boolean>,
): readonly RecordAction[] {
  const { noun } = kind;
  const { id, name = '' } = row;
  const valid = isValid(row);
  return [
    ...kind.relation(row, reload),
    {
      text: `修改${noun}状态`,
      run: async () => {
        const title = `是否把${noun}：${name}的状态修改为： ${valid ? '无效' : '有效'}`;
        if (!(await confirm({ title, text: name }))) return;
        // Customers do not show it: a second try before the list has loaded would switch it back.
        if (await switchStatus(id)) change({ valid: valid ? 0 : 1 } as Partial<Row>);
        // What has no answer may have been switched all the same.
        reload();
      },
    },
    { text: '修改', run: () => openRoute(`新增${noun}`, { id }) },
    { text: '详情', run: () => openRoute(`${noun}详情`, { id }) },
    {
      text: '导航',
      run: () => routeToPlace(row, `${noun}：${name}没有设置经纬度，无法导航！`),
    },
    {
      text: '删除',
      danger: true,
      run: async () => {
        if (await confirmDelete(name, '是否确定删除'))
          await showOutcome(kind.remove(id), reload, kind.refuseRemoval);
      },
    },
  ];
}
