/*
 * Loads the user's attendance rules, settles on one of them and keeps its clock windows in step
 * with the time. A reload asks the server, then reads the place kept on the device, and falls back
 * to the first rule. Reloads, the one-second clock and both choosers write the same current offer,
 * so updates that build on it go through the state's updater function.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { defaultKqRuleStorageName } from '@/core/constants';
import { useSecondTry } from '@/core/login';
import { useRefresh } from '@/core/refresh';
import { inBackground, storage } from '@/core/storage';
import { scrollableAlert, toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';
import type { AttendanceRule } from '../../rules/attendance/attendanceRule';
import { type ClockWindow, computeClockWindows } from '../../rules/attendance/clockWindows';
import { type Offer, offerAt } from '../../rules/attendance/punch';
import { companyDay, companyTime } from './companyTime';

/**
 * Keeps the index in the list as text: the third rule is stored as "2" and read back with Number.
 */
const keepPlace = (place: number) => inBackground(storage.set(defaultKqRuleStorageName, String(place)));

const currentOf = (rule: AttendanceRule): Offer => ({
  rule,
  clock: computeClockWindows(rule, companyTime()),
});

/** The rules that the user punches under, the one that he chose, and what he can punch now. */
export function useAttendanceRules() {
  const [rules, setRules] = useState<AttendanceRule[]>([]);
  const [current, setCurrent] = useState<Offer>();
  const [load, setLoad] = useState({ loading: true, code: 0, refusal: '', askedAt: 0 });
  const begin = useNewest();

  const reload = useCallback(async () => {
    // Taken before the first wait, so that an answer overtaken by a later reload is dropped before
    // it touches the state.
    const isNewest = begin();
    setLoad((before) => ({ ...before, loading: true }));
    const asked = Date.now();
    const { code, item, msg } = await apiRequest('/attendance/rule/worker/rule', {});
    // Read now, not before: the user may have chosen another rule meanwhile.
    const kept = await storage.get(defaultKqRuleStorageName).catch(() => null);
    if (!isNewest()) return undefined;
    const refusal = code === 0 ? '' : msg || '出错！';
    // A refused load leaves the rules and the offer on screen, so askedAt must go on telling when
    // those were asked for.
    setLoad(({ askedAt }) => ({ loading: false, code, refusal, askedAt: refusal ? askedAt : asked }));
    if (refusal) {
      toast.fail(refusal, undefined, isNewest);
      return undefined;
    }
    const found = item ?? [];
    setRules(found);
    // With two rules, a kept "2" finds nothing: the first rule is taken and place 0 is stored in
    // its stead.
    const chosen = kept === null ? undefined : found[Number(kept)];
    const rule = chosen ?? found[0];
    const offer = rule && currentOf(rule);
    setCurrent(offer);
    if (!rule) scrollableAlert('提示', '未找到考勤规则，请联系本公司管理员设置考勤规则！');
    else if (!chosen) keepPlace(0);
    if (kept === null && found.length > 1) toast.success('账户设置了多条考勤规则，请切换考勤！', 1000);
    return offer;
  }, []);

  useEffect(() => void reload(), [reload]);
  useSecondTry(load.code, reload);
  useRefresh('没有答复的提交', reload);

  // A ticking clock also notices midnight after the client has slept through it.
  const date = useRef(companyDay());
  useEffect(() => {
    const clock = setInterval(() => {
      const now = companyTime();
      setCurrent((offer) => offer && offerAt(offer, now));
      const today = now.slice(0, 10);
      // The date sits in a ref and is moved on before the reload, so the next tick finds it equal
      // and doesn't load again.
      if (today === date.current) return;
      date.current = today;
      toast.success('凌晨整点，数据重新加载！', 1000);
      void reload();
    }, 1000);
    return () => clearInterval(clock);
  }, [reload]);

  return {
    rules,
    current,
    ...load,
    reload,
    chooseRule: (place: number) => {
      const rule = rules[place];
      if (!rule) return;
      setCurrent(currentOf(rule));
      keepPlace(place);
    },
    chooseWindow: (chosen: ClockWindow) =>
      setCurrent((before) => before && { ...before, clock: { ...before.clock, chosen } }),
  };
}
