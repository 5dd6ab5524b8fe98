import { randomInt } from 'node:crypto';

const codes = new Map<string, string>();

/** No SMS leaves this service: the code stands on its console. */
export function sendSmsCode(phone: string): void {
  const code = String(randomInt(100_000, 1_000_000));
  codes.set(phone, code);
  console.log(`短信验证码 ${phone}: ${code}`);
}

export const smsCodeOf = (phone: string): string => codes.get(phone) ?? '';

/** A code is good for one use. */
export function takeSmsCode(phone: string, typed: string): boolean {
  const right = Boolean(typed) && codes.get(phone) === typed;
  if (right) codes.delete(phone);
  return right;
}
