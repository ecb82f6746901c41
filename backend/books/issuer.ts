import type { CertificateProblem } from '../../src/api/types/certificateProblem';
import type { DocumentKind } from '../../src/api/types/documentKind';
import type { EmissionChannel } from '../../src/api/types/emissionChannel';
import type { EmissionPoint } from '../../src/api/types/emissionPoint';
import type { Establishment } from '../../src/api/types/establishment';
import type { Issuer } from '../../src/api/types/issuer';
import type { SriMode } from '../../src/api/types/sriMode';
import { DAY } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';

/** Tests set all fields except `issuer`. They apply to a voucher the next time that it is sent. */
export type Invoicing = {
  issuer: Issuer | null;
  mode: SriMode;
  certificate_until: string;
  certificate_problem: CertificateProblem | null;
  /** Whether the tax authority doesn't answer. */
  silent: boolean;
  mail_server: 'working' | 'failing' | 'missing';
};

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
  const unused = { emission_point_id: fixedId('point-closed'), code: '002', active: false, sequences: [] };
  places[1]!.points.push({ ...unused, channel: 'counter' });
  const invoicing: Invoicing = {
    issuer,
    mode: 'simulated',
    certificate_until: new Date(Date.now() + 400 * DAY).toISOString(),
    certificate_problem: null,
    silent: false,
    mail_server: 'working',
  };
  return { invoicing, establishments: new Map(places.map((one) => [one.establishment_id, one])) };
}

/** All emission points. One is open if its establishment is open, too. */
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

/** Takes the next number of a series. */
export function takeNumber(db: Db, pointId: string, kind: DocumentKind) {
  const { point, number } = pointOf(db, pointId);
  return `${number}-${String(seriesOf(point, kind).next_number++).padStart(9, '0')}`;
}

/** A new series begins at 1. */
export function seriesOf({ sequences }: EmissionPoint, kind: DocumentKind) {
  if (!sequences.some((one) => one.kind === kind)) sequences.push({ kind, next_number: 1 });
  return sequences.find((one) => one.kind === kind)!;
}

const place = (code: string, name: string, channel: EmissionChannel): Establishment => ({
  establishment_id: fixedId(`establishment-${code}`),
  code,
  name,
  address: ADDRESS,
  active: true,
  points: [{ emission_point_id: pointIds[channel], code: '001', channel, active: true, sequences: [] }],
});
