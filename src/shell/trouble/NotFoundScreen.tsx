import House from 'lucide-react-native/icons/house';
import Search from 'lucide-react-native/icons/search';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { figure } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Mascot } from '@/mascot/Mascot';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { CatCard } from '@/shell/trouble/CatCard';
import { TextLink } from '@/ui/blocks/TextLink';

type Props = ScreenPlace & {
  onGoHome: () => void;
  onSearch: () => void;
  onOrders: () => void;
  onSupport: () => void;
};

export function NotFoundScreen({ onGoHome, onSearch, onOrders, onSupport, ...place }: Props) {
  const { t } = useTranslation();
  const title = t('errorPages:notFound.title');
  const [first, , last] = t('errorPages:notFound.code');
  return (
    <Screen {...place} measure="form">
      <VStack className="items-center gap-xxl py-xl">
        <VStack className="w-full items-center">
          <HStack aria-hidden className="items-center gap-sm">
            <Text size="hero" className="text-app-primary">
              {first}
            </Text>
            <Mascot lively seed={title} size={figure.xl} mood="surprised" />
            <Text size="hero" className="text-app-primary">
              {last}
            </Text>
          </HStack>
          <Text role="heading" size="display" className="mt-lg text-center">
            {title}
          </Text>
          <Text className="mt-sm max-w-measure-narrow text-center text-app-text-muted">
            {t('errorPages:notFound.description')}
          </Text>
          <VStack className="mt-xl w-full max-w-measure-narrow gap-sm">
            <ActionButton block icon={House} label={t('errorPages:notFound.goHome')} onPress={onGoHome} />
            <ActionButton
              block
              tone="secondary"
              icon={Search}
              label={t('errorPages:notFound.search')}
              onPress={onSearch}
            />
          </VStack>
          <HStack className="mt-lg flex-wrap justify-center gap-lg">
            <TextLink label={t('errorPages:notFound.orders')} onPress={onOrders} />
            <TextLink label={t('errorPages:notFound.support')} onPress={onSupport} />
          </HStack>
        </VStack>
        <CatCard />
      </VStack>
    </Screen>
  );
}
