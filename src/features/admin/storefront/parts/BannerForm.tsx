import { useWatch } from 'react-hook-form';

import { useGetAdminProduct } from '@/api/admin-catalogue/admin-catalogue';
import type { Banner } from '@/api/types/banner';
import { BannerTargetKind } from '@/api/types/bannerTargetKind';
import { useTranslation } from '@/core/format/translation';
import { PeriodFields } from '@/features/admin/parts/PeriodFields';
import { useActiveCategories, usePickableProducts } from '@/features/admin/storefront/model/usePickable';
import type { BannerDraft } from '@/features/admin/storefront/rules/banners';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountEntry, SwitchEntry, TextEntry } from '@/ui/fields/Entries';
import { FormField } from '@/ui/fields/FormField';
import { LabelledField } from '@/ui/fields/LabelledField';
import { SelectField } from '@/ui/fields/SelectField';
import type { Editor } from '@/ui/model/useEditor';

const TARGETS = {
  category: 'admin:storefront.aCategory',
  product: 'admin:storefront.aProduct',
  url: 'admin:storefront.anAddress',
} as const;

export function BannerForm({ editor: { subject, fields, fill, modal } }: { editor: Editor<Banner, BannerDraft> }) {
  const { t } = useTranslation();
  const target = useWatch({ control: fields.control, name: 'target' });
  const chosen = useWatch({ control: fields.control, name: 'target_id' });
  const { products, search } = usePickableProducts();
  const records = { category: useActiveCategories(), product: products };
  const ofProduct = target === 'product';
  const product = useGetAdminProduct(chosen ?? '', { query: { enabled: ofProduct && !!chosen } }).data;

  return (
    <FormModal {...modal} title={t(subject ? 'admin:storefront.editBanner' : 'admin:storefront.newBanner')}>
      <TextEntry {...fields} name="title" label={t('admin:storefront.bannerTitle')} />
      <TextEntry {...fields} name="subtitle" label={t('admin:storefront.bannerSubtitle')} />
      <LabelledField label={t('admin:storefront.opens')}>
        <SegmentedControl
          segments={Object.values(BannerTargetKind).map((key) => ({ key, label: t(TARGETS[key]) }))}
          active={target}
          onSelect={(kind) => fill({ target: kind, target_id: null, target_url: null })}
        />
      </LabelledField>
      {target === 'url' ? (
        <TextEntry
          {...fields}
          name="target_url"
          label={t(TARGETS.url)}
          placeholder={t('admin:storefront.addressHint')}
        />
      ) : (
        <FormField
          key={target}
          {...fields}
          name="target_id"
          label={t(TARGETS[target])}
          render={({ value, onChange }) => (
            <SelectField
              searchable
              value={value ?? ''}
              options={records[target].map(({ id, name }) => ({ value: id, label: name }))}
              search={ofProduct ? search : undefined}
              chosenLabel={ofProduct ? product?.name : undefined}
              onChange={onChange}
            />
          )}
        />
      )}
      <PeriodFields {...fields} startLabel={t('admin:storefront.from')} endLabel={t('admin:storefront.until')} />
      <CountEntry {...fields} name="position" label={t('position')} emptied={0} />
      <SwitchEntry {...fields} name="active" label={t('visible')} />
    </FormModal>
  );
}
