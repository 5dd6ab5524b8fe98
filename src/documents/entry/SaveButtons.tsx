import type { SavedAs } from './postAs';
import { SaveButton } from './SaveButton';

/** What `useSubmit<_, SavedAs>` returns. */
export interface Saving {
  submit: (as: SavedAs) => void;
  busy: boolean;
  sending: SavedAs | undefined;
}

interface Props {
  saving: Saving;
  /** False where it can't be audited here. */
  audited?: boolean;
}

export function SaveButtons({ saving: { submit, sending }, audited = true }: Props) {
  return (
    <>
      <SaveButton
        title="保存"
        kind={audited ? 'quiet' : 'main'}
        busy={sending === 'kept'}
        onPress={() => submit('kept')}
      />
      {audited && <SaveButton title="审核" busy={sending === 'audited'} onPress={() => submit('audited')} />}
    </>
  );
}
