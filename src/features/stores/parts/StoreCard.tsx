import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { View } from 'react-native';

import type { Store } from '@/api/types/store';
import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { storeWash } from '@/design/tokens/washes';
import { VStack } from '@/design/VStack';
import { StoreFacts } from '@/features/catalogue/parts/StoreFacts';
import { storeFacts } from '@/features/catalogue/rules/storeFacts';
import { Card } from '@/ui/blocks/Card';
import { Divider } from '@/ui/blocks/Divider';
import { Wash } from '@/ui/effects/Wash';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';
import { StoreFace } from '@/ui/pictures/StoreFace';

export function StoreCard({ store, onPress }: { store: Store; onPress: () => void }) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  const wash = storeWash(store.colors);
  return (
    <Card merch pad="none" label={store.name} onPress={onPress} className="grow overflow-hidden">
      <Covers covers={store.covers} />
      {wash && (
        <View className="h-xs overflow-hidden">
          <Wash pair={wash} />
        </View>
      )}
      <View className="-mt-xxl ml-lg self-start rounded-full border-stripe border-app-surface bg-app-surface shadow-md">
        <StoreFace face={store.face_url} seed={store.slug} size="xxl" />
      </View>
      <VStack className="grow gap-sm px-lg pt-sm pb-md">
        <Text size="heading" numberOfLines={1}>
          {store.name}
        </Text>
        <StoreFacts facts={storeFacts(t, store)} variant="soft" />
      </VStack>
      <Divider />
      <HStack className="items-center justify-between px-lg py-md">
        <Text size="label" className="text-app-text-muted">
          {t('store:visit')}
        </Text>
        <ArrowRight size={glyph.md} color={textMuted} />
      </HStack>
    </Card>
  );
}

function Covers({ covers: [first, second, third] }: { covers: string[] }) {
  return (
    <HStack className="aspect-[2/1] w-full gap-xs bg-app-surface-variant">
      <View className="flex-2">{first ? <Picture uri={first} /> : <PhotoPlaceholder size="xl" />}</View>
      {second ? (
        <VStack className="flex-1 gap-xs">
          <View className="flex-1">
            <Picture uri={second} />
          </View>
          {third ? (
            <View className="flex-1">
              <Picture uri={third} />
            </View>
          ) : null}
        </VStack>
      ) : null}
    </HStack>
  );
}
