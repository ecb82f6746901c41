/** There are no copies in a browser. */
export const deleteLocalCopies = async () => undefined;
