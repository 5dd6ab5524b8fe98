/*
 * Turns a yes or no into a coloured, bracketed word.
 */
import { Txt } from '@/core/ui';

export function VerifiedMark({ verified }: { verified: boolean }) {
  return <Txt color={verified ? 'in' : 'warn'}>{verified ? '[已认证]' : '[未认证]'}</Txt>;
}
