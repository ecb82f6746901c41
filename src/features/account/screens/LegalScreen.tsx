import { View } from 'react-native';

import { useReadConfig } from '@/api/config/config';
import { formatDate } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { BRAND_VALUES } from '@/design/tokens/brand';
import { VStack } from '@/design/VStack';
import { LegalSections } from '@/features/account/parts/LegalSections';
import { Prose } from '@/features/account/parts/Prose';
import type { LegalDocument } from '@/features/account/rules/legalDocuments';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { TextLink } from '@/ui/blocks/TextLink';

type Props = ScreenPlace & { kind: LegalDocument; onOpenOther: (document: LegalDocument) => void };

/** The privacy policy, or the terms. */
export function LegalScreen({ kind, onOpenOther, ...place }: Props) {
  const { t } = useTranslation();
  const { data: config } = useReadConfig();
  const [other, seeOther] =
    kind === 'privacy' ? (['terms', 'legal:seeTerms'] as const) : (['privacy', 'legal:seePrivacy'] as const);

  return (
    <Screen {...place} title={t(`legal:${kind}.title`, BRAND_VALUES)} measure="reading" dock={false}>
      <VStack className="gap-xl">
        <VStack className="gap-sm">
          {config && <Caption>{t('legal:updated', { date: formatDate(config.policies_version) })}</Caption>}
          <Prose className="text-app-text-muted">{t(`legal:${kind}.intro`, BRAND_VALUES)}</Prose>
        </VStack>
        <LegalSections document={kind} />
        <Card className="gap-sm">
          <CardTitle>{t('legal:contactTitle')}</CardTitle>
          <Prose className="text-app-text-muted">{t('legal:contact', BRAND_VALUES)}</Prose>
          <View className="items-start">
            <TextLink arrow label={t(seeOther)} onPress={() => onOpenOther(other)} />
          </View>
        </Card>
      </VStack>
    </Screen>
  );
}
