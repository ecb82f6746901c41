let generate = (): string => {
  throw new Error('configureUniqueIds was never called');
};

export function configureUniqueIds(generator: () => string) {
  generate = generator;
}

/** For what the app names before the server knows it, so that a second try finds the first. */
export const uniqueId = () => generate();
