let generate = (): string => {
  throw new Error('configureUniqueIds was never called');
};

export function configureUniqueIds(generator: () => string) {
  generate = generator;
}

/** An id that the app gives a new record, such as an order, so that a retry can find the first attempt. */
export const uniqueId = () => generate();
