import { Sheet } from '../sheets/Sheet';
import { NoChoices } from '../states/NoChoices';
import { Column, type ColumnProps, isLong } from './Column';

interface Props<Value> extends Omit<ColumnProps<Value>, 'label'> {
  visible: boolean;
  title?: string;
  /** Called after a choice as well. */
  onClose: () => void;
}

export function ColumnPicker<Value extends string | number>({
  visible,
  title = '请选择',
  options,
  value,
  onPick,
  onClose,
}: Props<Value>) {
  const empty = options.length === 0;
  const height = empty ? 0.5 : isLong(options) ? 0.8 : undefined;
  return (
    <Sheet visible={visible} title={title} onClose={onClose} height={height}>
      {empty ? (
        <NoChoices missing={options.missing} />
      ) : (
        <Column
          label={title}
          options={options}
          value={value}
          onPick={(picked) => {
            onPick(picked);
            onClose();
          }}
        />
      )}
    </Sheet>
  );
}
