import type { RecordFacts } from '@/core/records';
import { type AuditCell, type AuditRow, cellValue } from '../../rules/auditKinds';
import { pairCells } from '../../rules/pairCells';

/** How a kind of documents tells about itself: all its cells, two to a line. */
export function auditFacts(cells: readonly AuditCell[]): (row: AuditRow) => RecordFacts {
  const lines = pairCells(cells);
  const weightOf = ({ weight, full }: AuditCell) => {
    if (weight === 'main') return 'amount';
    if (full) return 'name';
    return weight === 'quiet' ? undefined : 'word';
  };
  return (row) => ({
    lines: lines.map((line) =>
      line.map((cell) => ({
        label: `${cell.label}：`,
        value: cellValue(row, cell),
        as: weightOf(cell),
      })),
    ),
  });
}
