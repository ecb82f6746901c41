import MapPin from 'lucide-react-native/icons/map-pin';
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';

import type { Address } from '@/api/types/address';
import { useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { VStack } from '@/design/VStack';
import { useAddresses } from '@/features/addresses/model/useAddresses';
import { addressName } from '@/features/addresses/rules/labels';
import { ChoiceRow } from '@/ui/choices/ChoiceRow';
import { DialogFooter } from '@/ui/dialogs/DialogFooter';
import { Sheet } from '@/ui/dialogs/Sheet';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { useLazyComponent } from '@/ui/model/useLazyComponent';

const fetchForm = async () => (await import('@/features/addresses/parts/AddressFormModal')).AddressFormModal;

type Props = { open: boolean; onClose: () => void; onManage: () => void };

/** Lets a customer choose the default address, or add one. */
export function DeliverySheet({ open, onClose, onManage }: Props) {
  const { t } = useTranslation();
  const { list, makeDefault, failure, clearFailure } = useAddresses(open);
  const [adding, setAdding] = useState(false);
  const { Component: AddressForm, load } = useLazyComponent(fetchForm);

  const close = () => {
    setAdding(false);
    clearFailure();
    onClose();
  };
  const choose = async (address: Address) => {
    if (address.is_default || (await makeDefault(address))) close();
  };
  const add = () => {
    setAdding(true);
    return load();
  };
  const manage = () => {
    close();
    onManage();
  };

  const footer = (
    <DialogFooter
      secondary={{ label: t('addresses:title'), onPress: manage }}
      primary={{ label: t('addresses:add'), icon: Plus, onPress: add }}
    />
  );

  return (
    <>
      <Sheet open={open} onClose={close} title={t('home:deliveryTitle')} failure={failure} footer={footer}>
        <VStack className="gap-sm">
          {list.isPending && <Loading size="inline" />}
          {list.isError && <RetryAlert text={t('addresses:loadFailed')} onRetry={list.refetch} />}
          {list.data?.length === 0 && (
            <EmptyState
              size="inline"
              icon={MapPin}
              title={t('addresses:empty')}
              description={t('addresses:emptyHint')}
            />
          )}
          {list.data?.map((address) => (
            <ChoiceRow
              key={address.address_id}
              label={addressName(address)}
              caption={address.label ? address.line : address.reference}
              selected={address.is_default}
              leading={<ToneIcon soft={!address.is_default} icon={MapPin} tone="primary" size="lg" />}
              onPress={() => choose(address)}
            />
          ))}
        </VStack>
      </Sheet>
      {AddressForm && <AddressForm editing={null} isOpen={adding} onClose={() => setAdding(false)} onSaved={close} />}
    </>
  );
}
