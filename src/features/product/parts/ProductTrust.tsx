import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useState } from 'react';

import { useReadConfig } from '@/api/config/config';
import { useSingleStore } from '@/api/useSingleStore';
import { useTranslation } from '@/core/translation';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { BRAND_VALUES } from '@/design/tokens/brand';
import { VStack } from '@/design/VStack';
import { RuleDetail } from '@/features/messaging/parts/RuleDetail';
import { PROTECTION_ICONS } from '@/features/messaging/parts/supportGlyphs';
import {
  purchaseProtections,
  supportDetails,
  type SupportRule,
  supportValues,
} from '@/features/messaging/rules/supportGuide';
import { Card } from '@/ui/blocks/Card';
import { Section } from '@/ui/blocks/Section';
import { TextLink } from '@/ui/blocks/TextLink';
import { offerTone } from '@/ui/model/badges';

/** What protects a purchase; the rules among it can be read in full. */
export function ProductTrust({ onOffer }: { onOffer: boolean }) {
  const { t } = useTranslation();
  const singleStore = useSingleStore();
  const values = supportValues(BRAND_VALUES, useReadConfig().data);
  const details = supportDetails(t, values);
  const [open, setOpen] = useState<SupportRule | null>(null);
  const tone = offerTone(onOffer);

  return (
    <Card>
      <Section wrap icon={ShieldCheck} title={t('product:trust.title')} accent={tone}>
        {purchaseProtections(t, values, singleStore).map(({ kind, text, rule }) => (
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
