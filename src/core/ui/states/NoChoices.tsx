import type { Missing } from '../../choices';
import { EmptyView } from './EmptyView';
import { Refused } from './Refused';
import { Waiting } from './Waiting';

/** Stands in a chooser that has nothing to choose. */
export function NoChoices({ missing }: { missing?: Missing }) {
  if (!missing) return <EmptyView />;
  const { refusal, retry } = missing;
  return refusal ? <Refused text={refusal} onRetry={retry} /> : <Waiting />;
}
