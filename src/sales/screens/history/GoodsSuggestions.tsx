import CircleX from 'lucide-react-native/icons/circle-x';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors, EmptyView, IconButton, LoadingView, LongList, Txt } from '@/core/ui';
import type { LineHistory } from './useLineHistory';

const heightShare = 3 / 7;

/** The goods found for the typed text, over the upper part of the list. */
export function GoodsSuggestions({ history }: { history: LineHistory }) {
  const { suggested, searching, choose, setChoosing } = history;
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.panel, { height: height * heightShare }]}>
      {suggested.length > 0 ? (
        <LongList
          data={suggested}
          keyExtractor={({ id }) => String(id)}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => (
            <Pressable
              role="button"
              onPress={() => choose(item)}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <Txt>{item.name}</Txt>
            </Pressable>
          )}
        />
      ) : (
        <EmptyView title={searching ? '查询中' : '暂无数据'} />
      )}
      <LoadingView loading={searching} title="查询中" />
      <View style={styles.close}>
        <IconButton icon={CircleX} label="关闭" color="ink2" onPress={() => setChoosing(false)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: colors.rule,
    backgroundColor: colors.group,
  },
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
  pressed: { backgroundColor: colors.field },
  close: { position: 'absolute', right: 8, bottom: 8, borderRadius: 22, backgroundColor: colors.field },
});
