import { toast } from '@/core/ui';
import { isNumberText } from '../../rules/deductionInput';

/** Whether a field takes a typed text as an amount; says so where it does not. */
export function takesAmount(text: string, minusAlone = true): boolean {
  const taken = isNumberText(text) && (minusAlone || text !== '-');
  if (!taken) toast.fail('请输入数字！', 1000);
  return taken;
}
