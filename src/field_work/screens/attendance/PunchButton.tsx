import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { colors, Txt } from '@/core/ui';
import type { PunchType } from '../../rules/attendance/clockWindows';
import { companyTime } from './companyTime';

interface Props {
  /** 0 without a position, 1 away from the place of the rule, 2 there. */
  range: number;
  type?: PunchType;
  busy: boolean;
  onPress: () => void;
}

function labelOf(range: number, type?: PunchType): string {
  if (range === 0) return '定位中';
  if (!type) return '不能打卡';
  return `${range === 1 ? '外勤' : ''}${type === 1 ? '上班' : '下班'}打卡`;
}

export function PunchButton({ range, type, busy, onPress }: Props) {
  const label = labelOf(range, type);
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        range === 2 && styles.there,
        range > 0 && !type && styles.closed,
        pressed && styles.pressed,
      ]}
    >
      {busy ? (
        <ActivityIndicator color={colors.white} />
      ) : (
        <Txt size={20} bold color="white">
          {label}
        </Txt>
      )}
      <ClockText />
    </Pressable>
  );
}

const clockTime = () => companyTime().slice(11);

function ClockText() {
  const [time, setTime] = useState(() => clockTime());
  useEffect(() => {
    const clock = setInterval(() => setTime(clockTime()), 1000);
    return () => clearInterval(clock);
  }, []);
  return (
    <Txt size={17} color="white">
      {time}
    </Txt>
  );
}

const side = 148;

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: side,
    height: side,
    marginVertical: 12,
    borderRadius: side / 2,
    backgroundColor: colors.accent,
  },
  there: { backgroundColor: colors.in },
  closed: { backgroundColor: colors.ink3 },
  pressed: { opacity: 0.8 },
});
