import { useState } from 'react';

import { useAskAssistant } from '@/api/assistant/assistant';

/** Repeated from the generated schemas, since importing those would add zod to the first page. */
const SHORTEST = 2;
export const LONGEST_QUESTION = 200;

/** Finds products for a question in the customer's own words. */
export function useAssistantSearch() {
  const { data: answer, isPending, isError, mutate: ask } = useAskAssistant();
  const [question, setQuestion] = useState('');
  const [leftOut, setLeftOut] = useState<string>();

  return {
    question,
    setQuestion,
    /** `besides` is the id of a product to leave out of the answer. */
    submit: (text: string, besides?: string) => {
      const asked = text.trim();
      if (asked.length < SHORTEST || asked.length > LONGEST_QUESTION) return;
      setQuestion(text);
      setLeftOut(besides);
      ask({ data: { question: asked } });
    },
    products: answer?.products.filter(({ id }) => id !== leftOut) ?? [],
    /** Undefined until there is an answer. If false, the products are the best sellers. */
    understood: answer?.understood,
    pending: isPending,
    failed: isError,
  };
}
