import { useState } from 'react';
import { type ApiResult, answerCodes, apiRequest } from '@/core/api';
import { type RecordState, recordProblem, useSubmit } from '@/core/forms';
import { replaceRoute, useWhenShown } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { BottomBar, Button, Field, FieldScroll, FreezingView, Sheet, toast } from '@/core/ui';
import { awaitsAnswer, monthStatus } from '../../rules/reconciliation';
import type { Month } from './month';

interface Props {
  month: Month;
  /** All that the buyer is asked to agree with. */
  figures: readonly RecordState<unknown>[];
}

const agreed = 1;
const wrong = 0;

/** The buyer agrees with the month, or tells what is wrong with it. */
export function AnswerBar({ month: { id, supplierId = 0, companyId, reconMonth }, figures }: Props) {
  const [writing, setWriting] = useState(false);
  const [reason, setReason] = useState('');
  const whenShown = useWhenShown();
  const toList = () => {
    setWriting(false);
    refresh('对账列表');
    whenShown(() => replaceRoute('对账列表', { supplierId }));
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
  const { submit, sending } = useSubmit({
    ask: (approveType: 0 | 1) =>
      approveType === agreed
        ? { title: '提示', text: '您已经检查完所有信息了，点击确定对账结束？' }
        : undefined,
    checks: [
      (approveType) =>
        approveType === agreed && recordProblem(figures.find(({ state }) => state !== 'ready')),
    ],
    send: (_, approveType) =>
      apiRequest('/business/circle/reconciliation/confirm', {
        approveType,
        reason: approveType === agreed ? null : reason,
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
  return (
    <FreezingView frozen={sending === agreed}>
      <BottomBar>
        <Button kind="danger" title="错误反馈" onPress={() => setWriting(true)} />
        <Button title="确认无误" busy={sending === agreed} onPress={() => submit(agreed)} />
      </BottomBar>
      <Sheet
        visible={writing}
        title="错误反馈"
        frozen={sending === wrong}
        onClose={() => setWriting(false)}
        footer={
          <BottomBar>
            <Button kind="quiet" title="取消" onPress={() => setWriting(false)} />
            <Button
              title="确定"
              busy={sending === wrong}
              onPress={() => (reason.trim() ? submit(wrong) : toast.info('请输入反馈信息'))}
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
    </FreezingView>
  );
}
