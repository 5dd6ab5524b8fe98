import { newQueue } from '@/core/newQueue';

/** The printer has one connection: whatever uses it waits until the task before is done. */
export const inTurn = newQueue();
