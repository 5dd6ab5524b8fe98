import X from 'lucide-react-native/icons/x';
import { type ReactNode, useCallback, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { substring } from '../../numbers';
import { BottomBar, Button, colors, IconButton, Sheet, Txt, toast, touch } from '../../ui';
import { ChoiceList } from '../ChoiceList';
import { type Choice, containing, field, sameValue, textOf } from '../records';
import {
  type CascadeAction,
  type CascadeState,
  type CascadeTree,
  cascadePath,
  childrenOf,
  chosenOf,
  levelRows,
  mayClose,
} from './cascadePath';

interface Props {
  title: string;
  height: number;
  tree: CascadeTree;
  start: CascadeState;
  needEnd: boolean;
  clear?: boolean;
  /** What the close mark says while nothing may be handed back. */
  refusal: string;
  /** Nothing when the picker is left without a choice: the present one may not be among the records that have arrived. */
  close: (chosen?: Choice[]) => void;
  /** Between the title and the path. */
  header?: ReactNode;
  /** Narrows the rows by their labels. */
  keyword?: string;
  empty?: string;
  footer?: string;
}

/** An open cascade: the path so far and the records of the level in view. */
export function CascadeSheet({
  title,
  height,
  tree,
  start,
  needEnd,
  clear = false,
  refusal,
  close,
  header,
  keyword = '',
  empty,
  footer,
}: Props) {
  // Until the user has chosen, a preselection follows records that arrive later; afterwards it must not undo his choice.
  const [own, setOwn] = useState<CascadeState>();
  const state = own ?? start;
  /** A look at another level chooses nothing. */
  const [chose, setChose] = useState(false);
  // Several choices, once made, may be taken back to none and the picker closed.
  const allowed = mayClose(tree, state, needEnd) || (tree.multiple && chose);
  const { format, multiple } = tree;

  const act = useCallback(
    (action: CascadeAction) => {
      const { done, ...next } = cascadePath(tree, state, action);
      // A caller that refuses a choice leaves the picker open, at the choice that still holds.
      setOwn(done ? undefined : next);
      if (action.do !== 'view') setChose(!done);
      if (done || action.do === 'clear') close(chosenOf(next));
    },
    [tree, state, close],
  );
  const choose = useCallback((record: Choice) => act({ do: 'choose', record }), [act]);
  const isChosen = useCallback(
    (row: Choice) => {
      const picked = multiple ? state.path : [state.path[state.level]];
      return picked.some((one) => sameValue(field(one, format.value), field(row, format.value)));
    },
    [state, format, multiple],
  );

  const hand = () => close(chose ? chosenOf(state) : undefined);
  const onClose = () => {
    if (allowed || multiple) hand();
    else toast.fail(refusal, 1000);
  };
  const rows = levelRows(tree, state);
  const chosen = chosenOf(state);

  return (
    <Sheet
      visible
      title={title}
      height={height}
      onClose={() => allowed && hand()}
      // The way out for somebody who opened the picker by mistake.
      onBack={() => close()}
      left={
        clear && (
          <Pressable role="button" onPress={() => act({ do: 'clear' })} style={styles.clear}>
            <Txt size={16} color="out">
              {multiple && chosen.length > 0 ? `清空 ${chosen.length}` : '清空'}
            </Txt>
          </Pressable>
        )
      }
      right={<IconButton icon={X} label="关闭" onPress={onClose} />}
      footer={
        multiple && (
          <BottomBar>
            <Button title={chosen.length > 0 ? `确定（${chosen.length}）` : '确定'} onPress={hand} />
          </BottomBar>
        )
      }
    >
      {header}
      {state.path.length > 0 && (chosen.length > 0 || !multiple) && (
        <ScrollView horizontal style={styles.path} keyboardShouldPersistTaps="handled">
          {state.path.map((record, level) => (
            <PathTab
              key={record ? textOf(record, format.value) : ''}
              text={record ? substring(textOf(record, format.label)) : '请选择'}
              viewed={multiple || level === state.level}
              removes={multiple}
              onPress={() => (multiple && record ? choose(record) : act({ do: 'view', level }))}
            />
          ))}
        </ScrollView>
      )}
      <View style={styles.list}>
        <ChoiceList
          key={state.level}
          rows={containing(rows, format.label, keyword)}
          labelField={format.label}
          isChosen={isChosen}
          onChoose={choose}
          empty={empty}
          missing={tree.data.missing}
          total={rows.length}
          footer={footer}
        />
      </View>
    </Sheet>
  );
}

export function hasLevels({ data, format }: CascadeTree): boolean {
  return data.some((record) => childrenOf(record, format).length > 0);
}

interface PathTabProps {
  text: string;
  viewed: boolean;
  removes: boolean;
  onPress: () => void;
}

function PathTab({ text, viewed, removes, onPress }: PathTabProps) {
  return (
    <Pressable
      role={removes ? 'button' : 'tab'}
      aria-selected={removes ? undefined : viewed}
      aria-label={removes ? `移除 ${text}` : text}
      onPress={onPress}
      style={[styles.tab, viewed && !removes && styles.viewed]}
    >
      <Txt bold={viewed} color={viewed ? 'out' : 'ink'}>
        {text}
      </Txt>
      {removes && <X size={15} strokeWidth={2.6} color={colors.out} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  clear: { minHeight: touch, justifyContent: 'center', paddingHorizontal: 12 },
  path: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: colors.line, paddingHorizontal: 4 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: touch,
    paddingHorizontal: 12,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  viewed: { borderBottomColor: colors.out },
  list: { flex: 1 },
});
