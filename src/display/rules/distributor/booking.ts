import { toFixed } from '@/core/numbers';
import { problemsOf } from '@/core/problem';

export const bookingWay = { cash: 1, fee: 3 } as const;

export const bookingWays = [
  { value: bookingWay.cash, label: '现金上账' },
  { value: bookingWay.fee, label: '费用上账' },
];

/**
 * The amount in front of what else was typed: 100 of "100元". Digits behind it, as in "1 200", leave open which amount was
 * meant, and nothing is read.
 */
export function leadingAmount(typed: string): number {
  const [, amount = '', rest = ''] = /^\s*([+-]?(?:\d+\.?\d*|\.\d+))(.*)$/s.exec(typed) ?? [];
  return amount && !/\d/.test(rest) ? toFixed(amount) : Number.NaN;
}

export interface Booking {
  /** Nothing while the application holds none. */
  way?: number;
  /** null once the way needs none. */
  payAccountId?: number | null;
  amount: string;
  note?: string;
}

export function bookingProblems({ way, amount }: Booking) {
  const money = leadingAmount(amount);
  const ambiguous = Number.isNaN(money) && /^\s*[+-]?\.?\d/.test(amount);
  return problemsOf<keyof Booking>(
    // One that is not offered shows as none.
    [!bookingWays.some(({ value }) => value === way), 'way', '请选择上账方式'],
    [!(money > 0), 'amount', ambiguous ? '上账金额无法识别，请只输入数字' : '没有上账金额小于等于0'],
  );
}

export const bookingBody = ({ way, payAccountId, amount, note }: Booking, displayApplyId: number) => ({
  bookCost: leadingAmount(amount),
  note,
  displayApplyId,
  type: way,
  payAccountId,
});
