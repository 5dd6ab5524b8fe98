import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult, PageResult } from '../api/contract';
import { dispatch, setOfflineStatus } from '../login';
import { refresh } from '../refresh';
import type { GrowingListConfig, ListQuery } from './listConfig';
import { useGrowingList } from './useGrowingList';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

type Answer = ApiResult<PageResult<string>>;

/** A list whose service answers when the test says so, in any order. */
function openList<Filters = undefined>(
  config: Partial<GrowingListConfig<string, Filters, PageResult<string>>>,
) {
  const calls: { query: ListQuery<Filters>; answer: (result: Answer) => Promise<void> }[] = [];
  const load = (query: ListQuery<Filters>) =>
    new Promise<Answer>((resolve) => {
      calls.push({ query, answer: (result) => act(async () => resolve(result)) });
    });
  const view = renderHook((changes: typeof config) => useGrowingList({ load, ...config, ...changes }), {
    initialProps: {},
  });
  const rows = (name: string, total: number, call = calls.length - 1) =>
    calls[call]?.answer({ code: 0, item: { list: [name], total } });
  return { ...view, calls, rows, list: () => view.result.current };
}

test('only the newest question is answered, whatever comes last', async () => {
  const { calls, rows, list, rerender } = openList<{ state: number }>({ filters: { state: 1 } });
  act(() => list().submit('茶'));
  rerender({ filters: { state: 2 } });
  expect(calls.map(({ query }) => [query.text, query.filters])).toEqual([
    ['', { state: 1 }],
    ['茶', { state: 1 }],
    ['茶', { state: 2 }],
  ]);
  await rows('newest', 1, 2);
  await rows('late', 9, 1);
  await calls[0]?.answer({ code: 10, msg: '没有网络' });
  expect(list()).toMatchObject({ rows: ['newest'], total: 1, loading: false, refusedText: '' });
});

test('a refused growth leaves the length as it was, so that the next scroll asks again', async () => {
  const { calls, rows, list } = openList({ refused: { show: 'none' } });
  await rows('first', 80);
  // The scroll, and the end that it brings into view before anything is drawn.
  act(() => {
    list().grow();
    list().grow();
  });
  expect(calls).toHaveLength(2);
  await calls[1]?.answer({ code: 10, msg: '没有网络' });
  expect(list()).toMatchObject({ rows: ['first'], size: 50, refusedText: '没有网络' });
  act(() => list().grow());
  expect(calls[2]?.query.size).toBe(100);
  // What was saved meanwhile must not take the growth back.
  act(() => void list().reload());
  expect(calls[3]?.query.size).toBe(100);
});

test('refused rows stay while they answer the chosen filters, if the list says so', async () => {
  const refused = { rows: 'own', show: 'none' } as const;
  const { calls, rows, list, rerender } = openList<{ tab: string }>({ filters: { tab: '全部' }, refused });
  await rows('水', 1);
  act(() => list().submit('茶'));
  await calls[1]?.answer({ code: 1 });
  expect(list().rows).toEqual(['水']);
  rerender({ filters: { tab: '新品' } });
  await calls[2]?.answer({ code: 1 });
  expect(list()).toMatchObject({ rows: [], total: 0, refusedText: '加载失败' });
});

test('rows never pass for the answer to a search that was refused without a word', async () => {
  const { calls, rows, list } = openList({ refused: { show: 'none' } });
  await rows('水', 1);
  act(() => void list().reload());
  await calls[1]?.answer({ code: 1 });
  expect(list().rows).toEqual(['水']);
  act(() => list().submit('茶'));
  await calls[2]?.answer({ code: 1 });
  expect(list()).toMatchObject({ rows: [], refusedText: '加载失败' });
});

test('a search takes the place of a growth, and nothing grows while it is out', async () => {
  const { calls, rows, list } = openList({ search: { on: 'submit', trim: true } });
  await rows('first', 120);
  act(() => list().grow());
  act(() => list().submit(' 茶 '));
  act(() => list().grow());
  expect(calls.slice(1).map(({ query }) => [query.text, query.size])).toEqual([
    ['', 100],
    ['茶', 50],
  ]);
  await rows('茶', 1, 2);
  await rows('grown', 120, 1);
  expect(list()).toMatchObject({ rows: ['茶'], total: 1, size: 50 });
});

test('搜索 may ask for more rows while typing keeps the length', () => {
  jest.useFakeTimers();
  const { calls, list } = openList({ search: { on: 'key', trim: true, size: 'keep', submitSize: 'grow' } });
  // Blanks at the ends are no other search.
  for (const text of ['茶', '茶 ']) {
    act(() => list().setText(text));
    act(() => jest.runOnlyPendingTimers());
  }
  act(() => list().submit());
  expect(calls.map(({ query }) => [query.text, query.size])).toEqual([
    ['', 50],
    ['茶', 50],
    ['茶', 100],
  ]);
  jest.useRealTimers();
});

