/** A browser hands documents over to its user, and keeps none. */
export const dropCopies = async () => undefined;
