import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '../api/contract';
import { openScreen } from '../nav/testing';
import { closeDialog, dialogs } from '../ui/overlay/dialogs';
import { toasts } from '../ui/overlay/toast';
import type { Post } from './postNew';
import { type SubmitConfig, useSubmit } from './useSubmit';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.useFakeTimers();
beforeEach(() => {
  global.fetch = jest.fn();
});

/** A form whose service answers when the test says so. */
function openForm(config: Partial<SubmitConfig<string>> = {}) {
  const sent: { force: boolean; answer: (result: ApiResult<string>) => Promise<void> }[] = [];
  const send = (_: Post, _what: unknown, force: boolean) =>
    new Promise<ApiResult<string>>((resolve) => {
      sent.push({ force, answer: (result) => act(async () => resolve(result)) });
    });
  const { result } = renderHook(() => useSubmit({ send, ...config }));
  return { sent, press: () => act(async () => void result.current.submit()), form: () => result.current };
}

const said = () => toasts.get().message?.text;

async function answerQuestion(text: string) {
  const [dialog] = dialogs.get();
  if (dialog?.kind !== 'alert') throw new Error('Nothing is asked');
  const button = dialog.question.buttons.find((one) => one.text === text);
  await act(async () => closeDialog(dialog, button?.onPress));
}

test('a second press sends nothing while the first is out', async () => {
  const done = jest.fn();
  const save = openForm({ on: { 0: done } });
  await save.press();
  await save.press();
  expect([save.sent.length, save.form().busy]).toEqual([1, true]);
  await save.sent[0]?.answer({ code: 0, item: 'saved' });
  expect(done).toHaveBeenCalledWith({ code: 0, item: 'saved' }, undefined);
  expect(save.form().busy).toBe(false);
  await save.press();
  expect(save.sent).toHaveLength(2);
});

test('each press learns whether the service took what it brought, and the form which it is', async () => {
  const answers: ((result: ApiResult<null>) => void)[] = [];
  const taken = jest.fn();
  const { result } = renderHook(() =>
    useSubmit({
      checks: [(goods: string) => goods === '' && '请选择商品'],
      send: () => new Promise<ApiResult<null>>((answer) => answers.push(answer)),
      on: { 0: (_, goods) => taken(goods) },
    }),
  );
  const outcomes: Record<string, boolean> = {};
  const press = (goods: string) =>
    act(async () => {
      void result.current.submit(goods).then((outcome) => {
        outcomes[goods] = outcome;
      });
    });
  await press('');
  await press('茶');
  await press('水');
  expect(result.current.sending).toBe('茶');
  await act(async () => answers[0]?.({ code: 1, msg: '库存不足' }));
  expect(result.current.sending).toBeUndefined();
  await press('盐');
  await act(async () => answers[1]?.({ code: 0 }));
  expect(outcomes).toEqual({ '': false, 茶: false, 水: false, 盐: true });
  expect(taken.mock.calls).toEqual([['盐']]);
});

test('in a list other rows wait for their turn, and each counts once', async () => {
  const answers: (() => void)[] = [];
  const sent: number[] = [];
  const { result } = renderHook(() =>
    useSubmit<null, number>({
      rowOf: (id) => id,
      send: (_, id) => {
        sent.push(id);
        return new Promise((resolve) => answers.push(() => resolve({ code: 0 })));
      },
    }),
  );
  const press = (id: number) => act(async () => void result.current.submit(id));
  for (const id of [1, 2, 1, 2]) await press(id);
  expect([sent, said()]).toEqual([[1], '正在提交，请稍等！']);
  await act(async () => answers[0]?.());
  await act(async () => answers[1]?.());
  expect(sent).toEqual([1, 2]);
  await press(1);
  expect(sent).toEqual([1, 2, 1]);
});

test('what the service asks is sent again with force only after a yes', async () => {
  const { sent, press } = openForm({ mayAsk: true });
  const ask = { code: 11, msg: '库存不足，是否继续？' };
  await press();
  await sent[0]?.answer(ask);
  await answerQuestion('取消');
  expect(sent).toHaveLength(1);
  await press();
  await sent[1]?.answer(ask);
  await answerQuestion('确定');
  expect(sent.map(({ force }) => force)).toEqual([false, false, true]);
  await sent[2]?.answer({ code: 1, msg: '单据已审核' });
  expect(said()).toBe('单据已审核');
  await press();
  await sent[3]?.answer({ code: 1 });
  expect(said()).toBe('操作失败，请重试！');
});

test('whoever went elsewhere is asked nothing, sends nothing more, and is led on only when he comes back', async () => {
  const screen = openScreen();
  const next = jest.fn();
  const stored = jest.fn();
  const answers: ((result: ApiResult<null>) => void)[] = [];
  const answered = () => new Promise<ApiResult<null>>((resolve) => answers.push(resolve));
  const answer = (result: ApiResult<null>) => act(async () => answers.shift()?.(result));
  const { result } = renderHook(
    () => ({
      plain: useSubmit<null>({ send: answered, mayAsk: true, on: { 0: stored }, next }),
      inSteps: useSubmit<null>({
        send: async (post) => {
          await answered();
          return post('/portal/regist/person', {} as never);
        },
      }),
    }),
    { wrapper: screen.wrapper },
  );
  const press = (form: 'plain' | 'inSteps') => act(async () => void result.current[form].submit());
  await press('plain');
  await press('inSteps');
  screen.leave();
  await answer({ code: 0 });
  await answer({ code: 0 });
  expect([stored.mock.calls.length, next.mock.calls.length]).toEqual([1, 0]);
  expect(global.fetch).not.toHaveBeenCalled();
  screen.comeBack();
  expect(next).toHaveBeenCalledTimes(1);

  await press('plain');
  screen.leave();
  await answer({ code: 11, msg: '库存不足，是否继续？' });
  expect(dialogs.get()).toHaveLength(0);
  expect(result.current.plain.busy).toBe(false);
});

test('code 11 is a refusal like any other where the service does not ask', async () => {
  const { sent, press } = openForm();
  await press();
  await sent[0]?.answer({ code: 11, msg: '单据已审核' });
  expect(said()).toBe('单据已审核');
  expect(dialogs.get()).toHaveLength(0);
});

test('sending that breaks tells the user and lets him try again', async () => {
  const broken = new Error('no such table');
  const { result } = renderHook(() => useSubmit({ send: () => Promise.reject(broken) }));
  await act(() => expect(result.current.submit()).rejects.toBe(broken));
  expect(said()).toBe('操作失败，请重试！');
  expect(result.current.busy).toBe(false);
});

test('nothing is sent over a record that did not load, nor with a failing check', async () => {
  const retry = jest.fn();
  const unloaded = openForm({ record: { state: 'refused', retry } });
  await unloaded.press();
  expect(retry).toHaveBeenCalledTimes(1);

  const later = jest.fn(() => '请输入数量');
  const checks = [() => undefined, () => '请选择客户', later];
  const first = openForm({ checks });
  await first.press();
  expect(said()).toBe('请选择客户');
  // It would have marked its own field.
  expect(later).not.toHaveBeenCalled();
  expect([unloaded, first].flatMap(({ sent }) => sent)).toEqual([]);
});
