import { useState } from 'react';
import { dklocationRange, locationRange } from '@/core/constants';
import { useLock, useSend } from '@/core/forms';
import { useRefresh } from '@/core/login';
import { checkPosition, positionText, readPosition, useHeldPosition } from '@/core/position';
import { alertBox, scrollableAlert, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { type AttendanceRule, type RuleInUse, ruleInUse } from '../../rules/attendance/attendanceRule';
import { type Clock, lateOrEarly, type PunchType } from '../../rules/attendance/clockWindows';
import { companyDay, companyTime } from './companyTime';

type Position = NonNullable<ReturnType<typeof useHeldPosition>['position']>;

interface Punch {
  where: Position;
  day: string;
  ruleId: number;
  overRange: number;
}

function isAway({ location }: RuleInUse, position: Position): boolean {
  const place = readPosition(location);
  return place !== undefined && checkPosition(place, position, dklocationRange) === 'moved';
}

/** 0 without a position, 1 too far from the place of the rule, 2 there, or without a place. */
export const overRange = (rule: RuleInUse, position: Position | null) =>
  position ? (isAway(rule, position) ? 1 : 2) : 0;

interface Loaded {
  current: { rule: AttendanceRule; clock: Clock } | undefined;
  loading: boolean;
  /** Why the last load failed. */
  refusal: string;
  reload: () => void;
}

/** One press on the button: where the worker is, whether he must say why, and the punch itself. */
export function usePunch({ current, loading, refusal, reload }: Loaded) {
  const { position, waiting, check } = useHeldPosition();
  // A better one may come while a press is under way.
  const held = useLatest(position);
  const pressing = useLock();
  const [note, setNote] = useState('');
  /** The punch that waits for its reason. */
  const [asked, setAsked] = useState<Punch & { why: PunchType }>();

  const { send, busy } = useSend<Punch>({
    send: (post, { where, day, ruleId, overRange: range }) =>
      post('/attendance/create', {
        clockAddress: where.address,
        clockDay: day,
        location: positionText(where),
        note,
        ruleId,
        overRange: range,
      }),
    taken: () => {
      setAsked(undefined);
      toast.success('打卡成功！', 1000);
      reload();
    },
  });
  // The punch may have arrived: the boxes show it once the rules are loaded again.
  useRefresh('没有答复的提交', () => setAsked(undefined));

  const punch = async () => {
    // Until the rules have come back a punch that was just made is still on offer.
    if (loading) {
      toast.fail('数据还没有加载，请稍后再试！');
      return;
    }
    if (!current) {
      toast.fail('该账号未设置考勤规则，不能打卡，请联系管理员添加考勤规则！');
      return;
    }
    const { rule, clock } = current;
    const { today, chosen } = clock;
    if (refusal || today !== companyDay()) {
      toast.info('正在重新加载考勤规则，请稍后再打卡！');
      reload();
      return;
    }
    if (!chosen.type) {
      toast.fail('当前时间不是上下班打卡时间，不能打卡！');
      return;
    }
    const { state, fresh } = await check();
    if (!fresh) {
      toast.fail('未找到定位信息，不能打卡！', 1000);
      return;
    }
    if (state === 'unknown') {
      scrollableAlert('警告', '定位出错，请重新操作！');
      return;
    }
    if (state === 'moved') {
      const words = `最新定位与位置信息偏差大于：${locationRange}米,位置信息更新为最新定位，请重新点击保存！`;
      scrollableAlert('警告', words);
      return;
    }
    const inUse = ruleInUse(rule, chosen.day, today);
    if (chosen.type === 1 && isAway(inUse, fresh)) {
      scrollableAlert('警告', `当前位置大于${dklocationRange}米，不在打卡范围！`);
      return;
    }
    // The address may have been out of reach when the position was taken.
    const where = held.current?.address ? held.current : fresh;
    if (!where.address) {
      alertBox({ title: '提示', text: '当前没有定位信息，无法打开！' });
      return;
    }
    const ready = { where, day: chosen.day, ruleId: inUse.id, overRange: overRange(inUse, where) };
    const why = lateOrEarly(chosen, companyTime(), rule, today);
    if (why) setAsked({ ...ready, why });
    else await send(ready);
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
        else if (asked) void send(asked);
      },
    },
  };
}
