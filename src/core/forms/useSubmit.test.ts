import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '../api/contract';
import { closeDialog, dialogs } from '../ui/overlay/dialogs';
import { toasts } from '../ui/overlay/toast';
import type { Post } from './postNew';
import { useLock } from './useLock';
import { type SubmitConfig, useSubmit } from './useSubmit';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.useFakeTimers();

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

test('a second press sends nothing while the first is out, nor does a button under the same lock', async () => {
  const done = jest.fn();
  const { result: lock } = renderHook(useLock);
  const code = openForm({ lock: lock.current });
  const save = openForm({ lock: lock.current, on: { 0: done } });
  await save.press();
  await save.press();
  await code.press();
  expect([save.sent.length, code.sent.length, save.form().busy]).toEqual([1, 0, true]);
  await save.sent[0]?.answer({ code: 0, item: 'saved' });
  expect(done).toHaveBeenCalledWith({ code: 0, item: 'saved' }, undefined);
  expect(save.form().busy).toBe(false);
  await code.press();
  expect(code.sent).toHaveLength(1);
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
  const last = openForm({ checks, speak: 'last' });
  await last.press();
  expect(said()).toBe('请输入数量');
  expect([unloaded, first, last].flatMap(({ sent }) => sent)).toEqual([]);
});
