import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '../api/contract';
import { dispatch, login, setOfflineStatus } from '../login';
import { toast, toasts } from '../ui/overlay/toast';
import { useRecord } from './useRecord';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

type Reply = ApiResult<string>;

test('a screen that gets another id shows nothing of the last record, however late that comes', async () => {
  const answers: ((reply: Reply) => void)[] = [];
  const load = () => new Promise<Reply>((resolve) => answers.push(resolve));
  const { result, rerender } = renderHook(({ id }: { id: number }) => useRecord(load, id), {
    initialProps: { id: 1 },
  });
  rerender({ id: 2 });
  await act(async () => answers[0]?.({ code: 0, item: 'first' }));
  expect(result.current).toMatchObject({ state: 'loading', value: undefined });
  await act(async () => answers[1]?.({ code: 0, item: 'second' }));
  expect(result.current).toMatchObject({ state: 'ready', value: 'second' });

  rerender({ id: 3 });
  expect(result.current).toMatchObject({ state: 'loading', value: undefined });
  await act(async () => answers[2]?.({ code: 1, msg: '单据不存在' }));
  expect(result.current).toMatchObject({ state: 'refused', value: undefined, msg: '单据不存在' });
});

test('why a reload failed is said after the word of a success, unless something newer was asked for', async () => {
  const answers: ((reply: Reply) => void)[] = [];
  const { result } = renderHook(() =>
    useRecord(() => new Promise<Reply>((resolve) => answers.push(resolve))),
  );
  const saveWithoutNetwork = async () => {
    act(() => {
      toast.success('保存成功');
      result.current.retry();
    });
    await act(async () => answers.at(-1)?.({ code: 10, msg: '没有网络' }));
    expect(result.current).toMatchObject({ state: 'ready', value: 'stored', msg: '没有网络' });
    expect(toasts.get().message?.text).toBe('保存成功');
  };
  await act(async () => answers[0]?.({ code: 0, item: 'stored' }));
  await saveWithoutNetwork();
  await act(async () => toasts.set({ loading: [] }));
  expect(toasts.get().message?.text).toBe('没有网络');

  await saveWithoutNetwork();
  await act(async () => {
    dispatch(setOfflineStatus(1));
    toasts.set({ loading: [] });
  });
  expect(toasts.get().message).toBeUndefined();
  await act(async () => answers.at(-1)?.({ code: 0, item: 'changed' }));
  expect(result.current.value).toBe('changed');
});

test('an answer that was asked for before something was stored does not undo it, a later one counts', async () => {
  const answers: ((reply: Reply) => void)[] = [];
  const { result } = renderHook(() =>
    useRecord(() => new Promise<Reply>((resolve) => answers.push(resolve))),
  );
  await act(async () => answers[0]?.({ code: 0, item: 'open' }));
  act(() => {
    result.current.retry();
    result.current.change((value) => `${value}, passed`);
  });
  expect(result.current.value).toBe('open, passed');
  await act(async () => answers[1]?.({ code: 0, item: 'open' }));
  expect(result.current.value).toBe('open, passed');
  act(() => {
    result.current.retry();
  });
  await act(async () => answers[2]?.({ code: 0, item: 'paid' }));
  expect(result.current.value).toBe('paid');
});

test('a refused record is asked for again with the network, and once with the signed-in user', async () => {
  const load = jest.fn(async (): Promise<Reply> => ({ code: 2, msg: '请重新登录' }));
  renderHook(() => useRecord(load));
  await act(async () => {});
  await act(async () => dispatch(login({})));
  await act(async () => dispatch(login({})));
  expect(load).toHaveBeenCalledTimes(2);
  await act(async () => dispatch(setOfflineStatus(1)));
  expect(load).toHaveBeenCalledTimes(3);

  load.mockImplementation(async () => ({ code: 1, msg: '单据不存在' }));
  await act(async () => dispatch(setOfflineStatus(1)));
  await act(async () => dispatch(setOfflineStatus(1)));
  expect(load).toHaveBeenCalledTimes(4);
});

test('a reply that can not be read is a refusal, not an endless wait', async () => {
  const said = jest.spyOn(console, 'warn').mockImplementation();
  const load = async (): Promise<ApiResult<string>> => {
    throw new TypeError('Cannot read properties of undefined');
  };
  const { result } = renderHook(() => useRecord(load));
  await act(async () => {});
  expect(result.current).toMatchObject({ state: 'refused', msg: '数据读取出错！' });
  expect(said).toHaveBeenCalled();
});

test('an answer without the record leaves no empty form to be saved over it', async () => {
  const { result } = renderHook(() => useRecord(async (): Promise<Reply> => ({ code: 0 })));
  await act(async () => {});
  expect(result.current).toMatchObject({ state: 'refused', msg: '没有找到数据！' });
});
