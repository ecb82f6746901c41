const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

export type CardReturn = ReturnType<typeof cardReturn>;

/** What the gateway's return link says. Anybody can write such a link, so it never proves a payment. */
export const cardReturn = ({ card, payment }: { card?: unknown; payment?: unknown }) => ({
  cardOutcome: typeof card === 'string' ? card : null,
  cardPayment: typeof payment === 'string' && UUID.test(payment) ? payment : null,
});
