import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '../../api';
import type { Choice } from '../records';
import { filterChange } from './filterTabs';
import { type FilterTabDef, useFilterTabs } from './useFilterTabs';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const tea = { value: 'tea' };
const milk = { value: 'milk' };
const goodsTab: FilterTabDef<'商品'> = { title: '商品', choices: [tea, milk] };

/** A filter whose warehouse is chosen for the user once it is known. */
function openFilter(warehouse: FilterTabDef<'仓库'>['chooseArr'] = []) {
  const offered = (chooseArr = warehouse): [typeof goodsTab, FilterTabDef<'仓库'>] => [
    goodsTab,
    { title: '仓库', chooseArr },
  ];
  const view = renderHook((tabs: ReturnType<typeof offered>) => useFilterTabs(tabs), {
    initialProps: offered(),
  });
  const filter = () => view.result.current;
  const tap = (...taps: Parameters<typeof filterChange>[1][]) => {
    for (const one of taps)
      act(() => {
        const result = filterChange(filter().tabs, one);
        if ('tabs' in result) filter().close(result.tabs);
      });
  };
  return { filter, tap, arrive: (chosen: Choice) => view.rerender(offered([chosen])) };
}

test('a default that comes after the first tap counts until its own tab was changed', () => {
  const { filter, tap, arrive } = openFilter();
  tap({ do: 'choose', record: tea });
  arrive({ value: 'main' });
  expect(filter().values()).toEqual({ 商品: ['tea'], 仓库: ['main'] });
  tap({ do: 'view', title: '仓库', shown: [] }, { do: 'clear' });
  arrive({ value: 'other' });
  expect(filter().values()).toEqual({ 商品: ['tea'], 仓库: [] });
});

test('refused choices say why there are none and load again, and leave those that are there', async () => {
  const answers: ApiResult<Choice[]>[] = [
    { code: 1, msg: '没有权限' },
    { code: 0, item: [tea] },
    { code: 1, msg: '没有权限' },
  ];
  const tab = { title: '商品' as const, load: async () => answers.shift() ?? { code: 1 } };
  const { result } = renderHook(() => useFilterTabs([tab]));
  await act(async () => result.current.open());
  expect(result.current.modal).toMatchObject({ data: [], missing: { refusal: '没有权限' } });
  await act(async () => result.current.modal.missing?.retry?.());
  expect(result.current.modal).toMatchObject({ data: [tea], missing: undefined });
  await act(async () => result.current.modal.onSearch?.(''));
  expect(result.current.modal.data).toEqual([tea]);
});
