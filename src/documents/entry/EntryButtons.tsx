import Plus from 'lucide-react-native/icons/plus';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toFixed } from '@/core/numbers';
import { BottomBar, Button, Txt } from '@/core/ui';
import type { PickedList } from '../rules';
import type { PageSummary, SalePage } from './saleEntrySettings';

export interface SaveButton {
  title: string;
  busy: boolean;
  disabled?: boolean;
  onPress: () => void;
}

interface Props {
  page: SalePage;
  summary?: PageSummary;
  /** The pages that goods can be added to now. */
  lists: readonly PickedList[];
  onPick: (list: PickedList) => void;
  onTurn: (page: SalePage) => void;
  save: SaveButton;
}

const shortNames: Record<PickedList, string> = { sales: '销', returns: '退', gifts: '赠' };

function Summary({ title, quantity, amount }: PageSummary) {
  return (
    <View style={styles.summary}>
      <Txt bold style={styles.title}>
        {title}
      </Txt>
      <Txt size={14} color="ink2">
        数量:{' '}
        <Txt size={17} bold>
          {toFixed(quantity)}
        </Txt>
      </Txt>
      {amount === undefined ? null : (
        <Txt size={14} color="ink2">
          金额:{' '}
          <Txt size={24} bold>
            {amount}
          </Txt>
        </Txt>
      )}
    </View>
  );
}

/** A thumb that walked through the goods with 确定 rests on this very place: one tap too many must not save. */
const restingThumb = 500;

function Save({ disabled, ...save }: SaveButton) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), restingThumb);
    return () => clearTimeout(timer);
  }, []);
  return <Button {...save} disabled={disabled || !ready} />;
}

/** The lower end of every page: its sums, and the way on. */
export function EntryButtons({ page, summary, lists, onPick, onTurn, save }: Props) {
  return (
    <BottomBar above={summary ? <Summary {...summary} /> : undefined}>
      {page === 'settlement' ? (
        <>
          <Button title="上一步" kind="quiet" onPress={() => onTurn('sales')} />
          <Save {...save} />
        </>
      ) : (
        <>
          {lists.map((list) => (
            <Button
              key={list}
              title={shortNames[list]}
              kind={list === page ? 'chosen' : 'quiet'}
              icon={Plus}
              onPress={() => onPick(list)}
            />
          ))}
          <Button title="下一步" onPress={() => onTurn('settlement')} />
        </>
      )}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 14,
    minHeight: 40,
    paddingTop: 6,
    paddingHorizontal: 16,
  },
  title: { flex: 1 },
});
