/** Makes the client start without a network. An installed one always does. */
export async function keepClient(): Promise<void> {}
