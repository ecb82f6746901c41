import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Images from 'lucide-react-native/icons/images';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import PackageCheck from 'lucide-react-native/icons/package-check';
import Store from 'lucide-react-native/icons/store';
import Tag from 'lucide-react-native/icons/tag';
import UserRound from 'lucide-react-native/icons/user-round';

import type { PackagePhoto } from '@/api/types/packagePhoto';
import type { ReturnClaim } from '@/api/types/returnClaim';
import type { StoredFile } from '@/api/types/storedFile';
import { formatDateTime } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { PackagePhotos } from '@/features/orders/parts/PackagePhotos';
import { PrivatePhoto } from '@/features/orders/parts/PrivatePhoto';
import { lineCaption } from '@/features/orders/rules/orderCaptions';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { Fact } from '@/ui/blocks/Fact';
import { Section } from '@/ui/blocks/Section';
import { EmptyState } from '@/ui/lists/EmptyState';
import { ProductCover } from '@/ui/pictures/ProductCover';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

type Props = {
  claim: ReturnClaim;
  photoPath: (photo: StoredFile) => string;
  packagePhotoPath: (photo: PackagePhoto) => string;
};

/** A claim as the store and the staff see it, with the customer's photos and those of the packed order. */
export function ReturnDetails({ claim, photoPath, packagePhotoPath }: Props) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-lg">
      <Facts claim={claim} />
      <Claimed claim={claim} />
      <Card className="gap-sm">
        <CardTitle icon={MessageSquareText}>{t('returns:details.note')}</CardTitle>
        <Text className={claim.note ? '' : 'text-app-text-muted'}>{claim.note || t('returns:details.noNote')}</Text>
      </Card>
      {claim.rejection_note ? (
        <Alert tone="danger" title={t('returns:rejectionNote')} text={claim.rejection_note} />
      ) : null}
      <Card className="gap-md">
        <CardTitle icon={Images}>{t('returns:details.photos', { count: claim.photos.length })}</CardTitle>
        {claim.photos.length ? (
          <HStack className="flex-wrap gap-sm">
            {claim.photos.map((photo, i) => (
              <PrivatePhoto
                key={photo.file_object_id}
                path={photoPath(photo)}
                label={t('vendor:package.photo', { place: i + 1 })}
              />
            ))}
          </HStack>
        ) : (
          <EmptyState size="inline" icon={Images} title={t('returns:details.noPhotos')} />
        )}
      </Card>
      <PackagePhotos suborderId={claim.suborder_id} photos={claim.package_photos} photoPath={packagePhotoPath} />
    </VStack>
  );
}

function Facts({ claim }: Pick<Props, 'claim'>) {
  const { t } = useTranslation();
  const delivered = claim.delivered_at ? formatDateTime(claim.delivered_at) : t('returns:details.notDelivered');
  return (
    <Card className="gap-md">
      <Fact icon={UserRound} label={t('returns:details.customer')} value={claim.customer_name ?? t('closedAccount')} />
      <Fact icon={Store} label={t('returns:details.store')} value={claim.vendor_name} />
      <Fact icon={Tag} label={t('returns:details.reason')} value={claim.reason_label} />
      <Fact icon={PackageCheck} label={t('returns:details.delivered')} value={delivered} />
      <Fact icon={CalendarClock} label={t('returns:details.requested')} value={formatDateTime(claim.created_at)} />
      {claim.resolved_at && (
        <Fact icon={CalendarCheck} label={t('returns:details.resolved')} value={formatDateTime(claim.resolved_at)} />
      )}
    </Card>
  );
}

function Claimed({ claim }: Pick<Props, 'claim'>) {
  const { t } = useTranslation();
  const money = (amount: string) => formatMoney(amount, claim.currency);
  return (
    <Section title={t('returns:details.items')}>
      <RowGroup>
        {claim.items.map((line) => (
          <ListRow
            key={line.order_item_id}
            leading={<ProductCover url={line.image_url} />}
            title={line.product_name}
            subtitle={joined(lineCaption(t, line), t('cart:each', { price: money(line.unit_price) }))}
            amount={money(line.line_total)}
          />
        ))}
      </RowGroup>
      <SummaryCard>
        <SummaryLine tone="danger" label={t('returns:details.claimed')} value={money(claim.refundable)} />
        <SummaryLine label={t('returns:details.storeTotal')} value={money(claim.store_total)} />
        {claim.refund_amount && (
          <SummaryLine tone="success" label={t('returns:details.refunded')} value={money(claim.refund_amount)} />
        )}
      </SummaryCard>
    </Section>
  );
}
