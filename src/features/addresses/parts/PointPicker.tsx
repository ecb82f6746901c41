import Check from 'lucide-react-native/icons/check';
import LocateFixed from 'lucide-react-native/icons/locate-fixed';
import MapPin from 'lucide-react-native/icons/map-pin';
import { useId } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph, spacing } from '@/design/tokens/scales';
import { STANDING_INK } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import type { PlaceForm } from '@/features/addresses/model/usePlaceForm';
import { PlaceMap } from '@/features/addresses/parts/PlaceMap';
import { DialogHead } from '@/ui/dialogs/DialogHead';
import { Modal } from '@/ui/dialogs/Modal';
import { ModalContent } from '@/ui/dialogs/ModalContent';

type Props = { form: PlaceForm; isOpen: boolean; onClose: () => void };

/** The form's map in full screen. The pin is the form's own, so closing the map keeps it. */
export function PointPicker({ form, isOpen, onClose }: Props) {
  const { t } = useTranslation();
  const { primary } = useAppColors();
  const { top, bottom } = useSafeAreaInsets();
  const titleId = useId();
  const line = form.line || (form.naming ? t('addresses:form.naming') : null);

  return (
    <Modal isOpen={isOpen} onClose={onClose}>
      <ModalContent size="full" labelledBy={titleId} className="flex-1 rounded-none">
        <View style={{ paddingTop: top }}>
          <DialogHead id={titleId} title={t('addresses:form.pickTitle')} onClose={onClose} className="px-lg py-md" />
        </View>
        <PlaceMap form={form} />
        <VStack
          className="w-full max-w-measure-form gap-md self-center px-lg pt-md"
          style={{ paddingBottom: bottom + spacing.md }}
        >
          {form.failureKey && <Alert tone="danger" text={t(form.failureKey)} />}
          <HStack className="items-center gap-md">
            <MapPin size={glyph.xl} color={primary} />
            <VStack className="min-w-0 flex-1">
              <Text size="heading" numberOfLines={2}>
                {line ?? t('addresses:form.locationHint')}
              </Text>
              {line !== null && (
                <Text size="caption" className={STANDING_INK[form.told.standing]}>
                  {t(form.told.key)}
                </Text>
              )}
            </VStack>
            <IconButton
              icon={LocateFixed}
              label={t('addresses:form.useLocation')}
              busy={form.locating}
              onPress={form.locate}
            />
          </HStack>
          <ActionButton
            block
            icon={Check}
            label={t('addresses:form.usePoint')}
            disabled={!form.point}
            onPress={onClose}
          />
        </VStack>
      </ModalContent>
    </Modal>
  );
}
