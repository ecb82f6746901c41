import { randomUUID } from 'node:crypto';

import type { EmissionPoint } from '../../src/api/types/emissionPoint';
import type { Establishment } from '../../src/api/types/establishment';
import { openPoints, pointsOf, seriesOf } from '../books/issuer';
import { signalStaff } from '../books/signals';
import type { Db } from '../db';
import { found, need, Refusal, refusal, type Handlers } from '../handler';
import type { User } from '../people';

export const handlers: Handlers = {
  readInvoicingIssuer({ db, user }) {
    need(user, 'invoices.read');
    return found(db.invoicing.issuer);
  },
  writeInvoicingIssuer({ db, user, body }) {
    need(user, 'invoices.manage');
    db.invoicing.issuer = { ...body, updated_at: db.clock.text() };
    return db.invoicing.issuer;
  },

  listInvoicingEstablishments({ db, user }) {
    need(user, 'invoices.read');
    return [...db.establishments.values()].sort(byCode);
  },
  openInvoicingEstablishment({ db, user, body }) {
    need(user, 'invoices.manage');
    checkCode([...db.establishments.values()], body);
    return saveEstablishment(db, { ...body, establishment_id: randomUUID(), active: true, points: [] });
  },
  editInvoicingEstablishment: ({ db, user, path, body }) =>
    saveEstablishment(db, { ...establishmentFor(db, user, path), ...body }),

  openInvoicingPoint({ db, user, path, body }) {
    const establishment = establishmentFor(db, user, path);
    checkCode(establishment.points, body);
    return saveEstablishment(
      db,
      withPoint(establishment, { ...body, emission_point_id: randomUUID(), active: true, sequences: [] }),
    );
  },
  editInvoicingPoint({ db, user, path, body }) {
    const { establishment, point } = pointFor(db, user, path);
    return saveEstablishment(db, withPoint(establishment, { ...point, ...body }));
  },
  continueInvoicingSeries({ db, user, path, body: { kind, next_number } }) {
    const { id, establishment, point } = pointFor(db, user, path);
    const issued = [...db.vouchers.values()].filter((one) => one.point_id === id && one.kind === kind);
    if (issued.some(({ number }) => Number(number.slice(-9)) >= next_number)) throw new Refusal(409, 'Issued already');
    seriesOf(point, kind).next_number = next_number;
    return saveEstablishment(db, establishment);
  },
};

type Coded = { code: string };

const byCode = (one: Coded, other: Coded) => one.code.localeCompare(other.code);

function checkCode(others: Coded[], { code }: Coded) {
  if (others.some((one) => one.code === code)) throw new Refusal(409, 'The code is taken');
}

function establishmentFor(db: Db, user: User, { establishment_id }: { establishment_id: string }) {
  need(user, 'invoices.manage');
  return found(db.establishments.get(establishment_id));
}

function pointFor(db: Db, user: User, { emission_point_id }: { emission_point_id: string }) {
  need(user, 'invoices.manage');
  return found(pointsOf(db).find(({ id }) => id === emission_point_id));
}

const withPoint = (establishment: Establishment, point: EmissionPoint) => ({
  ...establishment,
  points: [...establishment.points.filter(({ code }) => code !== point.code), point].sort(byCode),
});

/** Saves an establishment. Refuses a second open emission point for the online shop. */
function saveEstablishment(db: Db, changed: Establishment) {
  const id = changed.establishment_id;
  const here = changed.points.filter(({ active, channel }) => changed.active && active && channel === 'online');
  const elsewhere = openPoints(db, 'online').filter(({ establishment }) => establishment.establishment_id !== id);
  if (here.length + elsewhere.length > 1) throw refusal(409, 'online_taken');
  db.establishments.set(id, changed);
  signalStaff(db, 'admin_invoices', id);
  signalStaff(db, 'counter_sale', id);
  return changed;
}
