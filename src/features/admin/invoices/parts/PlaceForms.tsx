import type { FieldPath } from 'react-hook-form';

import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Text } from '@/design/Text';
import type { Places } from '@/features/admin/invoices/model/usePlaces';
import { channelOptions, establishmentTitle, kindOptions, pointTitle } from '@/features/invoicing/rules/issuer';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountField } from '@/ui/fields/CountField';
import { SwitchEntry, TextEntry } from '@/ui/fields/Entries';
import { FormField } from '@/ui/fields/FormField';
import type { Fields } from '@/ui/model/useEditor';

export function PlaceForms({ places: { adding, editing, addingPoint, continuing } }: { places: Places }) {
  const { t } = useTranslation();
  return (
    <>
      <FormModal {...adding.modal} title={t('invoicing:places.add')}>
        <Code {...adding.fields} />
        <NameAndAddress {...adding.fields} />
      </FormModal>
      <FormModal {...editing.modal} title={editing.subject ? establishmentTitle(t, editing.subject) : ''}>
        <NameAndAddress {...editing.fields} />
        <SwitchEntry {...editing.fields} name="active" label={t('invoicing:places.active')} />
      </FormModal>
      <PointForm {...addingPoint} />
      <SeriesForm {...continuing} />
    </>
  );
}

function PointForm({ modal, fields, subject }: Places['addingPoint']) {
  const { t } = useTranslation();
  return (
    <FormModal {...modal} title={t('invoicing:places.addPoint')}>
      {subject && <Text className="text-app-text-muted">{joined(establishmentTitle(t, subject), subject.name)}</Text>}
      <Code {...fields} />
      <FormField
        {...fields}
        name="channel"
        label={t('invoicing:places.channel')}
        render={({ value, onChange }) => (
          <SegmentedControl segments={channelOptions(t)} active={value} onSelect={onChange} />
        )}
      />
    </FormModal>
  );
}

function SeriesForm({ modal, fields, subject, edit }: Places['continuing']) {
  const { t } = useTranslation();
  return (
    <FormModal {...modal} title={t('invoicing:places.continueSeries')}>
      {subject && (
        <Text className="text-app-text-muted">
          {joined(establishmentTitle(t, subject.establishment), pointTitle(t, subject.point))}
        </Text>
      )}
      <FormField
        {...fields}
        name="kind"
        label={t('invoicing:places.series')}
        render={({ value }) => (
          <SegmentedControl
            segments={kindOptions(t)}
            active={value}
            onSelect={(kind) => subject && edit({ ...subject, kind })}
          />
        )}
      />
      <FormField
        {...fields}
        name="next_number"
        label={t('invoicing:places.nextNumber')}
        hint={t('invoicing:places.continueSeriesHint')}
        render={({ value, onChange }) => <CountField value={value} onChange={(number) => onChange(number ?? 0)} />}
      />
    </FormModal>
  );
}

function Code<Draft extends { code: string }>(fields: Fields<Draft>) {
  const { t } = useTranslation();
  return (
    <TextEntry
      {...fields}
      kind="integer"
      name={'code' as FieldPath<Draft>}
      label={t('invoicing:places.code')}
      hint={t('invoicing:places.codeHint')}
    />
  );
}

function NameAndAddress<Draft extends { name: string; address: string }>(fields: Fields<Draft>) {
  const { t } = useTranslation();
  return (
    <>
      <TextEntry {...fields} name={'name' as FieldPath<Draft>} label={t('invoicing:places.name')} />
      <TextEntry {...fields} name={'address' as FieldPath<Draft>} label={t('invoicing:places.address')} />
    </>
  );
}
