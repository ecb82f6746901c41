import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import KeyRound from 'lucide-react-native/icons/key-round';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Undo2 from 'lucide-react-native/icons/undo-2';
import Wallet from 'lucide-react-native/icons/wallet';
import Wrench from 'lucide-react-native/icons/wrench';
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

const ICONS = { regret: Undo2, defect: Wrench, pin: KeyRound, onePayment: Wallet };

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
      <Section icon={ShieldCheck} title={t('product:trust.title')} accent={tone}>
        {purchaseProtections(t, values, singleStore).map(({ kind, text, rule }) => (
          <HStack key={kind} className="items-center gap-md">
            <ToneIcon soft icon={ICONS[kind]} tone={tone} size="md" />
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
