import { type ReactElement, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ApiResult } from '@/core/api';
import {
  type GrowingList,
  type GrowingListConfig,
  GrowingListView,
  ListSearch,
  useGrowingList,
} from '@/core/lists';
import type { RefreshName } from '@/core/login';
import { openRoute, useLeave } from '@/core/nav';
import { PlaceCard, type PlaceFacts } from '@/core/places';
import { routeToPlace, showPlace } from '@/core/position';
import { type RecordAction, useRowActions } from '@/core/records';
import { confirm, confirmDelete, Page, space } from '@/core/ui';
import { isValid, type Partner, type Stored } from '../../rules/partner';
import { showOutcome } from './showOutcome';

/** What tells the list of customers from that of suppliers. */
export interface PartnerListKind<Row extends Stored<Partner>> {
  noun: '客户' | '供货商';
  placeholder: string;
  start: number;
  refused: 'none' | 'toast';
  events?: RefreshName;
  /** Whether the sheet of a row carries the partner's name. */
  titled: boolean;
  facts: (row: Row) => PlaceFacts;
  /** What concerns the member company that the partner is. */
  relation: (row: Row, reload: () => void) => readonly RecordAction[];
  switchStatus: (id: number) => Promise<ApiResult<unknown>>;
  remove: (id: number) => Promise<ApiResult<unknown>>;
  refuseRemoval: (msg: string) => void;
}

interface Props<Row extends Stored<Partner>>
  extends Pick<GrowingListConfig<Row, undefined, unknown>, 'load'> {
  kind: PartnerListKind<Row>;
  /** Stands in the list's place as long as it can't load. */
  instead?: ReactElement;
}

const step = 10;

export function PartnerList<Row extends Stored<Partner>>({ kind, load, instead }: Props<Row>) {
  const { noun, facts } = kind;
  const list = useGrowingList<Row, undefined, unknown>({
    load,
    ready: !instead,
    start: kind.start,
    step,
    growOn: 'both',
    growWhile: 'always',
    search: { on: 'key', trim: true, size: 'keep' },
    refused: { show: kind.refused },
    events: kind.events,
  });
  useLeave({ to: '应用' });
  const { selected, open } = useRowActions<Row>(
    ({ name }) => (kind.titled ? name : undefined),
    (row) => actionsOf(kind, row, list),
  );
  const showAddress = useCallback((row: Row) => showPlace(row, `${noun}没有设置经纬度，无法查看！`), [noun]);
  return (
    <Page scroll={false} banner={<ListSearch list={list} placeholder={kind.placeholder} />}>
      {instead ? (
        <View style={styles.instead}>{instead}</View>
      ) : (
        <GrowingListView
          list={list}
          extraData={selected}
          keyOf={({ id }) => String(id)}
          row={(row) => (
            <PlaceCard
              row={row}
              facts={facts}
              selected={row === selected}
              onPress={open}
              onAddress={showAddress}
            />
          )}
        />
      )}
    </Page>
  );
}

function actionsOf<Row extends Stored<Partner>>(
  kind: PartnerListKind<Row>,
  row: Row,
  { reload, change }: GrowingList<Row>,
): readonly RecordAction[] {
  const { noun } = kind;
  const { id, name = '' } = row;
  const valid = isValid(row);
  const switchStatus = async () => {
    const answer = await kind.switchStatus(id);
    // Customers do not show it: a second try before the list has loaded would switch it back.
    if (answer.code === 0)
      change((rows) => rows.map((one) => (one.id === id ? { ...one, valid: valid ? 0 : 1 } : one)));
    return answer;
  };
  return [
    ...kind.relation(row, reload),
    {
      text: `修改${noun}状态`,
      run: async () => {
        const title = `是否把${noun}：${name}的状态修改为： ${valid ? '无效' : '有效'}`;
        if (await confirm({ title, text: name })) await showOutcome(switchStatus(), reload);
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

const styles = StyleSheet.create({ instead: { padding: space.m } });
