import { useState } from 'react';
import { type ApiResult, answerCodes } from '@/core/api';
import { notSent } from '@/core/forms';
import { useShown } from '@/core/nav';
import { confirm } from '@/core/ui';
import { type UnboughtGoods, unboughtGround } from '../rules';

/** Ahead of a return the service tells which of its goods were never bought: they are marked, and the user decides. */
export function useUnbought(text: string, ok?: string) {
  const [unbought, mark] = useState<UnboughtGoods>({});
  const shown = useShown();
  /** The answer that ends the save, or nothing. Whoever has left is asked nothing, and nothing more is sent. */
  const stoppedBy = async ({ code, msg, item }: ApiResult<UnboughtGoods>) => {
    const warned = code === answerCodes.warned;
    if (code !== 0 && !warned) return { code, msg };
    mark((warned && item) || {});
    if (!warned || (shown() && (await confirm({ title: '是否确定退货', text, ok })))) return undefined;
    return { code: notSent };
  };
  const colorOf = ({ goodsId }: { goodsId: number }) => unboughtGround(unbought, goodsId);
  return { stoppedBy, colorOf };
}
