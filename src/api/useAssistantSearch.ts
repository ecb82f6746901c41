import { useState } from 'react';

import { useAskAssistant } from '@/api/assistant/assistant';

/** The records know these limits too, but would bring all of zod to the first page. */
const SHORTEST = 2;
export const LONGEST_QUESTION = 200;

/** Products for a question in the customer's own words. */
export function useAssistantSearch() {
  const { data: answer, isPending, isError, mutate: ask } = useAskAssistant();
  const [question, setQuestion] = useState('');
  const [leftOut, setLeftOut] = useState<string>();

  return {
    question,
    setQuestion,
    /** `besides` is a product for which others are sought. */
    submit: (text: string, besides?: string) => {
      const asked = text.trim();
      if (asked.length < SHORTEST || asked.length > LONGEST_QUESTION) return;
      setQuestion(text);
      setLeftOut(besides);
      ask({ data: { question: asked } });
    },
    products: answer?.products.filter(({ id }) => id !== leftOut) ?? [],
    /** Otherwise the products are the best sellers; undefined without an answer. */
    understood: answer?.understood,
    pending: isPending,
    failed: isError,
  };
}
