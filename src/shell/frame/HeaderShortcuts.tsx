/*
 * Turns the favourites count and the unread messages into sections through `customerShortcuts`,
 * and draws each one as an icon button with a count bubble. A press pushes the section's path
 * through the guarded router.
 */
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { CountBubble } from '@/design/feedback/CountBubble';
import { HStack } from '@/design/HStack';
import { useFavorites } from '@/features/favorites/model/FavoritesProvider';
import { useUnreadMessages } from '@/features/messaging/model/useUnreadMessages';
import { customerHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { customerShortcuts } from '@/shell/tabs/customerSections';
import { CUSTOMER_ICONS } from '@/shell/tabs/icons';
import { spokenSection } from '@/shell/tabs/sections';

/** The buttons for favourites and messages, on the right of the customer's app bar. */
export function HeaderShortcuts() {
  const { t } = useTranslation();
  const favorites = useFavorites().count;
  const messages = useUnreadMessages();
  const { push } = useGuardedRouter();
  // One `section.key` serves as React key, picks the icon and gives the path, so a new shortcut
  // needs an entry in `CUSTOMER_ICONS` and a path from `customerHref` too.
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
