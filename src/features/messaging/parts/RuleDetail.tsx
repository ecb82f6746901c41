/*
 * Shows one topic of the support guide in a dialog: an intro, a heading and numbered steps. The
 * caller owns the state: it opens the dialog by passing a `detail` and must set it back to null in
 * `onClose`, which both the dialog and its close button call.
 */
import { View } from 'react-native';

import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { glyph } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import { SUPPORT_GLYPHS } from '@/features/messaging/parts/supportGlyphs';
import type { SupportRuleDetail } from '@/features/messaging/rules/supportGuide';
import { FormModal } from '@/ui/dialogs/FormModal';

/**
 * Null stands for closed, so there is no separate flag that could disagree with the content.
 */
type Props = { detail: SupportRuleDetail | null; onClose: () => void };

/** The dialog that explains one topic of the support guide step by step. It is open while `detail` is set. */
export function RuleDetail({ detail, onClose }: Props) {
  // The dialog stays mounted while closed, with an empty title and no content, so nothing below
  // may read `detail` without checking it. The titles of the steps serve as keys and must differ
  // within one topic.
  const { t } = useTranslation();
  return (
    <FormModal
      isOpen={detail !== null}
      onClose={onClose}
      title={detail?.title ?? ''}
      secondary={{ label: t('close'), onPress: onClose }}
    >
      {detail && (
        <>
          <Alert fill="soft" text={detail.intro} />
          <Text role="heading" size="heading">
            {t('support:guide.promiseHow')}
          </Text>
          {detail.steps.map((step, index) => (
            <RuleStep key={step.title} step={step} number={index + 1} />
          ))}
        </>
      )}
    </FormModal>
  );
}

/**
 * `number` counts from 1: the step at index 0 arrives here as 1. It goes through formatNumber, so
 * the digits follow the app's number format.
 */
function RuleStep({ step, number }: { step: SupportRuleDetail['steps'][number]; number: number }) {
  const { primary } = useAppColors();
  // The name needs its capital letter, since JSX would take a lowercase one for a built-in
  // element.
  const Icon = SUPPORT_GLYPHS[step.glyph];
  return (
    <HStack className="gap-md">
      <View className={`items-center justify-center rounded-full bg-app-primary ${BADGE_SQUARE.sm}`}>
        <Text size="captionStrong" className={ON_SOLID}>
          {formatNumber(number)}
        </Text>
      </View>
      <VStack className="min-w-0 flex-1 gap-xs">
        <HStack className="min-h-badge-sm items-center gap-sm">
          <Icon size={glyph.md} color={primary} />
          <Text size="itemStrong" className="flex-1">
            {step.title}
          </Text>
        </HStack>
        <Text className="text-app-text-muted">{step.body}</Text>
      </VStack>
    </HStack>
  );
}
