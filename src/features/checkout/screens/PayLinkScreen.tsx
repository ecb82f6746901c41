import Clock from 'lucide-react-native/icons/clock';
import Link from 'lucide-react-native/icons/link';
import Package from 'lucide-react-native/icons/package';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import Share from 'lucide-react-native/icons/share-2';

import type { PayLink } from '@/api/types/payLink';
import { useTranslation } from '@/core/format/translation';
import { useNavigateWhen } from '@/core/useNavigateWhen';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { Loading } from '@/design/feedback/Loading';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { usePayLinkActions } from '@/features/checkout/model/usePayLinkActions';
import { payLinkExpiry, payLinkOver, payLinkView } from '@/features/checkout/rules/payLink';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Card } from '@/ui/blocks/Card';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { RetryState } from '@/ui/lists/RetryState';
import { payLinkBadge } from '@/ui/model/badges';
import { Money } from '@/ui/summary/Money';

const HINTS = {
  changed: { tone: 'warning', key: 'payLink:changedHint' },
  paid: { tone: 'success', key: 'payLink:paidHint' },
  expired: { tone: 'info', key: 'payLink:overHint' },
  cancelled: { tone: 'info', key: 'payLink:overHint' },
} as const;

type Props = ScreenPlace & { onAgain: () => void; onOrder: (orderId: string) => void; onGone: () => void };

/** The link through which somebody else can pay the customer's cart, and its status. */
export function PayLinkScreen({ onAgain, onOrder, onGone, ...place }: Props) {
  const { t } = useTranslation();
  const { link, failed, retry, gone, share, askToCancel, cancellation } = usePayLinkActions();
  useNavigateWhen(gone, onGone);

  const frame = { ...place, title: t('payLink:title'), measure: 'narrow' } as const;
  if (!link)
    return (
      <Screen {...frame}>
        {failed ? <RetryState icon={Link} title={t('payLink:loadFailed')} onRetry={retry} /> : <Loading />}
      </Screen>
    );

  const state = payLinkView(link);
  const hint = state !== 'open' && HINTS[state];
  const { url, order_id, status } = link;
  const nextStep = () => {
    if (state === 'open') return { icon: Share, label: t('payLink:share.action'), onPress: () => share(url) };
    if (order_id) return { icon: Package, label: t('payLink:seeOrder'), onPress: () => onOrder(order_id) };
    return payLinkOver(state) ? { icon: RotateCcw, label: t('payLink:again'), onPress: onAgain } : null;
  };
  const next = nextStep();

  return (
    <Screen
      {...frame}
      actions={
        next && (
          <>
            {status === 'open' && <ActionButton tone="danger" label={t('payLink:cancel')} onPress={askToCancel} />}
            <ActionButton key={state} {...next} />
          </>
        )
      }
    >
      <VStack className="gap-lg">
        <LinkCard link={link} />
        {hint && <Alert tone={hint.tone} text={t(hint.key)} />}
      </VStack>
      <ConfirmModal
        {...cancellation}
        destructive
        title={t('payLink:cancelTitle')}
        message={t('payLink:cancelBody')}
        confirmLabel={t('payLink:cancel')}
      />
    </Screen>
  );
}

function LinkCard({ link }: { link: PayLink }) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  const state = payLinkView(link);
  return (
    <Card className="gap-md">
      <HStack className="items-center gap-md">
        <ToneIcon soft icon={Link} tone="primary" size="xxl" />
        <VStack className="min-w-0 flex-1 gap-xs">
          <Money size="total" amount={link.amount} currency={link.currency} />
          <StatusBadge {...payLinkBadge(t, state)} />
        </VStack>
      </HStack>
      {state === 'open' && (
        <>
          <HStack className="items-center gap-xs">
            <Clock size={glyph.sm} color={textMuted} />
            <Caption shrink>{payLinkExpiry(t, link.expires_at)}</Caption>
          </HStack>
          <Text>{t('payLink:lead')}</Text>
          <Card tone="well" pad="md">
            <Text selectable size="item">
              {link.url}
            </Text>
          </Card>
        </>
      )}
    </Card>
  );
}
