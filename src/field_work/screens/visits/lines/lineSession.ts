import { visitStorageName } from '@/core/constants';
import { formatNow } from '@/core/dates';
import { addStorage, removeStorage, storage } from '@/core/storage';

/** The visit line that was confirmed today. It outlives a sign-out, and goes when somebody else signs in. */
interface VisitLineSession {
  visitingDate: string;
  visitingLine: string;
  visitingLineId: number | '';
}

function parsed(text: string | null): Partial<VisitLineSession> | null {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

const today = () => formatNow('yyyy-MM-dd');

export function keepLine({ id, name }: { id?: number; name?: string }): void {
  const session: VisitLineSession = {
    visitingDate: today(),
    visitingLine: name ?? '',
    visitingLineId: id ?? '',
  };
  addStorage(visitStorageName, session);
}

export const dropLine = () => removeStorage(visitStorageName);

/** Today's line. One of another day, or a damaged one, is dropped. */
export async function lineOfToday(): Promise<Partial<VisitLineSession> | undefined> {
  const text = await storage.get(visitStorageName);
  const session = parsed(text);
  if (session?.visitingDate === today()) return session;
  if (text !== null) dropLine();
  return undefined;
}
