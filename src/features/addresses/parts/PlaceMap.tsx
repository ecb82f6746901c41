import type { ReactNode } from 'react';

import { useTranslation } from '@/core/format/translation';
import type { PlaceForm } from '@/features/addresses/model/usePlaceForm';
import { MapCanvas } from '@/ui/map/MapCanvas';

/** The map on which the customer places the pin. */
export function PlaceMap({ form, overlay }: { form: PlaceForm; overlay?: ReactNode }) {
  const { t } = useTranslation();
  return (
    <MapCanvas
      draggable
      drawing={form.drawing}
      placeholderLabel={t('maps:loading')}
      bounds={form.opensOn}
      pick={form.point}
      onPick={form.place}
      overlay={overlay}
    />
  );
}
