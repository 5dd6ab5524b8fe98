/*
 * Shows one agreement in a sheet: its head comes from the group at hand, its displays are loaded
 * by the group's ids. A user who may confirm sets the whole group valid or invalid after a
 * question. The answer updates the local status, which in turn switches title, buttons and facts
 * from deciding to viewing, and the caller is told.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { getTypeName, zdclTP } from '@/core/dictionaries';
import { useRecord, useSubmit } from '@/core/forms';
import { FileStrip } from '@/core/pickers';
import { refresh } from '@/core/refresh';
import { BottomBar, Button, EmptyView, FieldCard, LoadingRows, Page, Refused, Sheet, toast } from '@/core/ui';
import {
  idsOf,
  type StoredDisplay,
  shownPhotos,
  storeOf,
  type TerminalDisplayGroup,
  typeName,
} from '../../rules/agreements/agreement';

interface Props {
  /**
   * Fills the head of the sheet at once, before the displays have loaded.
   */
  group: TerminalDisplayGroup;
  /** The user decides whether the agreement is valid. */
  confirming: boolean;
  /**
   * 2 is valid, 3 invalid; called after the service has accepted the decision.
   */
  onDecided: (status: 2 | 3) => void;
  onClose: () => void;
}

/** The displays of one agreement, on which a user with the right decides. */
export function AgreementDetail({ group, confirming, onDecided, onClose }: Props) {
  // A copy of its own, so that the sheet changes right after a decision even if `group` stays as
  // it was. It is read from `group` on mounting only: another group needs a new mount.
  const [status, setStatus] = useState(group.status);
  const { state, value, msg, retry } = useRecord(() =>
    apiRequest('/display/terminal/audit/detail', { ids: idsOf(group) }),
  );
  // Only status 1 is still open. Once `setStatus` has run, this turns false and the decision
  // buttons go, so the same sheet can't decide twice.
  const decides = confirming && status === 1;
  // Nobody decides on what he has not seen.
  const seen = decides && value !== undefined;
  const { storeName, displayType, contactor = '', phone = '', address } = group;

  // The status passed to `submit` runs through question, request and answer as `next`; `sending`
  // is compared with it so that just the pressed button shows as busy.
  const { submit, busy, sending } = useSubmit({
    ask: (next: 2 | 3) => {
      const text = `${storeName}(${typeName(displayType)}) 确认设为${next === 2 ? '有效' : '无效'}吗？`;
      return { title: '提示', text, ok: '确认', cancel: '关闭', danger: next === 3 };
    },
    // One decision covers every display of the group, as all its ids are sent.
    send: (_, next) => apiRequest('/display/terminal/confirm', { ids: idsOf(group), status: next }),
    on: {
      0: ({ msg: done }, next) => {
        toast.success(done || '操作成功！', 1000);
        // The sheet stays open after a decision; closing it is left to the caller or the user.
        setStatus(next);
        onDecided(next);
      },
    },
    refuse: (words) => {
      toast.fail(words, 2000);
      // It may be decided all the same: by this try, or by a faster colleague.
      refresh('终端陈列管理');
    },
  });

  return (
    <Sheet
      visible
      height={0.9}
      frozen={busy}
      title={decides ? '终端陈列确认' : '终端陈列详情'}
      onClose={onClose}
      footer={
        <BottomBar>
          <Button kind="quiet" title="返回" onPress={onClose} />
          {seen && <Button kind="danger" title="设为无效" busy={sending === 3} onPress={() => submit(3)} />}
          {seen && <Button title="陈列确认" busy={sending === 2} onPress={() => submit(2)} />}
        </BottomBar>
      }
    >
      <Page>
        <FieldCard
          title={`${storeName}\u00a0\u00a0(${getTypeName(zdclTP, status)})`}
          lines={[
            [
              ['联系人：', `${contactor}(${phone})`],
              ['经营面积：', `${storeOf(group).businessArea}m²`],
            ],
            [['门店地址:', address]],
          ]}
        />
        {state === 'loading' && <LoadingRows />}
        {state === 'refused' && <Refused text={msg} onRetry={retry} />}
        {value?.length === 0 && <EmptyView />}
        {value?.map((display) => (
          <DisplayFacts key={display.id} display={display} decides={decides} audited={status !== 1} />
        ))}
      </Page>
    </Sheet>
  );
}

interface FactsOfDisplay {
  display: StoredDisplay;
  /** Whoever decides sees the photos. */
  decides: boolean;
  /**
   * True for any status but 1. As deciding requires status 1, the auditor's line and the facts for
   * deciding never show together.
   */
  audited: boolean;
}

function DisplayFacts({ display, decides, audited }: FactsOfDisplay) {
  const { displayStyle = '', cost, brandName, displayType, position, startDate, endDate } = display;
  const { replierName, replyTime, contactor = '', phone = '', waterMark, pictures } = display;
  // Counted and shown from the same list, so the number in the card agrees with the strip below
  // it.
  const photos = shownPhotos(pictures);
  return (
    <FieldCard
      title={`陈列类型： ${displayStyle}`}
      lines={[
        [['陈列费用/月：', cost]],
        [['陈列品牌：', brandName]],
        [
          ['陈列属性：', typeName(displayType)],
          ['陈列位置：', position],
        ],
        [['陈列时间：', `${startDate ?? ''}~~${endDate ?? ''}`]],
        [audited && ['审核人/时间：', `${replierName ?? ''}\u00a0\u00a0${replyTime ?? ''}`]],
        [decides && ['联系人：', `${contactor}(${phone})`], decides && ['陈列水印：', waterMark]],
        [decides && ['陈列照片:', photos.length]],
      ]}
    >
      {decides && <FileStrip files={photos} />}
    </FieldCard>
  );
}
