/** A browser gets no push notices. */
export const listNoticesQuietly = () => undefined;
export const listeningToken = async () => null;
export const onNotice = () => () => undefined;
export const onNoticeTapped = () => () => undefined;
