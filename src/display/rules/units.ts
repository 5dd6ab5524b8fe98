import { type NumberLike, numberOf } from '@/core/numbers';

/** No store has room for more displays of one form; each is a row of its own when they are checked. */
export const mostUnits = 999;

/** How many displays a typed text asks for: as text, which is what is sent. */
export const typedCount = (text: string) => /^\d*/.exec(text.trim())?.[0] ?? '';

/** What the service keeps of one photographed display. */
export interface Inspection {
  id: number;
  code: string;
  status?: number;
}

interface CountedForm {
  displayTypeName?: string;
}

/** One display of a form; without an inspection nobody has photographed it yet. */
export interface DisplayUnit<Found extends Inspection = Inspection> {
  code: string;
  inspection?: Found;
}

export const unitStatus = { unchecked: 1, toAudit: 2, toSettle: 3, settled: 4, rejected: 5 } as const;

/** The displays of a form, each with its inspection. Forms of one name share their codes; the later inspection counts. */
export function unitsOf<Found extends Inspection>(
  { displayTypeName = '' }: CountedForm,
  count: NumberLike,
  inspections: readonly Found[],
): DisplayUnit<Found>[] {
  return Array.from({ length: Math.min(mostUnits, Math.max(0, Math.ceil(numberOf(count)))) }, (_, index) => {
    const code = `${displayTypeName}_${index}`;
    return { code, inspection: inspections.findLast((one) => one.code === code) };
  });
}

/** What was audited or settled is not photographed again. */
export function mayPhotograph({ inspection }: DisplayUnit, photo: string | undefined): boolean {
  const { unchecked, toAudit, rejected } = unitStatus;
  return !photo || [unchecked, toAudit, rejected].some((status) => status === inspection?.status);
}

const texts: Readonly<Record<number, string>> = { 1: '待检核', 2: '待审核', 3: '待结算', 4: '已结算' };

/** The first four states read alike everywhere, the others differ. */
const statusNames = (none: string, rejected: string, other: string) => (status?: number) =>
  status === undefined ? none : (texts[status] ?? (status === unitStatus.rejected ? rejected : other));

export const statusWhileChecking = statusNames('待检核', '其他', '其他');
export const statusOfDistributor = statusNames('已驳回', '已驳回', '已驳回');
export const statusOfStore = statusNames('其他', '已驳回', '其他');
