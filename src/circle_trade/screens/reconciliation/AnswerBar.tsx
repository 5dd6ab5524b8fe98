import { useState } from 'react';
import { type ApiResult, answerCodes, apiRequest } from '@/core/api';
import { type RecordState, useLock, useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { replaceRoute, useShown } from '@/core/nav';
import { BottomBar, Button, confirm, Field, FieldScroll, Sheet, toast } from '@/core/ui';
import { awaitsAnswer, monthStatus } from '../../rules/reconciliation';
import type { Month } from './month';

interface Props {
  month: Month;
  /** All that the buyer is asked to agree with. */
  figures: readonly RecordState<unknown>[];
}

/** The buyer agrees with the month, or tells what is wrong with it. */
export function AnswerBar({ month: { id, supplierId = 0, companyId, reconMonth }, figures }: Props) {
  const shown = useShown();
  const [writing, setWriting] = useState(false);
  const [reason, setReason] = useState('');
  const lock = useLock();
  const toList = () => {
    setWriting(false);
    refresh('对账列表');
    if (shown()) replaceRoute('对账列表', { supplierId });
  };
  /** Without a reply only the service knows whether it has taken the answer. */
  const lookAgain = async () => {
    const asked = { currentPage: 1, pageSize: 10, month: reconMonth ?? null, status: null, supplierId };
    const { item } = await apiRequest('/business/circle/reconciliation/list', asked);
    const month = item?.list?.find((one) => one.id === id);
    if (!month || awaitsAnswer(month.status)) return;
    toast.info(`对账状态：${monthStatus(month.status)}`);
    toList();
  };
  const answer = (approveType: 0 | 1) => ({
    lock,
    send: () =>
      apiRequest('/business/circle/reconciliation/confirm', {
        approveType,
        reason: approveType === 0 ? reason : null,
        reconMonth,
        supplierCompanyId: companyId,
      }),
    on: {
      0: toList,
      [answerCodes.notReached]: async ({ msg }: ApiResult<null>) => {
        toast.fail(msg ?? '');
        await lookAgain();
      },
    },
  });
  const agree = useSubmit({
    ...answer(1),
    record: figures.find(({ state }) => state !== 'ready'),
  });
  const complain = useSubmit(answer(0));
  return (
    <BottomBar>
      <Button kind="danger" title="错误反馈" onPress={() => setWriting(true)} />
      <Button
        title="确认无误"
        busy={agree.busy}
        onPress={async () => {
          const text = '您已经检查完所有信息了，点击确定对账结束？';
          if (await confirm({ title: '提示', text })) await agree.submit();
        }}
      />
      <Sheet
        visible={writing}
        title="错误反馈"
        onClose={() => setWriting(false)}
        footer={
          <BottomBar>
            <Button kind="quiet" title="取消" onPress={() => setWriting(false)} />
            <Button
              title="确定"
              busy={complain.busy}
              onPress={() => (reason.trim() ? complain.submit() : toast.info('请输入反馈信息'))}
            />
          </BottomBar>
        }
      >
        <FieldScroll>
          <Field
            label="反馈信息"
            placeholder="反馈信息"
            multiline
            lines={5}
            value={reason}
            onChangeText={setReason}
          />
        </FieldScroll>
      </Sheet>
    </BottomBar>
  );
}
