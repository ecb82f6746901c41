/*
 * Shows the categories as a self-scrolling rail of cards, each with a name above a picture. The
 * rail tells each card its index, which decides the colours, and whether it leads. A press hands
 * the category's slug to `onOpen`.
 */
import type { Category } from '@/api/types/category';
import { Press } from '@/design/buttons/Press';
import { Text } from '@/design/Text';
import { shelf, spacing } from '@/design/tokens/scales';
import { typeScale } from '@/design/tokens/type';
import { RAIL_BEATS } from '@/features/cards/rules/railBeats';
import { useNamesFit } from '@/features/catalogue/model/useNamesFit';
import { AutoRail } from '@/features/home/parts/AutoRail';
import { CardPanel, LeadCard } from '@/features/home/parts/LeadCard';

type Props = { categories: Category[]; onOpen: (shelf: string) => void };

export function CategoryCards({ categories, onOpen }: Props) {
  return (
    <AutoRail items={categories} width={shelf.sm} beat={RAIL_BEATS.categories}>
      {(category, index, lifted) => <CategoryCard category={category} index={index} lifted={lifted} onOpen={onOpen} />}
    </AutoRail>
  );
}

type CardProps = { category: Category; index: number; lifted: boolean; onOpen: (shelf: string) => void };

function CategoryCard({ category, index, lifted, onOpen }: CardProps) {
  // The name's room is the card's width less `spacing.md` on both sides. A name that doesn't fit
  // there at the title size gets the `heading` size. Each card measures only its own name, so
  // sizes can differ along the rail.
  const fits = useNamesFit([category], shelf.sm - 2 * spacing.md, typeScale.title.size);
  return (
    <Press role="link" aria-label={category.name} onPress={() => onOpen(category.slug)} className="rounded-xl">
      <LeadCard index={index} lifted={lifted} className="aspect-[4/5] w-shelf-sm gap-sm p-sm">
        <Text size={fits ? 'title' : 'heading'} numberOfLines={2} className="px-xs pt-xs text-app-text-inverse">
          {category.name}
        </Text>
        <CardPanel uri={category.image_url} />
      </LeadCard>
    </Press>
  );
}
