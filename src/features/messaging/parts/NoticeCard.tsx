/*
 * Draws an automatic message in one of three forms, checked in this order: a cancelled order, an
 * answer in another thread, or a general notice with an optional promo. All three share the Notice
 * layout and differ in icon, tone, text and the action below. The actions go through the callbacks
 * in `links`; without them the text is still shown, but there is nothing to press.
 */
import MessageCircle from 'lucide-react-native/icons/message-circle';
import PackageX from 'lucide-react-native/icons/package-x';
import Tag from 'lucide-react-native/icons/tag';
import type { ReactNode } from 'react';

import type { ThreadMessage } from '@/api/types/threadMessage';
import { useTranslation } from '@/core/format/translation';
import { formatList } from '@/core/format/wording';
import { ActionButton } from '@/design/buttons/ActionButton';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import type { Tone } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import { type Promo, promoOf } from '@/features/messaging/rules/history';
import { TextLink } from '@/ui/blocks/TextLink';

/**
 * The page that shows the notices decides where these lead, so the card itself knows no routes.
 */
export type NoticeLinks = {
  onOpenThread: (threadId: string) => void;
  onOpenOrder: (orderId: string) => void;
  onPromo: (promo: Promo) => void;
};

/** An automatic message from the shop. Its links need `links`. */
export function NoticeCard({ message, links }: { message: ThreadMessage; links?: NoticeLinks }) {
  const { t } = useTranslation();
  const { body, cancellation, about_thread_id: about } = message;

  // A cancellation comes first, so a message that also names another thread is still shown as a
  // cancelled order. The text is built from the order number and products, and `body` isn't shown.
  if (cancellation) {
    const { order_id, number, products, detail } = cancellation;
    return (
      <Notice icon={PackageX} tone="danger" text={t('messages:calledOff', { number, products: formatList(products) })}>
        <Text selectable size="caption" className="text-app-text-muted">
          {detail}
        </Text>
        {links && (
          <TextLink chevron="right" label={t('messages:seeOrder')} onPress={() => links.onOpenOrder(order_id)} />
        )}
      </Notice>
    );
  }
  // Here `body` is used as the name of the product and put into a translated sentence, while the
  // last form shows it as it is.
  if (about) {
    return (
      <Notice icon={MessageCircle} tone="info" text={t('messages:answered', { product: body })}>
        {links && (
          <TextLink chevron="right" label={t('messages:seeAnswer')} onPress={() => links.onOpenThread(about)} />
        )}
      </Notice>
    );
  }
  // The button needs both a promo in the message and `links`. Its label is chosen by the target in
  // `promo.to`, so each possible target needs a translation under `messages:promo`.
  const promo = promoOf(message);
  return (
    <Notice icon={Tag} tone="primary" text={body}>
      {links && promo && (
        <ActionButton size="sm" label={t(`messages:promo.${promo.to}`)} onPress={() => links.onPromo(promo)} />
      )}
    </Notice>
  );
}

/**
 * The shared layout: icon on the left, text and action on the right. `min-w-0` and `shrink` let
 * long text wrap inside the bubble instead of widening it.
 */
function Notice({ icon, tone, text, children }: { icon: IconType; tone: Tone; text: string; children: ReactNode }) {
  return (
    <HStack className="items-start gap-sm py-xs">
      <ToneIcon soft icon={icon} tone={tone} size="sm" />
      <VStack className="min-w-0 shrink items-start gap-sm">
        <Text selectable className="max-w-full">
          {text}
        </Text>
        {children}
      </VStack>
    </HStack>
  );
}
