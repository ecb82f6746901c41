import MessageCircle from 'lucide-react-native/icons/message-circle';

import type { PhoneCheckStart } from '@/api/types/phoneCheckStart';
import { usePhoneCheck, whatsappLink } from '@/api/usePhoneCheck';
import { openOutside } from '@/core/externalLinks';
import { useNumberingPlans } from '@/core/format/loadNumberingPlans';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { Loading } from '@/design/feedback/Loading';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { TextLink } from '@/ui/blocks/TextLink';
import { FieldError } from '@/ui/fields/FieldError';

/** Lets a customer prove the phone number by a WhatsApp message, if deliveries need that. */
export function PhoneCheck() {
  const { t } = useTranslation();
  const plans = useNumberingPlans();
  const { needed, asked, start, simulate, busy, failure } = usePhoneCheck(t);
  if (!needed) return null;

  const body = () => {
    if (!asked) return t('auth:phoneCheck.body');
    if (asked.simulated) return t('auth:phoneCheck.simulatedHint');
    return t('auth:phoneCheck.sendFrom', { phone: plans?.formatPhoneInternational(asked.phone) ?? asked.phone });
  };

  const step = () => {
    if (!asked)
      return <ActionButton size="sm" icon={MessageCircle} label={t('auth:phoneCheck.start')} onPress={start} />;
    if (asked.simulated) return <ActionButton size="sm" label={t('auth:phoneCheck.simulate')} onPress={simulate} />;
    return <Message check={asked} asking={busy} onAskAgain={() => !busy && start()} />;
  };

  return (
    <Alert tone="warning" icon={MessageCircle} title={t('auth:phoneCheck.title')} text={body()}>
      <VStack className="gap-sm">
        {step()}
        {failure && <FieldError text={failure} />}
      </VStack>
    </Alert>
  );
}

type MessageProps = {
  check: PhoneCheckStart;
  /** Another code is being requested. */
  asking: boolean;
  onAskAgain: () => void;
};

/** The code to send, until the message has arrived. */
function Message({ check, asking, onAskAgain }: MessageProps) {
  const { t } = useTranslation();
  const link = whatsappLink(t, check);
  return (
    <>
      <Text size="price">{t('auth:phoneCheck.code', { code: check.code })}</Text>
      <HStack className="flex-wrap items-center gap-x-md">
        {link && (
          <ActionButton
            size="sm"
            icon={MessageCircle}
            label={t('auth:phoneCheck.open')}
            busy={asking}
            onPress={() => openOutside(link)}
          />
        )}
        {/* Less prominent than a button: a new code invalidates the one that was perhaps just sent. */}
        <TextLink role="button" label={t('auth:phoneCheck.again')} onPress={onAskAgain} />
        <Loading size="inline" label={t('auth:phoneCheck.waiting')} />
      </HStack>
    </>
  );
}
