import Plus from 'lucide-react-native/icons/plus';
import type { ComponentProps } from 'react';
import { type NumberLike, toFixed } from '@/core/numbers';
import { BottomBar, Button } from '@/core/ui';
import { PageSums } from './PageSums';
import { SaveButtons } from './SaveButtons';

interface Props extends ComponentProps<typeof SaveButtons> {
  /** Before the sums: "合计：". */
  title: string;
  header: { totalNumber?: NumberLike; totalAmount?: NumberLike };
  onAdd: () => void;
}

/** The foot of a document with one list of goods. */
export function AuditBar({ title, header, onAdd, ...buttons }: Props) {
  return (
    <BottomBar
      above={<PageSums title={title} quantity={header.totalNumber} amount={toFixed(header.totalAmount)} />}
    >
      <Button title="商品" label="添加商品" kind="chosen" icon={Plus} onPress={onAdd} />
      <SaveButtons {...buttons} />
    </BottomBar>
  );
}
