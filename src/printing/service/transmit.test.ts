import type { PrinterDevice } from '@/core/ports';
import { slices } from '../rules/slices';
import { inTime } from './inTime';
import { inTurn } from './inTurn';
import { PrinterError, transmit } from './transmit';

/** A cheap printer: takes 1 KB ahead of what it has printed and forgets whatever comes beyond. */
class SmallPrinter implements PrinterDevice {
  id = '1';
  name = 'MPT-II';
  open = false;
  printed: number[] = [];
  private waiting: number[] = [];
  private printing?: ReturnType<typeof setInterval>;

  constructor(private readonly capacity = 1024) {}

  isConnected = async () => this.open;
  connect = async () => {
    this.open = true;
    this.printing = setInterval(() => this.printed.push(...this.waiting.splice(0, 90)), 100);
    return true;
  };
  write = async (bytes: Uint8Array) => {
    this.waiting.push(...bytes.slice(0, this.capacity - this.waiting.length));
    return this.open;
  };
  /** Closing loses what is not on paper yet. */
  disconnect = async () => {
    this.open = false;
    this.waiting = [];
    clearInterval(this.printing);
    return true;
  };
}

const ticket = Uint8Array.from({ length: 6000 }, (_, index) => index % 251);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a long ticket reaches a printer with a small buffer whole, and the connection closes', async () => {
  const printer = new SmallPrinter();
  const sending = transmit(printer, (connected) => slices(ticket, connected));
  await jest.advanceTimersByTimeAsync(600 * 17 - 1);
  expect(printer.open).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  await sending;
  expect(printer.printed).toEqual([...ticket]);
  expect(printer.open).toBe(false);
});

test('in one piece, the same printer loses most of it', async () => {
  const printer = new SmallPrinter();
  const sending = transmit(printer, () => [{ bytes: ticket, pause: 20_000 }]);
  await jest.advanceTimersByTimeAsync(20_000);
  await sending;
  expect(printer.printed).toHaveLength(1024);
});

test('a second ticket waits until the first is on paper, also when the first one fails', async () => {
  const printer = new SmallPrinter();
  const print = (mark: number) =>
    inTurn(() => transmit(printer, (connected) => slices(new Uint8Array(1300).fill(mark), connected)));
  const failing = inTurn(() => Promise.reject(new PrinterError('打印出错!'))).catch(() => undefined);
  const both = Promise.all([failing, print(1), print(2)]);
  await jest.advanceTimersByTimeAsync(10_000);
  await both;
  expect(printer.printed).toEqual([...Array(1300).fill(1), ...Array(1300).fill(2)]);
});

test('an open connection is used, and closed one interval sooner', () => {
  const plan = slices(ticket.slice(0, 1300), true);
  expect(plan.map(({ bytes, pause }) => [bytes.length, pause])).toEqual([
    [512, 600],
    [512, 600],
    [276, 3000],
  ]);
  expect(slices(ticket.slice(0, 512), false)).toEqual([{ bytes: ticket.slice(0, 512), pause: 3600 }]);
  expect(slices(ticket.slice(0, 513), false)).toHaveLength(2);
});

test.each<[string, Partial<PrinterDevice>, string, number]>([
  ['is off', { connect: async () => false }, '请确保打印机开机状态！', 0],
  ['never answers', { connect: () => new Promise(() => {}) }, '请确保打印机开机状态！', 12_000],
  ['refuses the bytes', { write: async () => false }, '打印出错!', 0],
  ['goes out of reach while it prints', { write: () => new Promise(() => {}) }, '打印出错!', 7_000],
])('a printer that %s gives a message within seconds and is let go', async (_name, fault, message, ms) => {
  const printer = Object.assign(new SmallPrinter(), fault);
  const failure = transmit(inTime(printer), (connected) => slices(ticket, connected)).catch((error) => error);
  await jest.advanceTimersByTimeAsync(ms);
  expect(await failure).toEqual(new PrinterError(message));
  expect(printer.open).toBe(false);
});

test('a long ticket in one piece has the time that the printer needs for it', async () => {
  const printer = Object.assign(new SmallPrinter(), {
    write: ({ length }: Uint8Array) => new Promise<boolean>((done) => setTimeout(done, length * 1.2, true)),
  });
  const sending = inTime(printer).write(ticket);
  await jest.advanceTimersByTimeAsync(8_000);
  expect(await sending).toBe(true);
});
