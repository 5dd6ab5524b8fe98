import { Field, Group, Txt } from '@/core/ui';

interface Props {
  value?: string | null;
  placeholder: string;
  maxLength?: number;
  /** How high the field is. */
  lines?: number;
  /** Tells how much has been written. */
  counted?: boolean;
  onChange: (note: string) => void;
}

/** What the user has to say about the whole document. */
export function NoteField({ value, placeholder, maxLength = 200, lines, counted, onChange }: Props) {
  return (
    <Group inset>
      <Field
        label="备注"
        placeholder={placeholder}
        value={value ?? ''}
        multiline
        lines={lines}
        maxLength={maxLength}
        onChangeText={onChange}
      />
      {counted ? (
        <Txt size={12} color="ink2" align="right">{`${value?.length ?? 0}/${maxLength}`}</Txt>
      ) : null}
    </Group>
  );
}
