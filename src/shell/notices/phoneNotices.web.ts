/** A browser gets no push notices. */
export const listNoticesQuietly = () => undefined;
export const listeningToken = async () => null;
export const stopListening = async () => undefined;
export const onNotice = () => () => undefined;
export const onNoticeTapped = () => () => undefined;
