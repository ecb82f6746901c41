import { View } from 'react-native';

import type { VendorApplication } from '@/api/types/vendorApplication';
import { formatPercent } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { Fact } from '@/ui/blocks/Fact';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { vendorBadge } from '@/ui/model/badges';

/** The state of an application, and why it was rejected. */
export function StatusCard({ application, onApproved }: { application: VendorApplication; onApproved: () => void }) {
  const { t } = useTranslation();
  const { status, review_note, commission_pct } = application;
  return (
    <Card className="gap-md">
      <HStack className="items-center gap-md">
        <View className="min-w-0 flex-1">
          <CardTitle>{application.business_name}</CardTitle>
        </View>
        <StatusBadge {...vendorBadge(t, status)} />
      </HStack>
      <Text className="text-app-text-muted">{t(`vendorApproval:review.${status}`)}</Text>
      {!!review_note && <Fact label={t('vendorApproval:review.why')} value={review_note} />}
      {status === 'approved' && (
        <>
          <Caption>
            {commission_pct === null
              ? t('vendorApproval:review.byCategory')
              : t('vendorApproval:review.commission', { rate: formatPercent(commission_pct) })}
          </Caption>
          <ActionButton
            size="sm"
            className="self-start"
            label={t('vendorApproval:review.goToPanel')}
            onPress={onApproved}
          />
        </>
      )}
    </Card>
  );
}
