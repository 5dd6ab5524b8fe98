import { renderHook } from '@testing-library/react-native';
import { useNumberLimit } from './useNumberLimit';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a barcode scanned into a number field leaves what the field held', () => {
  const { result, rerender } = renderHook(({ value }: { value: string }) => useNumberLimit(value), {
    initialProps: { value: '12' },
  });
  result.current.begin();
  let text = '';
  for (const digit of '6901234567892') {
    jest.advanceTimersByTime(300);
    text = result.current.taken(text + digit);
    rerender({ value: text });
  }
  expect(text).toBe('12');
  jest.advanceTimersByTime(700);
  expect(result.current.taken('123')).toBe('123');
});

test.each(['123456789.25', '-123456789', '0.0123456789', '-', '12袋'])('%s is no barcode', (text) => {
  const { result } = renderHook(() => useNumberLimit(''));
  expect(result.current.taken(text)).toBe(text);
});
