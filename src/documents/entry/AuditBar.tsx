import Plus from 'lucide-react-native/icons/plus';
import { type NumberLike, toFixed } from '@/core/numbers';
import { BottomBar, Button } from '@/core/ui';
import { PageSums } from './PageSums';
import { SaveButton } from './SaveButton';

interface Way {
  busy: boolean;
  submit: () => void;
}

interface Props {
  /** Before the sums: "合计：". */
  title: string;
  header: { totalNumber?: NumberLike; totalAmount?: NumberLike };
  onAdd: () => void;
  save: Way;
  /** Of documents that can be audited as soon as they are written. */
  audit?: Way;
}

/** The foot of a document with one list of goods. */
export function AuditBar({ title, header, onAdd, save, audit }: Props) {
  return (
    <BottomBar
      above={<PageSums title={title} quantity={header.totalNumber} amount={toFixed(header.totalAmount)} />}
    >
      <Button title="商品" label="添加商品" kind="chosen" icon={Plus} onPress={onAdd} />
      <SaveButton title="保存" kind={audit && 'quiet'} busy={save.busy} onPress={save.submit} />
      {audit ? <SaveButton title="审核" busy={audit.busy} onPress={audit.submit} /> : null}
    </BottomBar>
  );
}
