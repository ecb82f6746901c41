import StoreIcon from 'lucide-react-native/icons/store';

import type { Store } from '@/api/types/store';
import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import { Caption } from '@/design/Caption';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { Section } from '@/ui/blocks/Section';
import { ChipRow } from '@/ui/choices/ChipRow';
import { StoreFace } from '@/ui/pictures/StoreFace';

/** The stores among the search results, if any. */
export function StoreHits({ stores, onOpen }: { stores: Store[]; onOpen: (slug: string) => void }) {
  const { t } = useTranslation();
  if (!stores.length) return null;
  return (
    <Section icon={StoreIcon} title={t('nav:stores')} caption={t('store:hitsCaption', { count: stores.length })}>
      <ChipRow>
        {stores.map(({ id, slug, name, face_url, product_count }) => (
          <Press
            key={id}
            role="link"
            aria-label={name}
            onPress={() => onOpen(slug)}
            className="flex-row items-center gap-sm rounded-full border border-app-border bg-app-surface p-xs pr-lg"
          >
            <StoreFace face={face_url} seed={slug} size="lg" />
            <VStack>
              <Text size="label" numberOfLines={1}>
                {name}
              </Text>
              <Caption line>{t('store:products', { count: product_count })}</Caption>
            </VStack>
          </Press>
        ))}
      </ChipRow>
    </Section>
  );
}
