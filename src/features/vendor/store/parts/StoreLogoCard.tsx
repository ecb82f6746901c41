import Check from 'lucide-react-native/icons/check';
import ImagePlus from 'lucide-react-native/icons/image-plus';
import Trash2 from 'lucide-react-native/icons/trash-2';

import type { VendorFace } from '@/api/types/vendorFace';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { storeWash } from '@/design/tokens/washes';
import { VStack } from '@/design/VStack';
import { PageHero } from '@/features/stores/parts/PageHero';
import type { useStoreLook } from '@/features/vendor/store/model/useStoreLook';
import { StoreColorPicker } from '@/features/vendor/store/parts/StoreColorPicker';
import { Card } from '@/ui/blocks/Card';
import { Divider } from '@/ui/blocks/Divider';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { StoreFace } from '@/ui/pictures/StoreFace';

type Look = ReturnType<typeof useStoreLook>;

export function StoreLogoCard({ look: { face, logo, colors } }: { look: Look }) {
  if (!face) return null;
  return (
    <Card className="gap-lg">
      <Logo face={face} {...logo} />
      <Divider />
      <Colors face={face} {...colors} />
    </Card>
  );
}

function Logo({ face, picker, failure, removal }: Look['logo'] & { face: VendorFace }) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-md">
      <HStack className="items-center gap-md">
        <StoreFace face={face.logo_url} seed={face.slug} size="xl" />
        <VStack className="min-w-0 flex-1">
          <Text size="heading" numberOfLines={1}>
            {face.name}
          </Text>
          <Caption>{t('vendor:logo.hint')}</Caption>
        </VStack>
      </HStack>
      {failure && <Alert tone="danger" text={failure} />}
      <HStack className="flex-wrap gap-sm">
        <ActionButton
          size="sm"
          tone="secondary"
          icon={ImagePlus}
          label={t(face.logo_url ? 'vendor:logo.change' : 'vendor:logo.add')}
          busy={picker.busy}
          onPress={picker.open}
        />
        {face.logo_url && (
          <ActionButton size="sm" tone="danger" icon={Trash2} label={t('vendor:logo.remove')} onPress={removal.ask} />
        )}
      </HStack>
      {picker.field}
      <ConfirmModal
        {...removal.modal}
        destructive
        title={t('vendor:logo.removeTitle')}
        message={t('vendor:logo.removeMessage')}
        confirmLabel={t('remove')}
      />
    </VStack>
  );
}

function Colors({ face, shown, pick, changed, save, failure, removal }: Look['colors'] & { face: VendorFace }) {
  const { t } = useTranslation();
  const painted = face.colors.length > 0;
  return (
    <VStack className="gap-md">
      <VStack className="gap-xs">
        <PanelHeading>{t('vendor:colors.title')}</PanelHeading>
        <Caption>{t('vendor:colors.hint')}</Caption>
      </VStack>
      <PageHero title={face.name} face={{ url: face.logo_url, seed: face.slug }} wash={storeWash(shown)} />
      <StoreColorPicker value={shown} onChange={pick} />
      {failure && <Alert tone="danger" text={failure} />}
      {(changed || painted) && (
        <HStack className="flex-wrap gap-sm">
          {changed && <ActionButton size="sm" icon={Check} label={t('vendor:colors.save')} onPress={save} />}
          {painted && (
            <ActionButton
              size="sm"
              tone="danger"
              icon={Trash2}
              label={t('vendor:colors.clear')}
              onPress={removal.ask}
            />
          )}
        </HStack>
      )}
      <ConfirmModal
        {...removal.modal}
        destructive
        title={t('vendor:colors.clearTitle')}
        message={t('vendor:colors.clearMessage')}
        confirmLabel={t('remove')}
      />
    </VStack>
  );
}
