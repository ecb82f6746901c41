import { View } from 'react-native';

import { useTranslation } from '@/core/translation';
import { CountBubble } from '@/design/CountBubble';
import { HStack } from '@/design/HStack';
import { IconButton } from '@/design/IconButton';
import { useFavorites } from '@/features/merch/model/FavoritesProvider';
import { useUnreadMessages } from '@/features/messaging/model/useUnreadMessages';
import { CUSTOMER_ICONS } from '@/shell/icons';
import { customerHref } from '@/shell/paths';
import { customerShortcuts, spokenSection } from '@/shell/sections';
import { useGuardedRouter } from '@/shell/useGuardedRouter';

/** The ways to the customer's favourites and messages, for the right side of an app bar. */
export function HeaderShortcuts() {
  const { t } = useTranslation();
  const favorites = useFavorites().count;
  const messages = useUnreadMessages();
  const { push } = useGuardedRouter();
  return (
    <HStack className="gap-xs">
      {customerShortcuts(t, { favorites, messages }).map((section) => (
        <View key={section.key}>
          <IconButton
            icon={CUSTOMER_ICONS[section.key]}
            label={spokenSection(section)}
            onPress={() => push(customerHref(section.key))}
          />
          <CountBubble ring count={section.count} />
        </View>
      ))}
    </HStack>
  );
}
