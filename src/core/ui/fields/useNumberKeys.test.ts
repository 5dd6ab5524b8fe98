import { act, renderHook } from '@testing-library/react-native';
import { useTypedState } from '../../useTypedState';
import { useNumberKeys } from './useNumberKeys';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const barcode = '6901234567892';

/** A price that the user has set follows the count until then; the field takes counts up to 999. */
function useCount() {
  const { value, change } = useTypedState({ count: '', price: '', stock: 1 });
  const keys = useNumberKeys(value.count, (count) =>
    change((old) => (Number(count) > 999 ? old : { ...old, count, price: `${Number(count) * 2}` })),
  );
  return { value, change, keys };
}

test('a barcode scanned into a number field leaves what the field held, and what depends on it', () => {
  const { result, rerender } = renderHook(useCount);
  /** Each key in the text that the field shows by then. */
  const type = (text: string, pause = 300) => {
    for (const digit of text) {
      act(() => void result.current.keys.type(result.current.value.count + digit));
      jest.advanceTimersByTime(pause);
    }
  };
  type('12');
  act(() => result.current.change((old) => ({ ...old, price: '5' })));
  jest.advanceTimersByTime(700);
  type(barcode.slice(0, 4));
  // An answer that comes meanwhile stays.
  act(() => result.current.change((old) => ({ ...old, stock: 7 })));
  type(barcode.slice(4));
  expect(result.current.value).toEqual({ count: '12', price: '5', stock: 7 });
  expect(result.current.keys.endsScan()).toBe(true);
  jest.advanceTimersByTime(700);
  type('3');
  expect(result.current.value).toEqual({ count: '123', price: '246', stock: 7 });
  expect(result.current.keys.endsScan()).toBe(false);
  // The trigger is pulled right after the last key, and once more.
  for (const count of ['7', '25', '2.5']) {
    jest.advanceTimersByTime(700);
    act(() => result.current.change((old) => ({ ...old, count: '' })));
    type(count);
    // As when the keyboard of the phone folds away.
    rerender(undefined);
    type(barcode, 5);
    jest.advanceTimersByTime(300);
    type(barcode, 5);
    expect(result.current.value).toEqual({ count, price: `${Number(count) * 2}`, stock: 7 });
    expect(result.current.keys.endsScan()).toBe(true);
  }
  // A slow phone still draws the first digit of a box's code when the others come.
  jest.advanceTimersByTime(700);
  act(() => result.current.change((old) => ({ ...old, count: '12' })));
  act(() => {
    result.current.keys.type('120');
    jest.advanceTimersByTime(130);
  });
  type(barcode, 5);
  expect(result.current.value.count).toBe('12');
  // Two codes of a scanner that sends no return key.
  jest.advanceTimersByTime(700);
  type('96385074', 5);
  jest.advanceTimersByTime(250);
  type(barcode, 5);
  expect(result.current.value.count).toBe('12');
});

test('a full field tells a barcode by its digits, also by those that repeat, and a busy phone’s keys from one', () => {
  const { result } = renderHook(() => useNumberKeys('999'));
  // Nothing is drawn between the keys, two of which are taken back.
  const typed = ['9991', '99912', '999123', '99912', '999124', '99912', '999125', '9991256'];
  for (const text of typed) expect(result.current.type(text)).toBe(text);
  expect(result.current.endsScan()).toBe(false);
  jest.advanceTimersByTime(700);
  for (const digit of '6955555555557') result.current.type(`999${digit}`);
  expect(result.current.endsScan()).toBe(true);
});

test.each(['123456789.25', '-123456789', '0.0123456789', '-', '12袋'])('%s is no barcode', (text) => {
  const { result } = renderHook(() => useNumberKeys(''));
  expect(result.current.type(text)).toBe(text);
});
