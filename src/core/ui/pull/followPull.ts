/** The finger's way for one point of the sign's way: the pull feels heavier than a scroll. */
const resistance = 2;
/** So far the sign comes down; letting go there refreshes. */
export const pullDepth = 56;

interface Follower {
  /** The sign has come down so far, in points. */
  follow: (depth: number) => void;
  /** The finger left the screen, or the browser took the gesture over. */
  release: (depth: number) => void;
}

/** Whether anything under the finger can still scroll up, so that the gesture is a scroll. */
function isScrolled(target: EventTarget | null, area: HTMLElement): boolean {
  for (let part = target as HTMLElement | null; part && area.contains(part); part = part.parentElement)
    if (part.scrollTop > 0) return true;
  return false;
}

/** Tells how far one finger pulls down an area that is at its top. Answers how to stop listening. */
export function followPull(area: HTMLElement, { follow, release }: Follower): () => void {
  let from: Touch | undefined;
  let pulling = false;
  let depth = 0;

  const start = (event: TouchEvent) => {
    from = event.touches.length === 1 && !isScrolled(event.target, area) ? event.touches[0] : undefined;
  };
  const move = (event: TouchEvent) => {
    const finger = event.touches[0];
    if (!from || !finger) return;
    const down = finger.clientY - from.clientY;
    // The first movement decides: a browser that has begun to scroll can't be stopped any more.
    if (!pulling && (!event.cancelable || down <= Math.abs(finger.clientX - from.clientX))) {
      from = undefined;
      return;
    }
    pulling = true;
    event.preventDefault();
    depth = Math.min(Math.max(down / resistance, 0), pullDepth);
    follow(depth);
  };
  const end = (event: TouchEvent) => {
    if (pulling) {
      // Otherwise the row that the pull began on is pressed.
      event.preventDefault();
      release(depth);
    }
    from = undefined;
    pulling = false;
    depth = 0;
  };
  const cancel = (event: TouchEvent) => {
    depth = 0;
    end(event);
  };

  area.addEventListener('touchstart', start, { passive: true });
  area.addEventListener('touchmove', move, { passive: false });
  area.addEventListener('touchend', end);
  area.addEventListener('touchcancel', cancel);
  return () => {
    area.removeEventListener('touchstart', start);
    area.removeEventListener('touchmove', move);
    area.removeEventListener('touchend', end);
    area.removeEventListener('touchcancel', cancel);
  };
}
