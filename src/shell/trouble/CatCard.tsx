import Cat from 'lucide-react-native/icons/cat';
import { useState } from 'react';
import { View } from 'react-native';

import { catPhotoUrl } from '@/core/config';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { Card } from '@/ui/blocks/Card';
import { Shimmer } from '@/ui/effects/Shimmer';
import { Picture } from '@/ui/pictures/Picture';

const SIDE = 480;

/** A random cat photo for the page that wasn't found. */
export function CatCard() {
  const { t } = useTranslation();
  const [draw, setDraw] = useState(1);
  const [loaded, setLoaded] = useState(0);
  return (
    <Card merch pad="md" className="w-full max-w-measure-narrow gap-md">
      <View className="aspect-square overflow-hidden rounded-lg bg-app-surface-variant">
        <Picture
          key={draw}
          uri={catPhotoUrl(SIDE, draw)}
          label={t('errorPages:notFound.catAlt')}
          onLoad={() => setLoaded(draw)}
        />
        {loaded !== draw && <Shimmer className="absolute inset-0" />}
      </View>
      <VStack className="gap-xs px-xs">
        <Text size="heading">{t('errorPages:notFound.meetCats')}</Text>
        <Caption>{t('errorPages:notFound.catHint')}</Caption>
      </VStack>
      <ActionButton
        block
        size="sm"
        tone="secondary"
        icon={Cat}
        label={t('errorPages:notFound.anotherCat')}
        onPress={() => setDraw(draw + 1)}
      />
    </Card>
  );
}
