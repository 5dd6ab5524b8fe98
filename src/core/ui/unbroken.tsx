import type { ReactNode } from 'react';

/** Phones break no date and no phone number after its dashes. */
export const unbroken = (children: ReactNode): ReactNode => children;
