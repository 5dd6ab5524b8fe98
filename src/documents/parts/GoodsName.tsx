import { spaced, Txt, type TxtProps, useFontScale } from '@/core/ui';

interface Props {
  caption?: string;
  name?: string | null;
  /** The promotion, pre-payment or gift that the goods stands under. */
  label?: string;
  onLabel?: () => void;
  /** In brackets behind the name. */
  norms?: string | null;
  /** Before the label: a word of its own colour. */
  mark?: string;
  size?: TxtProps['size'];
  /** Large letters take the lines that they need. */
  lines?: number;
}

export function GoodsName({
  caption = '品名：',
  name,
  label,
  onLabel,
  norms,
  mark,
  size = 15,
  lines = 2,
}: Props) {
  const { large } = useFontScale();
  return (
    <Txt size={size} bold lines={large ? undefined : lines}>
      <Txt size={size === 17 ? 14 : 12} color="ink2" style={regular}>
        {spaced(caption)}
      </Txt>
      {mark ? (
        <Txt size={size} bold color="out">
          {mark}{' '}
        </Txt>
      ) : null}
      {label ? (
        <Txt size={size} bold color="accent" role={onLabel && 'button'} onPress={onLabel}>
          {label}
        </Txt>
      ) : null}
      {label ? '\u00a0' : ''}
      {name}
      {norms ? `(${norms})` : ''}
    </Txt>
  );
}

const regular = { fontWeight: '400' } as const;
