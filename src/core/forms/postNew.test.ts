import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { dispatch, setOfflineStatus } from '../login';
import { closeDialog, dialogs } from '../ui/overlay/dialogs';
import { paidOnce } from './paidOnce';
import { storeHere } from './postNew';
import { doubtOf } from './sentMarks';
import { type SubmitConfig, useSubmit } from './useSubmit';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

interface Note {
  id?: number;
  text: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/test/note/save': import('../api').Posting<Note, null>;
  }
}

const service = jest.fn<Promise<Response>, unknown[]>();
const stored = async () => new Response('{"code":0}');
const refused = async () => new Response('{"code":1,"msg":"库存不足"}');
const lost = async () => {
  throw new TypeError('Network request failed');
};

beforeEach(async () => {
  await AsyncStorage.clear();
  global.fetch = service as typeof fetch;
  service.mockReset().mockImplementation(lost);
  dispatch(setOfflineStatus(1));
});

/** A form that saves what it is given; tells whether it asked first. */
function openForm(
  draft?: { submission: { current: string }; clear: () => Promise<void> },
  once?: (note: Note) => boolean,
  earlier?: Pick<SubmitConfig<null>, 'submission' | 'seenAt'>,
) {
  let note: Note = { text: '' };
  const { result } = renderHook(() =>
    useSubmit({ ...earlier, draft, send: (post) => post('/test/note/save', note, once?.(note)) }),
  );
  return async (next: Note, answer: '再次提交' | '取消' = '取消') => {
    note = next;
    let saving: Promise<boolean> | undefined;
    await act(async () => {
      saving = result.current.submit();
      await new Promise((done) => setTimeout(done, 5));
    });
    const [dialog] = dialogs.get();
    await act(async () => {
      if (dialog?.kind === 'alert') {
        closeDialog(dialog, dialog.question.buttons.find(({ text }) => text === answer)?.onPress);
      }
      await saving;
    });
    return dialog !== undefined;
  };
}

test('what was not answered is sent again only after a yes, changed or not', async () => {
  const save = openForm();
  expect(await save({ text: 'beer' })).toBe(false);
  expect(await save({ text: 'beer' })).toBe(true);
  expect(service).toHaveBeenCalledTimes(1);
  service.mockImplementation(stored);
  expect(await save({ text: 'beer and wine' }, '再次提交')).toBe(true);
  expect(service).toHaveBeenCalledTimes(2);
  // The form goes on with the next note.
  expect(await save({ text: 'tea' })).toBe(false);
  expect(service).toHaveBeenCalledTimes(3);
});

test('a double tap stores one, however quickly the service answers; a later tap stores another', async () => {
  const now = jest.spyOn(performance, 'now').mockReturnValue(1000);
  service.mockImplementation(stored);
  const claim = openForm();
  await claim({ text: 'coupon' });
  now.mockReturnValue(1250);
  await claim({ text: 'coupon' });
  expect(service).toHaveBeenCalledTimes(1);
  now.mockReturnValue(1400);
  await claim({ text: 'coupon' });
  expect(service).toHaveBeenCalledTimes(2);
  now.mockRestore();
});

test('after a reload only the same content is asked about, and a refusal settles it', async () => {
  await openForm()({ text: 'beer' });
  expect(await openForm()({ text: 'wine' })).toBe(false);
  service.mockImplementation(refused);
  expect(await openForm()({ text: 'beer' }, '再次提交')).toBe(true);
  expect(await openForm()({ text: 'beer' })).toBe(false);
  expect(await openForm()({ text: 'wine' })).toBe(true);
});

test('what has a name is asked about from a form opened anew, whatever was typed into it', async () => {
  const payment = (seenAt?: number) => openForm(undefined, undefined, paidOnce('payment-7', seenAt));
  await payment()({ text: '100' });
  expect(await payment()({ text: '100, in cash' })).toBe(true);
  expect(service).toHaveBeenCalledTimes(1);
  // What is loaded at once proves nothing: the service may still be at work.
  const later = (ms: number) => payment(Date.now() + ms);
  expect(await later(30_000)({ text: '60' })).toBe(true);
  service.mockImplementation(stored);
  expect(await later(130_000)({ text: '60' })).toBe(false);
  // It is paid, whatever amount is typed next.
  expect(await later(30_000)({ text: '40' })).toBe(true);
  expect(await later(130_000)({ text: '40' })).toBe(false);
  expect(service).toHaveBeenCalledTimes(3);
});

test('about anything else a look ends the doubt at once', async () => {
  const punch = (seenAt?: number) => openForm(undefined, undefined, { seenAt })({ text: '8:00' });
  await punch();
  expect([await punch(), await punch(Date.now() + 1)]).toEqual([true, false]);
});

test('what only replaces is repeated without a question, unless an end before it was not answered', async () => {
  const save = openForm(undefined, ({ text }) => text === 'end');
  const asked = [];
  for (const text of ['5', '5', 'end', '5']) asked.push(await save({ text }));
  expect(asked).toEqual([false, false, false, true]);
  expect(service).toHaveBeenCalledTimes(3);
});

test('a client killed while it saves knows of it', async () => {
  let answer = (_: Response) => {};
  service.mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  const { result } = renderHook(() =>
    useSubmit({ send: (post) => post('/test/note/save', { text: 'beer' }) }),
  );
  await act(async () => {
    void result.current.submit();
    await new Promise((done) => setTimeout(done, 5));
  });
  expect(service).toHaveBeenCalledTimes(1);
  expect(await openForm()({ text: 'beer' })).toBe(true);
  await act(async () => answer(await stored()));
});

test('nothing new is in doubt without a network, and never a stored record', async () => {
  const save = openForm();
  await save({ id: 7, text: 'beer' });
  expect(await save({ id: 7, text: 'beer' })).toBe(false);
  dispatch(setOfflineStatus(0));
  await save({ text: 'beer' });
  expect(await save({ text: 'beer' })).toBe(false);
  expect(service).toHaveBeenCalledTimes(4);

  dispatch(setOfflineStatus(1));
  await save({ text: 'beer' });
  dispatch(setOfflineStatus(0));
  await save({ text: 'beer' }, '再次提交');
  expect(await save({ text: 'beer' })).toBe(true);
});

test('a copy of a draft that was saved meanwhile is asked about', async () => {
  const copy = () => ({ submission: { current: 'A' }, clear: jest.fn(async () => undefined) });
  const first = copy();
  service.mockImplementation(stored);
  await openForm(first)({ text: 'beer' });
  expect(first.clear).toHaveBeenCalledTimes(1);
  expect(await openForm(copy())({ text: 'beer and wine' })).toBe(true);
  expect(service).toHaveBeenCalledTimes(1);
});

test('work that this device stored itself is known to be stored, or maybe stored by a client that was killed', async () => {
  await storeHere('A', async () => ({ code: 0 }));
  void storeHere('B', () => new Promise<never>(() => undefined));
  await storeHere('C', async () => ({ code: 1 }));
  expect(await Promise.all(['A', 'B', 'C'].map((submission) => doubtOf(submission)))).toEqual([
    'stored',
    'unanswered',
    undefined,
  ]);
});
