/** Milliseconds after which a payment that does not show was not made. Its answer is given up long before. */
const paymentMs = 120_000;

/**
 * For `useSubmit`: what is paid once, however often its form is opened. After a lost answer or a success the next try asks,
 * whatever was typed anew, until what it stands on was loaded (`askedAt`) well after the payment: before that the service
 * may still be at work.
 */
export const paidOnce = (submission: string, askedAt = 0) => ({ submission, seenAt: askedAt - paymentMs });
