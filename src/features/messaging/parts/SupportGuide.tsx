/*
 * Lists short answers about protection and orders, some of which open a dialog with more detail.
 * The rows come from two sources, the protections of useSupportGuide and the fixed FURTHER_RULES,
 * and are brought into one shape before drawing. Pressing a row stores its rule in `open`, which
 * picks the detail that RuleDetail shows; closing sets it back to null.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { GROUP } from '@/design/tokens/boxes';
import { VStack } from '@/design/VStack';
import { useSupportGuide } from '@/features/messaging/model/useSupportGuide';
import { RuleDetail } from '@/features/messaging/parts/RuleDetail';
import { PROTECTION_ICONS, SUPPORT_GLYPHS } from '@/features/messaging/parts/supportGlyphs';
import type { SupportRule } from '@/features/messaging/rules/supportGuide';
import { TextLink } from '@/ui/blocks/TextLink';

/**
 * These rows hold no text, as their titles come from `details`. `as const` keeps each rule as a
 * literal type, so it can be used as a key there.
 */
const FURTHER_RULES = [
  { rule: 'store', icon: ShieldCheck },
  { rule: 'how', icon: SUPPORT_GLYPHS.package },
  { rule: 'refund', icon: SUPPORT_GLYPHS.money },
  { rule: 'cancel', icon: SUPPORT_GLYPHS.clock },
] as const;

/** Answers to the most common questions, above the support chat. */
export function SupportGuide({ onOpenOrders, onOpenTerms }: { onOpenOrders: () => void; onOpenTerms: () => void }) {
  const { t } = useTranslation();
  const { protections, details } = useSupportGuide();
  // Holds the key of the topic and not its content. Pressing the refund row stores 'refund', and
  // the dialog then gets `details.refund` from the current render.
  const [open, setOpen] = useState<SupportRule | null>(null);
  // Protections come first and bring their own text. A row without a `rule` gets neither a
  // subtitle nor a press handler. The text is also the key of the row, so no two rows may share
  // it.
  const rows = [
    ...protections.map((row) => ({ ...row, icon: PROTECTION_ICONS[row.kind] })),
    ...FURTHER_RULES.map((row) => ({ ...row, text: details[row.rule].title })),
  ];

  return (
    <VStack className={`mx-lg mb-sm ${GROUP}`}>
      <Text role="heading" size="heading" className="px-md pt-md pb-xs">
        {t('support:guide.title')}
      </Text>
      {rows.map(({ text, icon, rule }) => (
        <ListRow
          key={text}
          dense
          leading={<ToneIcon soft icon={icon} tone="primary" size="md" />}
          title={text}
          {...(rule && { subtitle: t('support:guide.more'), onPress: () => setOpen(rule) })}
        />
      ))}
      <HStack className="flex-wrap justify-between gap-md p-md">
        <TextLink label={t('auth:profile.orders')} onPress={onOpenOrders} />
        <TextLink label={t('legal:seeTerms')} onPress={onOpenTerms} />
      </HStack>
      <RuleDetail detail={open && details[open]} onClose={() => setOpen(null)} />
    </VStack>
  );
}
