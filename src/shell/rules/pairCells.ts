/** Lays cells two to a line; one that needs a whole line, and one just before it, stands alone. */
export function pairCells<Cell extends { full?: true }>(cells: readonly Cell[]): Cell[][] {
  const lines: Cell[][] = [];
  for (const cell of cells) {
    const line = lines.at(-1);
    if (line?.length === 1 && !line[0]?.full && !cell.full) line.push(cell);
    else lines.push([cell]);
  }
  return lines;
}
