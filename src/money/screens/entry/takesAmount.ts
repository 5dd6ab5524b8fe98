import { toast } from '@/core/ui';
import { type EntryKind, isNumberText } from '../../rules/deductionInput';

/** Whether a field takes a typed text as an amount; says so where it does not. */
export function takesAmount(text: string, into?: EntryKind): boolean {
  const amount = into === 'salesStatement' ? text : text.trim();
  const taken = isNumberText(amount) && !(into === 'payment' && amount === '-');
  if (!taken) toast.fail('请输入数字！', 1000);
  return taken;
}
