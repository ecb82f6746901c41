import Ban from 'lucide-react-native/icons/ban';
import PackageX from 'lucide-react-native/icons/package-x';

import { useVariantBell } from '@/api/stockBells';
import type { ProductVariant } from '@/api/types/productVariant';
import { useTranslation } from '@/core/format/translation';
import { formatList } from '@/core/format/wording';
import { Alert } from '@/design/feedback/Alert';
import { RingingBell } from '@/design/motion/RingingBell';
import { SignInWall } from '@/features/account/parts/SignInWall';
import { useBellShopper } from '@/features/buying/model/useBellShopper';

/** Names the variants that are sold out, with a bell to be notified when they are back. */
export function VariantBell({ variants }: { variants: ProductVariant[] }) {
  const { t } = useTranslation();
  const { gone, ...bell } = useVariantBell(variants, useBellShopper());

  if (!gone.length) return null;
  if (!bell.offered) return <Alert tone="danger" fill="soft" icon={Ban} text={t('product:variantUnavailable')} />;
  return (
    <>
      <Alert
        tone="warning"
        fill="soft"
        icon={PackageX}
        title={t('product:variantGone', { variants: formatList(gone), count: gone.length })}
        text={t('product:notifyWhere')}
      >
        <RingingBell compact waiting={bell.waiting} busy={bell.busy} onPress={bell.press} />
      </Alert>
      <SignInWall {...bell.wall} />
    </>
  );
}
