/** What the document waits for. A save leaves its goods to be sent out, an audit moves stock and money. */
export const outboundStatus = { draft: 0, unconfirmed: 1, undelivered: 2, unaudited: 3, audited: 4 } as const;

export type SavedStatus = typeof outboundStatus.undelivered | typeof outboundStatus.audited;
