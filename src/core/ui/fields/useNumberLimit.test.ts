import { renderHook } from '@testing-library/react-native';
import { useNumberLimit } from './useNumberLimit';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a barcode scanned into a number field leaves what the field held, also when that was typed just before', () => {
  const { result, rerender } = renderHook(({ value }: { value: string }) => useNumberLimit(value), {
    initialProps: { value: '' },
  });
  const type = (text: string) => {
    const value = result.current(text);
    rerender({ value });
    return value;
  };
  expect(type('12')).toBe('12');
  jest.advanceTimersByTime(700);
  let text = '12';
  for (const digit of '6901234567892') {
    text = type(text + digit);
    jest.advanceTimersByTime(300);
  }
  expect(text).toBe('12');
  jest.advanceTimersByTime(700);
  expect(type('123')).toBe('123');
});

test.each(['123456789.25', '-123456789', '0.0123456789', '-', '12袋'])('%s is no barcode', (text) => {
  const { result } = renderHook(() => useNumberLimit(''));
  expect(result.current(text)).toBe(text);
});
