/** A browser hands documents over to its user, and keeps none. */
export const deleteLocalCopies = async () => undefined;
