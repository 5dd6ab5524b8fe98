import Plus from 'lucide-react-native/icons/plus';
import { Children, Fragment, isValidElement, type PropsWithChildren, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { IconButton } from './IconButton';
import { Txt } from './Txt';
import { colors, radius, space, touch } from './theme';

interface Props {
  title?: string;
  /** Before the title. */
  icon?: ReactNode;
  /** Beside the title, at the right. */
  right?: ReactNode;
  /** At the right; the whole title row reacts. */
  plus?: { label: string; onPress: () => void };
  /** Keeps the content away from the edges: 12 points, or as many as given. */
  inset?: boolean | number;
  /** Lines between the children. */
  divided?: boolean;
  children?: ReactNode;
}

/**
 * The children that are there, also those that stand together in a fragment. Each keeps its key while others come and go,
 * so that nobody loses the field in which he types.
 */
function rowsOf(children: ReactNode, within = ''): { key: string; row: ReactNode }[] {
  return Children.toArray(children).flatMap((row, place) => {
    const key = `${within}${isValidElement(row) ? row.key : place}`;
    const together = isValidElement<PropsWithChildren>(row) && row.type === Fragment;
    return together ? rowsOf(row.props.children, key) : [{ key, row }];
  });
}

/** White and rounded on the grey ground; answers one question. */
export function Group({ title, icon, right, plus, inset, divided, children }: Props) {
  const padding = inset === true ? space.l : inset || 0;
  const rows = divided ? rowsOf(children) : [];
  const head = (title || right) && (
    <View style={[styles.head, divided && styles.headLine]}>
      {icon}
      <Txt size={16} bold role="heading" style={styles.title}>
        {title}
      </Txt>
      {plus ? <IconButton icon={Plus} color="accent" atEdge {...plus} /> : right}
    </View>
  );
  return (
    <View style={styles.group}>
      {plus ? (
        <Pressable accessible={false} tabIndex={-1} onPress={plus.onPress}>
          {head}
        </Pressable>
      ) : (
        head
      )}
      <View style={padding > 0 && { padding, paddingTop: title ? 0 : padding }}>
        {divided
          ? rows.map(({ key, row }, index) => (
              <Fragment key={key}>
                {index > 0 && <View style={styles.line} />}
                {row}
              </Fragment>
            ))
          : children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { backgroundColor: colors.group, borderRadius: radius.group, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touch,
    paddingHorizontal: space.l,
  },
  headLine: { borderBottomWidth: 1, borderBottomColor: colors.line },
  title: { flex: 1 },
  line: { height: 1, backgroundColor: colors.hairline },
});
