/** A phone has all its pages from the start. */
export const PagesAhead = () => null;
