/*
 * Shows the welcome gifts in one dialog with a pager, where each page is either the referral or
 * the first free shipping. The page and whether the visitor is a guest together choose the title,
 * the buttons and the body. The list of pages and the closing come from the gifts object; only the
 * wanted page is kept here.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Truck from 'lucide-react-native/icons/truck';
import UserPlus from 'lucide-react-native/icons/user-plus';
import { useState } from 'react';

import { useReadConfig } from '@/api/config/config';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { pageSteps } from '@/core/listFilters';
import type { ActionButtonProps } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import type { Gifts } from '@/features/rewards/model/useGiftPages';
import { PromoHero } from '@/features/rewards/parts/PromoHero';
import { ReferralPanel } from '@/features/rewards/parts/ReferralPanel';
import { FormModal } from '@/ui/dialogs/FormModal';
import { Pager } from '@/ui/lists/Pager';

type Props = { open: boolean; gifts: Gifts; onSignIn: () => void };

/** The dialog with the welcome gifts, one per page. */
export function GiftPages({ open, gifts: { pages, perkTitle, guest, close }, onSignIn }: Props) {
  const { t } = useTranslation();
  const [wanted, setWanted] = useState(1);
  // Pages count from 1. The list can shrink while the dialog is mounted: with 2 wanted and one
  // page left, page becomes 1 instead of pointing past the end. An empty list gives 0, and the
  // lookup below then finds no referral.
  const page = Math.min(wanted, pages.length);
  const referral = pages[page - 1] === 'referral';

  const signUp: ActionButtonProps = {
    label: t(referral ? 'referral:guestAction' : 'cart:firstShipping.signUp'),
    tone: 'promo',
    icon: UserPlus,
    // Closes first, so the gifts don't stay open over the sign-in.
    onPress: () => {
      close();
      onSignIn();
    },
  };
  // Only for signed-in customers on the shipping page. On the referral page they get no primary
  // button, just the one for later, while a guest is asked to sign up on both pages.
  const gotIt: ActionButtonProps = { label: t('cart:firstShipping.gotIt'), tone: 'promo', onPress: close };

  return (
    <FormModal
      isOpen={open}
      onClose={close}
      title={t(referral ? 'referral:promo' : 'cart:firstShipping.heading')}
      primary={guest ? signUp : referral ? undefined : gotIt}
      secondary={{ label: t(referral ? 'referral:later' : 'cart:firstShipping.later'), onPress: close }}
    >
      {referral ? <ReferralPanel /> : <FirstShippingOffer title={perkTitle} guest={guest} />}
      {pages.length > 1 && <Pager {...pageSteps(t, page, pages.length, setWanted)} />}
    </FormModal>
  );
}

/**
 * The body names the amount saved only if the configuration has loaded and its flat rate is above
 * 0. Until then, or with free shipping anyway, the plain text avoids an empty or zero amount.
 */
function FirstShippingOffer({ title, guest }: { title: string; guest: boolean }) {
  const { t } = useTranslation();
  const { promoInk } = useAppColors();
  const { data: config } = useReadConfig();
  return (
    <VStack className="gap-lg">
      <PromoHero icon={Truck} headline={title}>
        <HStack className="max-w-full items-center gap-xs">
          <CircleCheck size={glyph.sm} color={promoInk} />
          <Text size="captionStrong" className="shrink text-center text-app-promo-ink">
            {t(guest ? 'cart:firstShipping.guestNote' : 'cart:firstShipping.note')}
          </Text>
        </HStack>
      </PromoHero>
      <Text className="text-center text-app-text-muted">
        {config && Number(config.shipping_flat) > 0
          ? t('cart:firstShipping.body', { amount: formatMoney(config.shipping_flat, config.currency) })
          : t('cart:firstShipping.bodyPlain')}
      </Text>
    </VStack>
  );
}
