import type { Missing } from '../../choices';
import { EmptyView } from './EmptyView';
import { Refused } from './Refused';
import { Waiting } from './Waiting';

interface Props {
  missing?: Missing;
  /** What a list says that came without a record. */
  empty?: string;
}

/** Stands in a chooser that has nothing to choose. */
export function NoChoices({ missing, empty }: Props) {
  if (!missing) return <EmptyView title={empty} />;
  const { refusal, retry } = missing;
  return refusal ? <Refused text={refusal} onRetry={retry} /> : <Waiting />;
}
