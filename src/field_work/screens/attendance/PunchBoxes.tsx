import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space, Txt } from '@/core/ui';
import type { RuleInUse } from '../../rules/attendance/attendanceRule';
import { type Clock, missed, type PunchType } from '../../rules/attendance/clockWindows';

const hours = (from = '', to = '') => `${from.slice(11, 16)}~${to.slice(11, 16)}`;

/** When the chosen shift can be punched. */
export function PunchHours({ bf, hf, af }: Clock['chosen']) {
  if (!hf) return null;
  return (
    <View>
      <Txt size={14} color="ink2">{`上班打卡时间(1 次打卡)：${hours(bf, hf)}`}</Txt>
      <Txt size={14} color="ink2">{`下班打卡时间(多次打卡)：${hours(hf, af)}`}</Txt>
    </View>
  );
}

/** What was punched of the chosen shift. */
export function PunchBoxes({ rule, clock }: { rule: RuleInUse; clock: Clock }) {
  const { chosen, entries } = clock;
  const shown = (type: PunchType) => {
    const entry = entries.find((one) => one.type === type && one.day === chosen.day);
    return entry?.type === 1 ? entry.clockTime : entry?.offClockTime;
  };
  return (
    <View style={styles.boxes}>
      <PunchBox title={`上班 ${rule.startTime ?? ''}`} punched={shown(1)} />
      <PunchBox title={`下班 ${rule.endTime ?? ''}`} punched={shown(2)} />
    </View>
  );
}

function PunchBox({ title, punched }: { title: string; punched?: string }) {
  const missing = punched === missed;
  return (
    <View style={styles.box}>
      <Txt size={17} bold fit>
        {title}
      </Txt>
      <View style={styles.state}>
        {punched && (
          <View style={[styles.badge, missing && styles.missing]}>
            {missing ? (
              <Txt size={12} bold color="white">
                !
              </Txt>
            ) : (
              <Check size={12} strokeWidth={3} color={colors.white} />
            )}
          </View>
        )}
        <Txt size={14} color={missing ? 'warn' : 'ink2'}>
          {!punched ? '未打卡' : missing ? missed : `${punched} 已打卡`}
        </Txt>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flex: 1, gap: space.m },
  box: {
    flex: 1,
    justifyContent: 'center',
    gap: space.xs,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.button,
    backgroundColor: colors.field,
  },
  state: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: 20 },
  badge: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: colors.accent,
  },
  missing: { backgroundColor: colors.warn },
});
