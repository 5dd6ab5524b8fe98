import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  BottomBar,
  Button,
  Cell,
  colors,
  Group,
  NameFirst,
  Page,
  Sheet,
  Txt,
  toast,
  useFontScale,
} from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { CustomerBalance } from '../../rules/amounts/moneyFigures';
import type { DocumentField } from '../../rules/checks/spokenFailure';
import { SaveRefused } from './saveRefused';

interface Props {
  /** Before the name: "客户名称：". */
  caption: string;
  name?: string;
  /** Invites to what a press opens. */
  hint?: string;
  /** How the partner's money stands. */
  balance?: CustomerBalance;
  /** The picker of the partner. `done` goes on to the page or to the document's header, else back to where it was. */
  picker: (done: (next?: 'page' | 'header') => void) => ReactNode;
  /** Why the partner can't be changed, or nothing. */
  held?: () => string | undefined;
  /** Once chosen, the partner stays. */
  fixed?: boolean;
  /**
   * A press goes straight to the picker, also to change the partner. Returns why the partner can't be changed, or nothing.
   */
  direct?: () => string | undefined;
  /** Whoever dismisses the picker comes to the header, as he does after a `direct` press. */
  headerFollows?: boolean;
  /** Title of the header's sheet, and what stands before the name in it. */
  title: string;
  label: string;
  /** The other rows of the document's header. */
  children: ReactNode;
}

/** A refused save that speaks of one of these leads to the header's rows. */
const headerFields: readonly (DocumentField | undefined)[] = [
  'companyWorkerId',
  'departId',
  'warehouseId',
  'settlement',
];

/** Whom a document is for. A press opens the rows of its header, or the partner's picker while there is none. */
export function PartnerBar(props: Props) {
  const { caption, name, hint, balance, picker, held, fixed, direct, title, label, children } = props;
  const { headerFollows = direct !== undefined } = props;
  const [open, setOpen] = useState<{ header?: boolean; picker?: boolean }>({});
  const refused = useContext(SaveRefused);
  // Where a press leads to the picker, these rows stand on the page.
  const inSheet = useLatest(Boolean(name) && !direct);
  const followed = useRef(refused);
  useEffect(() => {
    // A bar that is drawn anew would lead to what was mended since.
    if (followed.current === refused) return;
    followed.current = refused;
    if (inSheet.current && headerFields.includes(refused?.field)) setOpen({ header: true });
  }, [refused]);
  const change = () => {
    const problem = held?.();
    if (problem) toast.info(problem, 1000);
    else setOpen({ header: true, picker: true });
  };
  const press = () => {
    const problem = direct?.();
    if (problem) toast.fail(problem);
    else setOpen(name && !direct ? { header: true } : { picker: true });
  };
  return (
    <>
      <Pressable
        role="button"
        aria-label={
          name ? `${caption}${name} ${balance?.caption ?? ''}${balance?.amount ?? ''}` : `${caption}${hint}`
        }
        onPress={press}
        style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
      >
        <View style={styles.who}>
          <NameFirst number={name && balance && <Balance {...balance} />}>
            <Txt size={12} color="ink2">
              {caption}
              {name && hint ? (
                <Txt size={12} color="accent">
                  {'  '}
                  {hint}
                </Txt>
              ) : null}
            </Txt>
            <Txt size={16} bold>
              {name}
            </Txt>
          </NameFirst>
        </View>
        {name ? null : <Txt color={refused ? 'out' : 'accent'}>{hint}</Txt>}
        <ChevronRight size={18} color={colors.ink3} />
      </Pressable>
      <Sheet
        visible={open.header === true}
        title={title}
        height={0.9}
        onClose={() => setOpen({})}
        footer={
          <BottomBar>
            <Button title="确定" onPress={() => setOpen({})} />
          </BottomBar>
        }
      >
        <Page>
          <Group divided>
            <Cell label={label} value={name} onPress={fixed ? undefined : change} />
            {children}
          </Group>
        </Page>
      </Sheet>
      <Sheet
        visible={open.picker === true}
        height={1}
        onClose={() => setOpen(({ header }) => ({ header: header || headerFollows }))}
      >
        {open.picker
          ? picker((next) => setOpen(({ header }) => ({ header: next ? next === 'header' : header })))
          : null}
      </Sheet>
    </>
  );
}

function Balance({ caption, amount }: CustomerBalance) {
  const { large } = useFontScale();
  return (
    <View style={large && styles.line}>
      <Txt size={12} color="ink2" align="right" style={styles.colon}>
        {caption}：
      </Txt>
      <Txt
        size={20}
        bold
        align="right"
        style={styles.amount}
        color={caption === '欠款总额' && amount > 0 ? 'out' : 'ink'}
      >
        {amount}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 56,
    paddingLeft: 16,
    paddingRight: 8,
    paddingVertical: 4,
    backgroundColor: colors.group,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  pressed: { backgroundColor: colors.field },
  who: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  // As high as the name, so that both captions stand on one line.
  amount: { lineHeight: 22 },
  // The full-width colon is mostly empty: this puts caption and number on one edge.
  colon: { marginRight: -6 },
});
