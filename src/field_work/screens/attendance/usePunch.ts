import { useState } from 'react';
import { useLock, useSubmit } from '@/core/forms';
import { positionText, useHeldPosition } from '@/core/position';
import { notLoaded } from '@/core/problem';
import { useRefresh } from '@/core/refresh';
import { scrollableAlert, toast } from '@/core/ui';
import type { PunchType } from '../../rules/attendance/clockWindows';
import { isOpen, type Offer, type Punch, punchAt, type Refusal } from '../../rules/attendance/punch';
import { companyTime } from './companyTime';

interface Loaded {
  current: Offer | undefined;
  loading: boolean;
  /** Why the last load failed. */
  refusal: string;
  /** When what is shown was asked for. */
  askedAt?: number;
  /** Tells what is on offer now; a refusal is told to the user. */
  reload: () => Promise<Offer | undefined>;
}

function refuse({ title, text, ms }: Refusal): void {
  if (title) scrollableAlert(title, text);
  else toast.fail(text, ms);
}

/** One press on the button: where the worker is, whether he must say why, and the punch itself. */
export function usePunch({ current, loading, refusal, askedAt, reload }: Loaded) {
  const { position, here, waiting, check } = useHeldPosition();
  const pressing = useLock();
  const [note, setNote] = useState('');
  /** The punch that waits for its reason. */
  const [asked, setAsked] = useState<Punch & { why: PunchType }>();

  const { submit, busy } = useSubmit({
    seenAt: askedAt,
    send: (post, { where, day, ruleId, overRange: range }: Punch) =>
      post('/attendance/create', {
        clockAddress: where.address,
        clockDay: day,
        location: positionText(where),
        note,
        ruleId,
        overRange: range,
      }),
    on: {
      0: () => {
        setAsked(undefined);
        toast.success('打卡成功！', 1000);
        void reload();
      },
    },
  });
  // The punch may have arrived: the boxes show it once the rules are loaded again.
  useRefresh('没有答复的提交', () => setAsked(undefined));

  const punch = async () => {
    // Until the rules have come back a punch that was just made is still on offer.
    if (loading) return refuse({ text: notLoaded });
    if (!current && !refusal) {
      return refuse({ text: '该账号未设置考勤规则，不能打卡，请联系管理员添加考勤规则！' });
    }
    // A screen that was left open knows nothing of the windows that have closed and opened since.
    const offer = current && !refusal && isOpen(current.clock, companyTime()) ? current : await reload();
    if (!offer) return;
    const { chosen } = offer.clock;
    if (!chosen.type) return refuse({ text: '当前时间不是上下班打卡时间，不能打卡！' });
    const found = await check();
    const pressed = punchAt(offer, chosen, { ...found, held: here.current }, companyTime());
    if ('refused' in pressed) refuse(pressed.refused);
    else if (pressed.why) setAsked({ ...pressed.punch, why: pressed.why });
    else await submit(pressed.punch);
  };

  return {
    position,
    waiting,
    press: () => pressing.run(punch),
    busy: pressing.busy || busy,
    reason: {
      why: asked?.why,
      note,
      setNote,
      busy,
      close: () => setAsked(undefined),
      confirm: () => {
        if (!note) toast.fail('请输入原因！');
        else if (asked) void submit(asked);
      },
    },
  };
}
