import { useState } from 'react';
import { answerCodes, apiRequest } from '@/core/api';
import { type Check, notSent, type Post, type RecordState, useLock, useSubmit } from '@/core/forms';
import { confirm } from '@/core/ui';
import {
  lineContext,
  type PurchaseDocument,
  type UnboughtGoods,
  useToList,
  useWrongLines,
  type Work,
} from '@/documents';
import type { PurchaseLookups } from '../../rules/purchaseBody';
import { returnBody, returnedLines, returnProblem, wrongInReturn } from '../../rules/purchaseReturn';

interface Returned {
  work: Work<PurchaseDocument>;
  lists: PurchaseLookups;
  /** Of a stored return. */
  id: number | null;
  record?: RecordState<unknown>;
  /** Why it can't be saved yet. */
  check: Check;
}

const question = {
  title: '是否确定退货',
  text: '以下产品未找到采购记录，未找到采购记录的产品已经用背景色标注，是否继续保存',
};

/** Saves a return, or audits it at once. The service first looks whether its goods were bought from the supplier. */
export function useSaveReturn({ work, lists, id, record, check }: Returned) {
  const { document, current } = work;
  const [unbought, setUnbought] = useState<UnboughtGoods>({});
  const { wrong, refuse } = useWrongLines(() => wrongInReturn(document, lineContext()));
  const toList = useToList('采购退货单列表');
  const lock = useLock();

  /** The answer that ends the save, or nothing. */
  const stoppedByPurchases = async () => {
    const businessItemList = returnedLines(current().returns);
    const { code, msg, item } = await apiRequest('/purchase/return/goods/save/pre/check', {
      merchantId: current().header.merchantId,
      businessItemList,
    });
    if (code !== 0 && code !== answerCodes.warned) return { code, msg };
    setUnbought(code === answerCodes.warned ? (item ?? {}) : {});
    return code === 0 || (await confirm(question)) ? undefined : { code: notSent };
  };

  const way = (status: 3 | 4) => ({
    lock,
    record,
    checks: [check],
    send: async (post: Post) => {
      const stopped = await stoppedByPurchases();
      if (stopped) return stopped;
      const msg = returnProblem(current(), lineContext());
      if (msg) {
        refuse();
        return { code: 1, msg };
      }
      const path = status === 4 ? '/purchase/return/goods/check' : '/purchase/return/goods/save';
      return post(path, returnBody(current(), { id, status }, lists));
    },
    on: { 0: toList },
  });
  return {
    save: useSubmit(way(3)),
    audit: useSubmit(way(4)),
    busy: lock.busy,
    unbought,
    wrong,
  };
}
