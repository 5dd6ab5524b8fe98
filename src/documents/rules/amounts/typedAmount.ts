/** What a money field keeps of a typed text: digits, one point and, for money paid back, a minus. */
export function typedAmount(text: string): string {
  const digits = text.replace(/[^\d.-]/g, '');
  const sign = digits.startsWith('-') ? '-' : '';
  const [whole = '', ...fraction] = digits.replace(/-/g, '').split('.');
  return sign + whole + (fraction.length > 0 ? `.${fraction.join('')}` : '');
}
