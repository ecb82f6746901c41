import MapPin from 'lucide-react-native/icons/map-pin';
import Plus from 'lucide-react-native/icons/plus';

import type { Address } from '@/api/types/address';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { useAddressBook } from '@/features/addresses/model/useAddressBook';
import { AddressFormModal } from '@/features/addresses/parts/AddressFormModal';
import { addressName } from '@/features/addresses/rules/labels';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { ListBody } from '@/ui/lists/ListBody';
import { RowActions } from '@/ui/lists/RowActions';

export function AddressBook(place: ScreenPlace) {
  const { t } = useTranslation();
  const { list, makeDefault, failure, edit, form, removing, askToRemove, removal } = useAddressBook();

  return (
    <Screen
      {...place}
      title={t('addresses:title')}
      measure="form"
      failure={failure}
      actions={<ActionButton icon={Plus} label={t('addresses:add')} onPress={() => edit(null)} />}
    >
      <ListBody
        list={list}
        items={list.data}
        failed={t('addresses:loadFailed')}
        empty={{ icon: MapPin, title: t('addresses:empty'), description: t('addresses:emptyHint') }}
      >
        {(addresses) => (
          <RowGroup>
            {addresses.map((address) => (
              <AddressRow
                key={address.address_id}
                address={address}
                onMakeDefault={() => makeDefault(address)}
                onEdit={() => edit(address)}
                onDelete={() => askToRemove(address)}
              />
            ))}
          </RowGroup>
        )}
      </ListBody>
      <AddressFormModal {...form} />
      <ConfirmModal
        {...removal}
        destructive
        title={t('addresses:deleteTitle')}
        about={removing && joined(removing.label, removing.line)}
        message={t('addresses:deleteMessage')}
        confirmLabel={t('delete')}
      />
    </Screen>
  );
}

type RowProps = {
  address: Address;
  onMakeDefault: () => unknown;
  onEdit: () => void;
  onDelete: () => void;
  last?: boolean;
};

function AddressRow({ address, onMakeDefault, onEdit, onDelete, last }: RowProps) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={addressName(address)}
      leading={<ToneIcon soft icon={MapPin} tone="primary" size="lg" />}
      subtitle={
        <VStack className="items-start gap-sm">
          <Caption>{joined(address.line, address.reference)}</Caption>
          {address.is_default ? (
            <StatusBadge variant="soft" tone="primary" label={t('addresses:default')} />
          ) : (
            <ActionButton
              size="sm"
              tone="secondary"
              label={t('addresses:makeDefault')}
              onPress={onMakeDefault}
              className="max-w-full px-md"
            />
          )}
        </VStack>
      }
      trailing={<RowActions stacked onEdit={onEdit} onDelete={onDelete} />}
    />
  );
}
