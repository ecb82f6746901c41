import ScrollText from 'lucide-react-native/icons/scroll-text';
import { type ReactNode, useState } from 'react';

import { acceptAgreement } from '@/api/auth/auth';
import { useTranslation } from '@/core/format/translation';
import type { SessionUser } from '@/core/session/createSession';
import { owedPath } from '@/core/session/requiredPages';
import { useSession } from '@/core/session/SessionProvider';
import { useNavigateWhen } from '@/core/useNavigateWhen';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { Loading } from '@/design/feedback/Loading';
import { Text } from '@/design/Text';
import { BRAND_VALUES } from '@/design/tokens/brand';
import { VStack } from '@/design/VStack';
import { useAcceptance } from '@/features/account/model/useAcceptance';
import { useLegalSections } from '@/features/account/model/useLegalSections';
import { useReading } from '@/features/account/model/useReading';
import { BareScreen } from '@/features/account/parts/BareScreen';
import { Brand } from '@/features/account/parts/Brand';
import { LegalSections } from '@/features/account/parts/LegalSections';
import { Masthead } from '@/features/account/parts/Masthead';
import { Prose } from '@/features/account/parts/Prose';
import { agreementOf } from '@/features/account/rules/agreement';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { CheckRow } from '@/ui/choices/CheckRow';
import { FieldError } from '@/ui/fields/FieldError';

/** Stores and couriers accept their agreement before they can work. */
export function AgreementScreen({ onAccepted }: { onAccepted: (user: SessionUser) => void }) {
  const { t } = useTranslation();
  const { user, signOut } = useSession();
  useNavigateWhen(user && !owedPath(user) ? user : null, onAccepted);
  if (!user?.must_accept_agreement) return <Loading fill />;

  const document = agreementOf(user.role);
  const leaving = <ActionButton block tone="secondary" label={t('signOut')} onPress={signOut} />;
  if (document) return <Agreement document={document}>{leaving}</Agreement>;
  return (
    <BareScreen centered measure="narrow">
      <VStack className="items-center gap-xl">
        <Brand size="lg" />
        <Text className="text-center">{t('legal:agreement.none')}</Text>
        {leaving}
      </VStack>
    </BareScreen>
  );
}

function Agreement({ document, children }: { document: 'store' | 'courier'; children: ReactNode }) {
  const { t } = useTranslation();
  const { read, watch } = useReading(useLegalSections(document).content !== null);
  const { failure, accept } = useAcceptance(acceptAgreement);
  const [ticked, setTicked] = useState(false);
  const [tried, setTried] = useState(false);
  const texts = document === 'store' ? 'vendor:agreement' : 'courier:agreement';

  const confirm = () => {
    setTried(true);
    return ticked && accept();
  };

  return (
    <BareScreen measure="reading" {...watch}>
      <VStack className="gap-xl">
        <Masthead title={t(`${texts}.title`)} subtitle={t(`${texts}.subtitle`)} />
        <Card className="gap-xl">
          <VStack className="gap-sm">
            <CardTitle icon={ScrollText}>{t(`legal:${document}.title`, BRAND_VALUES)}</CardTitle>
            <Prose className="text-app-text-muted">{t(`legal:${document}.intro`, BRAND_VALUES)}</Prose>
          </VStack>
          <LegalSections document={document} />
        </Card>
        {!read && <Alert tone="warning" fill="soft" text={t('legal:agreement.scrollHint')} />}
        <Card className="gap-sm">
          <CheckRow label={t(`${texts}.accept`)} value={ticked} onChange={setTicked} disabled={!read} />
          {tried && !ticked && <FieldError text={t('legal:agreement.unticked')} />}
        </Card>
        {failure && <Alert tone="danger" text={failure} />}
        <VStack className="gap-md">
          <ActionButton
            block
            label={t('legal:agreement.confirm')}
            busyLabel={t('legal:agreement.working')}
            onPress={confirm}
          />
          {children}
        </VStack>
      </VStack>
    </BareScreen>
  );
}
