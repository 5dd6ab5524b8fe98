type Stepper = 'arrow' | 'client' | 'system';

let stepper: Stepper = 'system';

/** Who steps back just now: the arrow of the title bar, the client after an answer, or the phone's own key or gesture. */
export const steppedBy = (): Stepper => stepper;

export function stepAs(who: Stepper, step: () => void): void {
  stepper = who;
  try {
    step();
  } finally {
    stepper = 'system';
  }
}

/** Leads the user back after an answer: no screen holds him or asks anything. */
export const leadBack = (step: () => void) => stepAs('client', step);
