import ChevronDown from 'lucide-react-native/icons/chevron-down';
import MapPin from 'lucide-react-native/icons/map-pin';
import { useState } from 'react';

import { useListAddresses } from '@/api/addresses/addresses';
import { useTranslation } from '@/core/format/translation';
import { firstName } from '@/core/format/wording';
import { useMayBuy, useSession, useShopper } from '@/core/session/SessionProvider';
import { Press } from '@/design/buttons/Press';
import { Caption } from '@/design/Caption';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { glyph } from '@/design/tokens/scales';
import { addressName } from '@/features/addresses/rules/labels';
import { useLazyComponent } from '@/ui/model/useLazyComponent';

const fetchSheet = async () => (await import('@/features/addresses/parts/DeliverySheet')).DeliverySheet;

type Props = { onSignIn: () => void; onManage: () => void };

/** Shows the default address, and opens the sheet to change it. */
export function DeliverTo({ onSignIn, onManage }: Props) {
  const { t } = useTranslation();
  const { user } = useSession();
  const shopper = useShopper();
  const mayBuy = useMayBuy();
  const colors = useAppColors();
  const dark = useThemeMode().mode === 'dark';
  const first = useListAddresses({ query: { enabled: shopper } }).data?.[0];
  const [open, setOpen] = useState(false);
  const { Component: DeliverySheet, load } = useLazyComponent(fetchSheet);
  const show = () => {
    setOpen(true);
    void load();
  };
  if (!mayBuy) return null;

  return (
    <>
      <Press
        role="button"
        onPress={() => (shopper ? show() : onSignIn())}
        className="max-w-full flex-row items-center gap-sm self-start rounded-full bg-app-surface py-xs pr-md pl-xs shadow-sm"
      >
        <ToneIcon icon={MapPin} tone="warning" size="md" />
        <Text size="label" numberOfLines={1} className={`shrink ${dark ? '' : 'text-app-primary'}`}>
          {shopper && user ? t('home:deliverTo', { name: firstName(user.full_name) }) : t('home:deliverToGuest')}
        </Text>
        {shopper && first && (
          <Caption shrink line>
            {addressName(first)}
          </Caption>
        )}
        <ChevronDown size={glyph.md} color={dark ? colors.text : colors.primary} />
      </Press>
      {shopper && DeliverySheet && <DeliverySheet open={open} onClose={() => setOpen(false)} onManage={onManage} />}
    </>
  );
}
