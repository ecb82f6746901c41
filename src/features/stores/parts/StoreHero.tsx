import { storeWash } from '@/design/tokens/washes';
import type { StoreFact } from '@/features/catalog/rules/storeFacts';
import { PageHero } from '@/features/stores/parts/PageHero';

type Props = {
  name: string;
  /** Of the mascot that stands in for a logo. */
  seed: string;
  face?: string | null;
  /** Up to two, the first leading. */
  colors: string[];
  subtitle?: string;
  facts?: StoreFact[];
};

/** A store's name and face on its own colours. */
export function StoreHero({ name, seed, face = null, colors, subtitle, facts }: Props) {
  return (
    <PageHero title={name} subtitle={subtitle} facts={facts} face={{ url: face, seed }} wash={storeWash(colors)} />
  );
}
