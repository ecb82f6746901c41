import type { Handlers } from '../handler';
import { countMatches, wordsOf } from '../words';
import { onSale, summary } from './products';

const OFFERED = 8;

/** Words that say nothing about a product. */
const fillers = new Set(
  wordsOf('a algo al busco con de del el en es la las lo los me mi necesito para por que quiero tienen un una y'),
);

export const handlers: Handlers = {
  askAssistant(context) {
    const { db, body } = context;
    const words = wordsOf(body.question).filter((word) => !fillers.has(word));
    const ranked = onSale(db)
      .map((product) => {
        const category = db.categories.get(product.category_id)!.name;
        const score = 3 * countMatches(words, product.name) + countMatches(words, `${category} ${product.description}`);
        return { product, score };
      })
      .toSorted((one, other) => other.score - one.score || other.product.sold - one.product.sold);
    const understood = ranked[0]!.score > 0;
    const fitting = understood ? ranked.filter(({ score }) => score > 0) : ranked;
    return { understood, products: fitting.slice(0, OFFERED).map(({ product }) => summary(context, product)) };
  },
};
