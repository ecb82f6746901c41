/*
 * Turns each collection into a wide card in a self-scrolling rail: title, subtitle if there is
 * one, its tiles two to a row, and a link to everything. The two callbacks go down unchanged from
 * the rail to the card and on to its tiles. The card itself isn't pressable, unlike a highlight;
 * only its tiles and the link are.
 */
import { View } from 'react-native';

import type { HomeCollection } from '@/api/types/homeCollection';
import type { HomeTile } from '@/api/types/homeTile';
import { chunkPairs } from '@/core/arrays';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { CARD } from '@/design/tokens/boxes';
import { shelf } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { RAIL_BEATS } from '@/features/cards/rules/railBeats';
import { AutoRail } from '@/features/home/parts/AutoRail';
import { LeadCard } from '@/features/home/parts/LeadCard';
import { TextLink } from '@/ui/blocks/TextLink';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';

/**
 * `onOpen` gets the slug of a tile. `onOpenAll` gets nothing, so the link leads to the same place
 * from each card and not to the card's own collection.
 */
type Ways = { onOpen: (shelf: string) => void; onOpenAll: () => void };

/** A wide card for each collection, with all of its categories. */
export function HomeBlocks({ blocks, onOpen, onOpenAll }: Ways & { blocks: HomeCollection[] }) {
  return (
    <AutoRail items={blocks} width={shelf.lg} beat={RAIL_BEATS.blocks}>
      {(block, index, lifted) => (
        <BlockCard block={block} index={index} lifted={lifted} onOpen={onOpen} onOpenAll={onOpenAll} />
      )}
    </AutoRail>
  );
}

type CardProps = Ways & { block: HomeCollection; index: number; lifted: boolean };

function BlockCard({ block, index, lifted, onOpen, onOpenAll }: CardProps) {
  const { t } = useTranslation();
  // Each row draws two halves even when the last pair has one tile. Three tiles give a full row
  // and then one with a tile on the left and an empty half on the right; without that half the
  // third tile would stretch over the whole row. A row's key is the slug of its first tile, so
  // slugs must not repeat within a collection.
  return (
    <LeadCard index={index} lifted={lifted} className="w-shelf-lg gap-md p-lg">
      <VStack className="gap-xs">
        <Text
          role="heading"
          size="display"
          numberOfLines={2}
          maxFontSizeMultiplier={1.2}
          className="text-app-text-inverse"
        >
          {block.title}
        </Text>
        {block.subtitle ? (
          <Text size="label" numberOfLines={1} className="text-app-text-inverse">
            {block.subtitle}
          </Text>
        ) : null}
      </VStack>
      {chunkPairs(block.tiles).map((pair) => (
        <HStack key={pair[0]?.slug} className="gap-md">
          {[pair[0], pair[1]].map((tile, side) => (
            <View key={side} className="min-w-0 flex-1">
              {tile && <ShelfTile tile={tile} onOpen={onOpen} />}
            </View>
          ))}
        </HStack>
      ))}
      <HStack>
        <TextLink arrow tone="inverse" label={t('seeAll')} onPress={onOpenAll} />
      </HStack>
    </LeadCard>
  );
}

function ShelfTile({ tile, onOpen }: Pick<Ways, 'onOpen'> & { tile: HomeTile }) {
  const { t } = useTranslation();
  // The picture's square keeps its size with or without an image, and name and price are held to
  // one line each. So a long name or a missing picture doesn't make one tile of a row taller than
  // the other.
  return (
    <Press
      lift
      raised="shadow-lg"
      role="button"
      aria-label={tile.name}
      onPress={() => onOpen(tile.slug)}
      className={`p-xs ${CARD}`}
    >
      <View className="aspect-square w-full overflow-hidden rounded-md bg-app-surface-variant">
        {tile.image_url ? <Picture uri={tile.image_url} /> : <PhotoPlaceholder size="lg" />}
      </View>
      <VStack className="p-xs">
        <Text size="label" numberOfLines={1}>
          {tile.name}
        </Text>
        <Text size="captionStrong" numberOfLines={1} className="text-app-text-muted tabular-nums">
          {t('home:tileFrom', { price: formatMoney(tile.price_from, tile.currency) })}
        </Text>
      </VStack>
    </Press>
  );
}
