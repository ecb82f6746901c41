import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useSupportGuide } from '@/features/messaging/model/useSupportGuide';
import { RuleDetail } from '@/features/messaging/parts/RuleDetail';
import { PROTECTION_ICONS } from '@/features/messaging/parts/supportGlyphs';
import type { SupportRule } from '@/features/messaging/rules/supportGuide';
import { Card } from '@/ui/blocks/Card';
import { Section } from '@/ui/blocks/Section';
import { TextLink } from '@/ui/blocks/TextLink';
import { offerTone } from '@/ui/model/badges';

/** The purchase protections. Some open a dialog with the details. */
export function ProductTrust({ onOffer }: { onOffer: boolean }) {
  const { t } = useTranslation();
  const { protections, details } = useSupportGuide();
  const [open, setOpen] = useState<SupportRule | null>(null);
  const tone = offerTone(onOffer);

  return (
    <Card>
      <Section wrap icon={ShieldCheck} title={t('product:trust.title')} accent={tone}>
        {protections.map(({ kind, text, rule }) => (
          <HStack key={kind} className="items-center gap-md">
            <ToneIcon soft icon={PROTECTION_ICONS[kind]} tone={tone} size="md" />
            <VStack className="min-w-0 flex-1 items-start gap-xs">
              <Text size="item">{text}</Text>
              {rule && (
                <TextLink
                  role="button"
                  icon={CircleQuestionMark}
                  tone={onOffer ? 'danger' : 'primary'}
                  label={t('support:guide.more')}
                  accessibilityLabel={details[rule].title}
                  onPress={() => setOpen(rule)}
                />
              )}
            </VStack>
          </HStack>
        ))}
      </Section>
      <RuleDetail detail={open && details[open]} onClose={() => setOpen(null)} />
    </Card>
  );
}