test('nothing loads under an open filter; one load follows when it closes', async () => {
  const { calls, rerender } = openList<number[]>({ filters: [], hold: true, events: '销售订单记录' });
  rerender({ filters: [1], hold: true });
  act(() => refresh('销售订单记录'));
  expect(calls).toHaveLength(0);
  rerender({ filters: [1, 2], hold: false });
  expect(calls.map(({ query }) => query.filters)).toEqual([[1, 2]]);
  act(() => refresh('销售订单记录'));
  expect(calls).toHaveLength(2);
});

test('a deleted row leaves the screen and the count without a load', async () => {
  const { calls, rows, list } = openList({});
  await rows('first', 1);
  act(() => list().drop((row) => row === 'first'));
  expect(list()).toMatchObject({ rows: [], total: 0 });
  expect(calls).toHaveLength(1);
});

test('what was stored while a load was out outlives its answer', async () => {
  const { calls, list } = openList({});
  await calls[0]?.answer({ code: 0, item: { list: ['old', 'other'], total: 2 } });
  act(() => void list().reload());
  act(() => list().change((all) => all.map((row) => (row === 'old' ? 'new' : row))));
  act(() => list().drop((row) => row === 'other'));
  await calls[1]?.answer({ code: 0, item: { list: ['old', 'other'], total: 2 } });
  expect(list()).toMatchObject({ rows: ['new'], total: 1 });
  act(() => void list().reload());
  await calls[2]?.answer({ code: 0, item: { list: ['old'], total: 1 } });
  expect(list().rows).toEqual(['old']);
});

test('a lost page is not asked for under the search that followed it', async () => {
  const { calls, list } = openList({ pages: 'append', start: 1, refused: { show: 'none' } });
  await calls[0]?.answer({ code: 0, item: { list: ['1'], total: 3 } });
  act(() => list().grow());
  await calls[1]?.answer({ code: 10, msg: '没有网络' });
  act(() => list().submit('茶'));
  act(() => dispatch(setOfflineStatus(1)));
  expect(calls.slice(2).map(({ query }) => [query.text, query.page])).toEqual([
    ['茶', 1],
    ['茶', 1],
  ]);
});

test('a page that was lost with the network is asked for again, not the first one', async () => {
  const { calls, rows, list } = openList({
    pages: 'append',
    keyOf: (row) => row,
    start: 2,
    refused: { show: 'none' },
  });
  await rows('1', 5);
  act(() => list().grow());
  await calls[1]?.answer({ code: 0, item: { list: ['1', '2'], total: 5 } });
  act(() => list().grow());
  await calls[2]?.answer({ code: 10, msg: '没有网络' });
  expect(list()).toMatchObject({ rows: ['1', '2'], refusedText: '没有网络' });
  act(() => dispatch(setOfflineStatus(1)));
  expect(calls[3]?.query.page).toBe(3);
  await rows('3', 5);
  expect(list()).toMatchObject({ rows: ['1', '2', '3'], refusedText: '' });
});

test.each<[Partial<GrowingListConfig<string, undefined, PageResult<string>>>, number[]]>([
  [{}, [10, 20, 20, 20]],
  [{ pull: 'restart' }, [10, 20, 10, 10]],
  [{ pull: 'shorten' }, [10, 20, 10]],
  [{ pull: 'toggle' }, [10, 20, 10, 20]],
  [{ pull: { add: 30 } }, [10, 20, 50, 80]],
  [{ pull: 'none' }, [10, 20]],
  [{ step: 'total' }, [10, 35, 35, 35]],
  // Without more rows to come, a pull loads what is there once more.
  [{ growOn: 'pull' }, [10, 20, 30, 30]],
  [{ growOn: 'both', growWhile: 'always', step: 5 }, [10, 15, 20, 25]],
])('%j: one growth and two pulls ask for %j rows', async (config, sizes) => {
  const { calls, rows, list } = openList({ start: 10, ...config });
  await rows('10', 25);
  for (const move of ['grow', 'pull', 'pull'] as const) {
    act(() => list()[move]?.());
    await rows(move, 25);
  }
  expect(calls.map(({ query }) => query.size)).toEqual(sizes);
});

test('rows that can not be read are a refusal, not an endless wait', async () => {
  const said = jest.spyOn(console, 'warn').mockImplementation();
  const read = () => {
    throw new TypeError('Cannot read properties of undefined');
  };
  const { rows, list } = openList({ read, refused: { show: 'none' } });
  await rows('first', 1);
  expect(list()).toMatchObject({ loading: false, refusedText: '数据读取出错！' });
  expect(said).toHaveBeenCalled();
});
