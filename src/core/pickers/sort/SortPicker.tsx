import ArrowDownWideNarrow from 'lucide-react-native/icons/arrow-down-wide-narrow';
import ArrowUpDown from 'lucide-react-native/icons/arrow-up-down';
import ArrowUpNarrowWide from 'lucide-react-native/icons/arrow-up-narrow-wide';
import { ScrollView } from 'react-native';
import { colors, Sheet } from '../../ui';
import { useMadeFrom } from '../../useMadeFrom';
import { ChoiceRow } from '../ChoiceRow';
import { nextSort, type SortOption } from './nextSort';

interface Props {
  visible: boolean;
  data: readonly SortOption[];
  /** Several entries may have an order. */
  multiple?: boolean;
  /** The whole list after every tap; nothing when the pop-up is dismissed. */
  close?: (options?: SortOption[]) => void;
}

const arrows = {
  '': { Icon: ArrowUpDown, color: colors.ink3, said: '不排序' },
  up: { Icon: ArrowUpNarrowWide, color: colors.accent, said: '升序' },
  down: { Icon: ArrowDownWideNarrow, color: colors.accent, said: '降序' },
} as const;

export function SortPicker({ visible, data, multiple = true, close }: Props) {
  // The pop-up shows its own list until the caller hands over another.
  const [options, setOptions] = useMadeFrom(data, (given) => given);
  const dismiss = () => close?.();
  return (
    <Sheet visible={visible} title="排序" side="right" onClose={dismiss} cross>
      <ScrollView>
        {options.map(({ title, sort }, index) => {
          const { Icon, color, said } = arrows[sort];
          return (
            <ChoiceRow
              key={title}
              title={title}
              label={`${title} ${said}`}
              right={<Icon size={20} color={color} />}
              index={index}
              onPress={() => {
                const next = nextSort(options, title, multiple);
                setOptions(next);
                close?.(next);
              }}
            />
          );
        })}
      </ScrollView>
    </Sheet>
  );
}
