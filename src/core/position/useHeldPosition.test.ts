import { act, renderHook } from '@testing-library/react-native';
import { useHeldPosition } from './useHeldPosition';

const mockFix = { latitude: 34.75, longitude: 113.62 };
let mockReport = (_fix: object) => {};
jest.mock('../ports/location', () => ({
  getFix: async () => mockFix,
  watchFixes: (report: typeof mockReport) => {
    mockReport = report;
    return () => {};
  },
}));
jest.mock('../ports/permissions', () => ({ askPermission: async () => true }));
const mockAddress = jest.fn<Promise<object | null>, unknown[]>();
jest.mock('../ports/map/places', () => ({ addressOf: () => mockAddress() }));

const found = { formatted: '河堤路' };

/** A screen that waits for its first fix. */
async function open() {
  jest.useFakeTimers();
  const { result } = renderHook(() => useHeldPosition());
  await act(async () => undefined);
  return result;
}

test('a press finds the address that could not be looked up before, and keeps it while the device stands still', async () => {
  const result = await open();
  mockAddress.mockResolvedValue(null);
  await act(async () => mockReport(mockFix));
  expect(result.current.position).toMatchObject({ address: '' });
  mockAddress.mockResolvedValue(found);
  const press = () => act(async () => expect(await result.current.check()).toMatchObject({ state: 'ok' }));
  await press();
  expect(result.current.position).toMatchObject({ address: '河堤路' });
  mockAddress.mockResolvedValue(null);
  await press();
  await act(async () =>
    result.current.hold({ ...mockFix, province: '', city: '', district: '', address: '河堤路' }),
  );
  await act(async () => mockReport(mockFix));
  expect(result.current.position).toMatchObject({ address: '河堤路' });
});

test('who presses before the first position has its address is not turned away', async () => {
  const result = await open();
  mockAddress.mockResolvedValue(found);
  await act(async () => expect(await result.current.check()).toMatchObject({ state: 'ok' }));
  expect(result.current).toMatchObject({ waiting: false, position: { address: '河堤路' } });
});

test('the newest address that an Android phone names is held, also where it names none any more', async () => {
  const result = await open();
  mockAddress.mockResolvedValue(null);
  const parts = { province: '河南省', city: '郑州市', district: '金水区' };
  const here = { ...mockFix, latitude: 34.7501 };
  await act(async () => mockReport({ ...mockFix, ...parts, address: '河堤路' }));
  await act(async () => mockReport({ ...here, ...parts, address: '河堤路12号' }));
  expect(result.current.position).toEqual({ ...here, ...parts, address: '河堤路12号' });
  act(() => result.current.hold({ ...here, ...parts, address: '河堤路12号' }));
  await act(async () => undefined);
  await act(async () => mockReport({ ...mockFix, province: '', city: '', district: '', address: '' }));
  expect(result.current.position).toEqual({ ...mockFix, ...parts, address: '河堤路12号' });
});
