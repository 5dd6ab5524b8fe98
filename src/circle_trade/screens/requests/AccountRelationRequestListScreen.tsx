/*
 * Lists the companies that ask to become customers, filtered by status and searched by text.
 * Pressing a card offers actions: a waiting request can be approved on its own screen or refused
 * right here, and the company's place can be looked up for any request. A refusal changes the row
 * in the loaded list, while an approval elsewhere reaches the list through its event name.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { showPlace } from '@/core/position';
import { RecordCard, type RecordFacts, removeDocument, useRowActions } from '@/core/records';
import { ColumnPicker, confirm, Page, ScopeButton, toast } from '@/core/ui';
import {
  type AccountRelationRequest,
  requestState,
  requestStates,
  requestStatus,
} from '../../rules/relationRequest';

/**
 * The service numbers the states from 1 and the filter is a string, so the first label gets '1'
 * and the third '3'. The order of requestStates therefore carries meaning.
 */
const states = requestStates.map((label, index) => ({ label, value: String(index + 1) }));
/**
 * The keys are the labels that requestState returns; a label changed there must be changed here
 * too, or the card loses its look.
 */
const looks = { 待审核: 'waiting', 已通过: 'done', 已拒绝: 'warning' } as const;

/**
 * `!!` turns a missing checkTime into false, so a request that has not been handled gets no time
 * entry.
 */
const facts = (request: AccountRelationRequest): RecordFacts => ({
  lines: [
    [{ label: '', value: request.name, as: 'name' }],
    [
      { label: '联系人：', value: request.contactor, as: 'word' },
      { label: '联系电话：', value: request.phone, as: 'word' },
    ],
    [
      { label: '状态：', value: requestState(request), as: looks[requestState(request)] },
      !!request.checkTime && { label: '处理时间：', value: request.checkTime },
    ],
    [{ label: '地址：', value: request.address, as: 'word' }],
  ],
});

/** Companies that want to buy from the signed-in one. */
export default function AccountRelationRequestListScreen() {
  // Matches the value that `states` gives its first label, so the picker has a choice from the
  // start.
  const [status, setStatus] = useState('1');
  const [choosing, setChoosing] = useState(false);
  const list = useGrowingList<AccountRelationRequest, string>({
    filters: status,
    events: '账户关系请求',
    // Asks for page 1 with a growing size, so an answer holds the list from its beginning.
    load: ({ text, size, filters }) =>
      apiRequest('/business/circle/supplier/supplier/relate/list', {
        condition: text,
        currentPage: 1,
        pageSize: size,
        status: filters,
      }),
  });
  // Asks first, then refuses, then marks the row. It is left early when the question is declined
  // or the refusal did not go through, so the row changes after success alone.
  const refuse = async ({ id, name }: AccountRelationRequest) => {
    if (!(await confirm({ title: '提示', text: `确定拒绝${name}的请求吗？` }))) return;
    const refused = await removeDocument(
      () => apiRequest('/business/circle/supplier/supplier/relate/refuse', { id }),
      { done: () => toast.success('拒绝成功', 1000) },
    );
    // The refused row stays where it is with its new status, even under a filter for waiting
    // requests, and no new load is needed. Its status then also takes approving and refusing out
    // of its actions.
    if (!refused) return;
    list.change((rows) =>
      rows.map((row) => (row.id === id ? { ...row, status: requestStatus.refused } : row)),
    );
  };
  const { selected, open } = useRowActions<AccountRelationRequest>(
    ({ name }) => name,
    (request) => {
      const place = {
        text: '查看位置',
        run: () => showPlace(request, '商户没有设置经纬度，不能查看位置和导航！'),
      };
      // Handled requests keep the place as their single action, because approving and refusing
      // apply to waiting ones.
      if (request.status !== requestStatus.waiting) return [place];
      return [
        { text: '通过', run: () => openRoute('审核账户关系请求', request) },
        { text: '拒绝', danger: true, run: () => refuse(request) },
        place,
      ];
    },
  );
  const chosen = states.find(({ value }) => value === status);
  return (
    <Page
      scroll={false}
      banner={
        <ListSearch
          list={list}
          placeholder="公司名称、联系人"
          left={<ScopeButton label="状态" scope={chosen?.label} onPress={() => setChoosing(true)} />}
        />
      }
    >
      <GrowingListView
        list={list}
        extraData={selected}
        row={(row) => <RecordCard row={row} facts={facts} selected={row === selected} onPress={open} />}
      />
      <ColumnPicker
        visible={choosing}
        title="状态"
        options={states}
        value={status}
        onPick={setStatus}
        onClose={() => setChoosing(false)}
      />
    </Page>
  );
}
