const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

export type CardReturn = ReturnType<typeof cardReturn>;

/** Reads the link by which the gateway sends a customer back. Anybody can write such a link: it proves no payment. */
export const cardReturn = ({ card, payment }: { card?: unknown; payment?: unknown }) => ({
  cardOutcome: typeof card === 'string' ? card : null,
  cardPayment: typeof payment === 'string' && UUID.test(payment) ? payment : null,
});
