import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, radius, space, Txt, touch } from '@/core/ui';
import { LineNumber } from '../parts/LineNumber';

interface Props {
  index: number;
  title: ReactNode;
  /** Short facts under the title; the last one stands at the right. */
  facts: readonly string[];
  /** Why a save refused this line. */
  wrong?: string;
  onDel?: () => void;
  onAdd?: () => void;
  backgroundColor?: string;
  children: ReactNode;
}

/** The frame of a document line: its number and goods, then what can be typed. */
export function LineCard({ index, title, facts, wrong, onDel, onAdd, backgroundColor, children }: Props) {
  const last = facts.length - 1;
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={onAdd}
      style={({ pressed }) => [
        styles.card,
        backgroundColor !== undefined && { backgroundColor },
        wrong !== undefined && styles.wrong,
        // Never `disabled`: screen readers would take the fields inside for disabled too.
        pressed && onAdd && styles.pressed,
      ]}
    >
      <View style={styles.head}>
        <Pressable
          role={onAdd && 'button'}
          aria-label={onAdd && `在第${index + 1}行后添加商品`}
          disabled={!onAdd}
          onPress={onAdd}
          style={styles.number}
        >
          <LineNumber value={index + 1} />
        </Pressable>
        <View style={styles.title}>{title}</View>
        {onDel ? (
          <Pressable role="button" aria-label={`删除第${index + 1}行`} onPress={onDel} style={styles.delete}>
            <X size={19} color={colors.ink3} />
          </Pressable>
        ) : null}
      </View>
      <View style={styles.facts}>
        {facts.map((fact, place) => (
          <Txt key={fact} size={12} color="ink2" style={place === last && place > 0 && styles.last}>
            {fact}
          </Txt>
        ))}
      </View>
      {wrong ? (
        <Txt size={14} bold color="out" role="alert" style={styles.why}>
          {wrong}
        </Txt>
      ) : null}
      <View style={styles.fields}>{children}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: 10,
    paddingBottom: 9,
    borderRadius: radius.group,
    backgroundColor: colors.group,
  },
  // The frame takes the place of padding, so that nothing moves.
  wrong: { borderWidth: 2, borderColor: colors.out, paddingHorizontal: 8, paddingBottom: 7, marginTop: -2 },
  why: { marginTop: -3, marginBottom: 6 },
  pressed: { opacity: 0.85 },
  // Over the facts, into which the button for deleting reaches.
  head: { flexDirection: 'row', alignItems: 'flex-start', paddingTop: 9, zIndex: 1 },
  number: { marginRight: space.s },
  title: { flex: 1 },
  delete: {
    width: touch,
    height: touch,
    marginTop: -9,
    marginBottom: -15,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, marginTop: 2, marginBottom: 7 },
  last: { marginLeft: 'auto' },
  fields: { gap: 6 },
});
