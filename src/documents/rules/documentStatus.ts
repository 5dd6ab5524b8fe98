/**
 * What a document of goods waits for. A save leaves its goods to be sent out or taken in, an audit moves stock and money.
 */
export const documentStatus = { draft: 0, unconfirmed: 1, undelivered: 2, unaudited: 3, audited: 4 } as const;

export type DocumentStatus<Names extends keyof typeof documentStatus> = (typeof documentStatus)[Names];
