import { useLocalSearchParams } from 'expo-router';

import { TERMS_PATH } from '@/core/session/requiredPages';
import type { Promo } from '@/features/messaging/rules/history';
import { ChatScreen } from '@/features/messaging/screens/ChatScreen';
import { customerHref, orderHref, productHref, promoHref, threadHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useReach } from '@/shell/navigation/useReach';
import { Page } from '@/shell/Page';

export default function ThreadRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { push } = useGuardedRouter();
  const reach = useReach();

  const follow = (promo: Promo) => {
    const href = promoHref(promo);
    if (href) (promo.to === 'product' ? push : reach)(href);
  };

  return (
    <Page at="/messages/[id]">
      {({ back }) => (
        <ChatScreen
          key={id}
          threadId={id}
          back={back}
          onOpenProduct={(slug) => push(productHref(slug))}
          onOpenThread={(other) => push(threadHref(other))}
          onPromo={follow}
          onOpenOrder={(order) => push(orderHref(order))}
          onOpenOrders={() => reach(customerHref('orders'))}
          onOpenTerms={() => push(TERMS_PATH)}
        />
      )}
    </Page>
  );
}
