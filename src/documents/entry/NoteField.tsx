import { Field, Group } from '@/core/ui';

interface Props {
  value?: string | null;
  placeholder: string;
  maxLength?: number;
  onChange: (note: string) => void;
}

/** What the user has to say about the whole document. */
export function NoteField({ value, placeholder, maxLength = 200, onChange }: Props) {
  return (
    <Group inset>
      <Field
        label="备注"
        placeholder={placeholder}
        value={value ?? ''}
        multiline
        maxLength={maxLength}
        onChangeText={onChange}
      />
    </Group>
  );
}
