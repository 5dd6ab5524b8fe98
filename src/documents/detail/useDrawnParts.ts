import { useEffect, useState } from 'react';

/** As many as fill the screen. */
const firstParts = 12;
/** Few enough that a slow phone still answers a tap between two steps. */
const partsAStep = 10;

/** The parts of a document that are drawn so far, group by group. None follows while there are `enough`. */
export function useDrawnParts<Part>(
  groups: readonly (readonly Part[])[],
  enough = false,
): {
  drawn: readonly (readonly Part[])[];
  complete: boolean;
} {
  const [count, setCount] = useState(firstParts);
  const complete = count >= groups.reduce((sum, { length }) => sum + length, 0);
  useEffect(() => {
    if (complete || enough) return;
    const next = setTimeout(() => setCount(count + partsAStep));
    return () => clearTimeout(next);
  }, [count, complete, enough]);
  return { drawn: complete ? groups : firstOf(groups, count), complete };
}

function firstOf<Part>(groups: readonly (readonly Part[])[], count: number): (readonly Part[])[] {
  const [group, ...rest] = groups;
  if (!group || count <= 0) return [];
  return [group.slice(0, count), ...firstOf(rest, count - group.length)];
}
