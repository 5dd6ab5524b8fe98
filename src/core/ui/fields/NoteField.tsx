import { Group } from '../Group';
import { Field } from './Field';

interface Props {
  label?: string;
  required?: boolean;
  value?: string | null;
  placeholder: string;
  maxLength?: number;
  /** How high the field is. */
  lines?: number;
  readOnly?: boolean;
  /** Where the note is all that is asked for. */
  autoFocus?: boolean;
  onChange: (note: string) => void;
}

/** What the user has to say about the whole of a form. */
export function NoteField({
  label = '备注',
  required,
  value,
  placeholder,
  maxLength = 200,
  lines,
  readOnly,
  autoFocus,
  onChange,
}: Props) {
  return (
    <Group inset>
      <Field
        label={label}
        required={required}
        placeholder={placeholder}
        value={value ?? ''}
        multiline
        lines={lines}
        maxLength={maxLength}
        readOnly={readOnly}
        autoFocus={autoFocus}
        onChangeText={onChange}
      />
    </Group>
  );
}
