import type { StreetAt } from '@/api/types/streetAt';
import type { Translate } from '@/core/format/translation';
import type { GeoPoint } from '@/core/geo';
import { apiStatus } from '@/core/server/failure';
import { queriesUnder } from '@/core/server/queriesUnder';

/** A point on the map, with the street and the reference by which a courier finds it. */
export type PlaceDraft = GeoPoint & { line: string; reference: string };

export const addressQueries = queriesUnder('/api/addresses');

/** The text below the map. */
export function standing(point: GeoPoint | null, outside: boolean) {
  if (!point) return { standing: 'missing', key: 'addresses:form.locationHint' } as const;
  if (outside) return { standing: 'outside', key: 'addresses:outside' } as const;
  return { standing: 'ready', key: 'addresses:form.located' } as const;
}

export function addressFailureKey(failure: unknown) {
  if (apiStatus(failure) === 409) return 'addresses:outside';
  return apiStatus(failure) === 422 ? 'addresses:incomplete' : 'addresses:saveFailed';
}

/** "Sucre y Tarqui"; empty if no street is known. */
export const cornerLine = ({ street, cross }: StreetAt, t: Translate) =>
  street && cross ? t('addresses:form.corner', { street, cross }) : (street ?? '');

/** Splits a typed corner into its two streets. */
export function cornerSearch(line: string, t: Translate) {
  const [street = '', ...rest] = line.toLowerCase().split(t('addresses:form.cornerJoiner').toLowerCase());
  return { street: street.trim(), cross: rest.join(' ').trim() };
}
