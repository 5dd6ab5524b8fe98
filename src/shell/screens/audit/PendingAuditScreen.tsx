import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { type NumberLike, numberOf } from '@/core/numbers';
import { colors, Group, Page, radius, space, Txt, useRoomForThree } from '@/core/ui';
import { useAnswer } from '@/core/useAnswer';
import { auditKinds } from '../../rules/auditKinds';

const groups = [...new Set(auditKinds.map(({ group }) => group))];

/** How many documents of each kind wait for audit, as counted when the screen opened. */
export default function PendingAuditScreen() {
  const [counts, setCounts] = useState<Record<string, NumberLike>>();
  const three = useRoomForThree();
  useAnswer(true, {
    ask: () => apiRequest('/app/general/not/audit/get', {}),
    take: ({ code, item }) => {
      if (code === 0) setCounts(item ?? {});
    },
  });
  return (
    <Page>
      {groups.map((group) => (
        <Group key={group} title={group} inset>
          <View style={styles.tiles}>
            {auditKinds
              .filter((kind) => kind.group === group)
              .map(({ label, count }) => {
                const waiting = counts ? numberOf(counts[count]) : '–';
                return (
                  <Pressable
                    key={label}
                    role="button"
                    aria-label={`${label} ${waiting}`}
                    onPress={() => openRoute('待审核列表', { type: label })}
                    style={({ pressed }) => [styles.tile, !three && styles.half, pressed && styles.pressed]}
                  >
                    <Txt size={28} bold color={Number(waiting) > 0 ? 'accent' : 'ink3'}>
                      {waiting}
                    </Txt>
                    <Txt size={14} color="ink2">
                      {label}
                    </Txt>
                  </Pressable>
                );
              })}
          </View>
        </Group>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  tile: {
    flexBasis: '30%',
    maxWidth: '32%',
    flexGrow: 1,
    alignItems: 'center',
    paddingVertical: space.l,
    borderRadius: radius.button,
    backgroundColor: colors.field,
  },
  half: { flexBasis: '45%', maxWidth: '50%' },
  pressed: { backgroundColor: colors.line },
});
