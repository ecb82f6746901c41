import type { DocumentKind } from '../../src/api/types/documentKind';
import type { EmissionChannel } from '../../src/api/types/emissionChannel';
import type { Establishment } from '../../src/api/types/establishment';
import type { Issuer } from '../../src/api/types/issuer';
import type { Db } from '../db';
import { fixedId } from '../fixedId';

type Invoicing = { issuer: Issuer | null; mail_server: 'working' | 'failing' | 'missing' };

const ADDRESS = 'Av. Bolívar 412 y Sucre, Zoro, Ecuador';

export const pointIds = { online: fixedId('point-online'), counter: fixedId('point-counter') };

export function tables() {
  const issuer: Issuer = {
    legal_name: 'Varelo Comercio Local S.A.S.',
    trade_name: 'Varelo',
    ruc: '1792345678001',
    head_office_address: ADDRESS,
    keeps_accounts: true,
    regime: 'general',
    updated_at: '2026-01-15T15:00:00.000Z',
  };
  const places = [place('001', 'Matriz', 'online'), place('002', 'Local Bolívar', 'counter')];
  return {
    invoicing: { issuer, mail_server: 'working' } as Invoicing,
    establishments: new Map(places.map((one) => [one.establishment_id, one])),
  };
}

/** Every emission point, with how its numbers begin; it is open while its establishment is too. */
export const pointsOf = (db: Db) =>
  [...db.establishments.values()].flatMap((establishment) =>
    establishment.points.map((point) => ({
      id: point.emission_point_id,
      point,
      establishment,
      number: `${establishment.code}-${point.code}`,
      open: establishment.active && point.active,
    })),
  );

export const openPoints = (db: Db, channel: EmissionChannel) =>
  pointsOf(db).filter(({ open, point }) => open && point.channel === channel);

export const pointOf = (db: Db, id: string) => pointsOf(db).find((one) => one.id === id)!;

/** The series moves on. */
export function takeNumber(db: Db, pointId: string, kind: DocumentKind) {
  const { point, number } = pointOf(db, pointId);
  if (!point.sequences.some((one) => one.kind === kind)) point.sequences.push({ kind, next_number: 1 });
  const series = point.sequences.find((one) => one.kind === kind)!;
  return `${number}-${String(series.next_number++).padStart(9, '0')}`;
}

const place = (code: string, name: string, channel: EmissionChannel): Establishment => ({
  establishment_id: fixedId(`establishment-${code}`),
  code,
  name,
  address: ADDRESS,
  active: true,
  points: [{ emission_point_id: pointIds[channel], code: '001', channel, active: true, sequences: [] }],
});
