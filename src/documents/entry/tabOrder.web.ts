export const inPlace = 'line';

const lineOf = (element: Element) => element.closest(`[data-testid=${inPlace}]`);
const topOf = (element: Element) => lineOf(element)?.getBoundingClientRect().top ?? 0;

/** In the order in which they are seen: a list draws the lines that come in where others have left the page. */
function stopsIn(page: ParentNode): HTMLElement[] {
  const stops = [...page.querySelectorAll<HTMLElement>('button, input, textarea, [tabindex]')].filter(
    (element) =>
      element.tabIndex >= 0 && !element.matches(':disabled') && element.getClientRects().length > 0,
  );
  const above = stops.findIndex(lineOf);
  const inLines = stops.filter(lineOf).sort((one, other) => topOf(one) - topOf(other));
  return [...stops.slice(0, above), ...inLines, ...stops.slice(above + inLines.length)];
}

/** Leads through lines, into them and out. */
function onKeyDown(event: KeyboardEvent): void {
  if (event.key !== 'Tab' || !(event.target instanceof HTMLElement)) return;
  const stops = stopsIn(event.target.closest('[role=dialog]') ?? document);
  const here = stops.indexOf(event.target);
  const next = stops[here + (event.shiftKey ? -1 : 1)];
  if (here < 0 || !next || !(lineOf(event.target) || lineOf(next))) return;
  event.preventDefault();
  next.focus();
  if (next instanceof HTMLInputElement) next.select();
}

// React Native does not know the keys of a browser, and its fields keep theirs to themselves.
document.addEventListener('keydown', onKeyDown, true);
