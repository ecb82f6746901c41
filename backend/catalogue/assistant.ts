import type { Handlers } from '../handler';
import { countMatches, productWords } from '../words';
import { fitOf } from './listing';
import { onSale, summary } from './products';

const OFFERED = 8;

export const handlers: Handlers = {
  askAssistant(context) {
    const { db, body } = context;
    const words = productWords(body.question);
    const ranked = onSale(db)
      .map((product) => {
        const score = 2 * fitOf(db, product, words) + countMatches(words, product.description ?? '');
        return { product, score };
      })
      .toSorted((one, other) => other.score - one.score || other.product.sold - one.product.sold);
    const understood = ranked[0]!.score > 0;
    const fitting = understood ? ranked.filter(({ score }) => score > 0) : ranked;
    return { understood, products: fitting.slice(0, OFFERED).map(({ product }) => summary(context, product)) };
  },
};
