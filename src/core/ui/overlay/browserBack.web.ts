import { isLayerOpen, stepBackInTopLayer } from './layers';

/** Longer than a step in the history takes, so that a quick second one is not mistaken for the way back. */
const settleMs = 50;

/**
 * The browser's arrows close the topmost overlay instead of leaving the screen below it. The browser has then gone
 * already, so the step is taken back before the overlay hears of it. An event tells neither how far a step led nor
 * whether the navigation took it itself: hence the number in each entry and the watch on `go`.
 */
export function giveBrowserBackToLayers(): void {
  const { history } = window;
  const placeNow = () => (history.state as { place?: number } | null)?.place ?? 0;
  /** Where the client is, whatever the browser shows meanwhile. */
  let place = placeNow();
  let planned: number | undefined;
  let returning: ReturnType<typeof setTimeout> | undefined;

  const numbered =
    (write: History['pushState'], step: 0 | 1): History['pushState'] =>
    (entry: object | null, unused, url) => {
      place = placeNow() + step;
      write.call(history, { ...entry, place }, unused, url);
    };
  history.pushState = numbered(history.pushState, 1);
  history.replaceState = numbered(history.replaceState, 0);
  const go = history.go.bind(history);
  history.go = (steps = 0) => {
    planned = placeNow() + steps;
    go(steps);
  };

  const onStep = (event: PopStateEvent) => {
    const reached = placeNow();
    const byNavigation = reached === planned;
    const returned = returning !== undefined && reached === place;
    planned = undefined;
    clearTimeout(returning);
    returning = undefined;
    if (byNavigation || !(returned || isLayerOpen())) {
      place = reached;
      return;
    }
    event.stopImmediatePropagation();
    if (returned) stepBackInTopLayer();
    else returning = setTimeout(() => go(place - placeNow()), settleMs);
  };
  window.addEventListener('popstate', onStep, { capture: true });
}
