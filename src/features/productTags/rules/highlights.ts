const IN_BRIEF = 3;
const SENTENCE_END = /[\r\n]+|(?<=[.!?])\s+(?=\p{Lu})/u;
const BULLET = /^[-•*]\s*/;

/** The sentences of a product's description, one by one. */
export const highlightsOf = (description: string | null | undefined) =>
  (description ?? '')
    .split(SENTENCE_END)
    .map((sentence) => sentence.trim().replace(BULLET, ''))
    .filter(Boolean);

export const briefOf = (description: string | null | undefined) => highlightsOf(description).slice(0, IN_BRIEF);
