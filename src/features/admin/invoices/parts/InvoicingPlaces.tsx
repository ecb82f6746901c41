import Plus from 'lucide-react-native/icons/plus';
import Store from 'lucide-react-native/icons/store';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { usePlaces } from '@/features/admin/invoices/model/usePlaces';
import { EstablishmentCard } from '@/features/admin/invoices/parts/EstablishmentCard';
import { PlaceForms } from '@/features/admin/invoices/parts/PlaceForms';
import { Section } from '@/ui/blocks/Section';
import { ListBody } from '@/ui/lists/ListBody';

export function InvoicingPlaces() {
  const { t } = useTranslation();
  const places = usePlaces();
  const { list, notice, switchFailure, edits } = places;

  return (
    <>
      <Section icon={Store} title={t('invoicing:places.title')} caption={t('invoicing:places.hint')}>
        {notice && <Alert {...notice} />}
        {switchFailure && <Alert tone="danger" text={switchFailure} />}
        <ListBody
          list={list}
          items={list.data}
          failed={t('invoicing:places.failed')}
          empty={{
            icon: Store,
            title: t('invoicing:places.empty'),
            description: t('invoicing:places.emptyHint'),
            ...(edits && { actionLabel: t('invoicing:places.add'), onAction: places.adding.create }),
          }}
        >
          {(establishments) => (
            <>
              {establishments.map((one) => (
                <EstablishmentCard key={one.establishment_id} establishment={one} places={places} />
              ))}
              {edits && (
                <ActionButton
                  size="sm"
                  tone="secondary"
                  icon={Plus}
                  label={t('invoicing:places.add')}
                  onPress={places.adding.create}
                  className="self-start"
                />
              )}
            </>
          )}
        </ListBody>
      </Section>
      <PlaceForms places={places} />
    </>
  );
}
