import type { Milestone } from '@/api/types/milestone';
import type { Stage } from '@/api/types/stage';
import { atMidnight, calendarDay } from '@/core/dates';
import { translate as t } from '@/core/translation';
import { milestoneSteps, standingOf } from '@/features/orders/rules/tracking';

const dayIn = (days: number) => calendarDay(new Date(atMidnight(new Date(), days)));
const SOON = { from_minutes: 10, to_minutes: 20 };

type Case = { stage: Stage; day?: number; estimate?: typeof SOON; single?: boolean };

test.each<[Case, string, string]>([
  [{ stage: 'waiting_for_courier' }, 'En preparación', 'Buscamos un motorizado para tu pedido.'],
  [{ stage: 'preparing' }, 'En preparación', 'Sale cuando esté listo.'],
  [{ stage: 'on_route' }, 'Recogiendo el pedido', 'Todavía no sabemos a qué hora llega.'],
  [{ stage: 'waiting_for_courier', day: 1 }, 'Mañana', 'Sale cuando la tienda lo tenga listo.'],
  [{ stage: 'waiting_for_courier', day: 1, single: true }, 'Mañana', 'Sale cuando esté listo.'],
  [{ stage: 'consolidated', day: 1, estimate: SOON }, '10 a 20 min', 'para que llegue a tu puerta'],
  [{ stage: 'cancelled', day: 1 }, 'Cancelado', 'Este pedido ya no sale.'],
  [{ stage: 'failed', estimate: SOON }, 'No se pudo entregar', 'No pudimos entregártelo.'],
])('%j stands as "%s"', ({ stage, day = 0, estimate = null, single = false }, headline, caption) => {
  const tracking = { stage, estimate, milestones: [] };
  expect(standingOf(t, tracking, { delivery_date: dayIn(day) }, single)).toEqual({ headline, caption });
});

test('a single shop names no store in its milestones', () => {
  const milestones: Milestone[] = [
    { kind: 'confirmed', place_name: 'Sol', done: true, at: null },
    { kind: 'picked_up', place_name: 'Sol', done: false, at: null },
  ];
  const titles = (single: boolean) => milestoneSteps(t, milestones, single).map(({ title }) => title);
  expect(titles(false)).toEqual(['Sol confirmó tu pedido', 'Recogido en Sol']);
  expect(titles(true)).toEqual(['Pedido confirmado', 'Pedido recogido']);
});
