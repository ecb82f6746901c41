import type { ConfigWindow } from '@/api/types/configWindow';
import { formatTime } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { deliveryDay, windowOn, windowSpan } from '@/features/delivery/rules/deliveryTimes';

/** A delivery window on its day, and the text that says why it can't be chosen now, if so. */
export type DeliverySlot = ConfigWindow & { picked: string; refusedKey: ReturnType<typeof slotRefusal> };

function slotRefusal({ cutoff_at, full }: Pick<ConfigWindow, 'cutoff_at' | 'full'>, now: number) {
  if (Date.parse(cutoff_at) <= now) return 'checkout:windowClosed';
  return full ? 'checkout:windowFull' : null;
}

/** Today's windows come first. */
export const openableSlots = (windows: ConfigWindow[], now: number): DeliverySlot[] =>
  [...windows.filter(({ today }) => today), ...windows.filter(({ today }) => !today)].map((window) => ({
    ...window,
    picked: windowOn(window.delivers_on, window.code),
    refusedKey: slotRefusal(window, now),
  }));

export const firstOpenSlot = (slots: DeliverySlot[]) => slots.find(({ refusedKey }) => !refusedKey) ?? null;

/** The text for when every window is closed or full. */
export function noneLeftKey(slots: DeliverySlot[]) {
  if (!slots.length || firstOpenSlot(slots)) return null;
  return slots.some(({ refusedKey }) => refusedKey === 'checkout:windowFull')
    ? 'checkout:allFull'
    : 'checkout:allClosed';
}

export const slotRefusalCaption = (t: Translate, { refusedKey, cutoff_at }: DeliverySlot) =>
  refusedKey && t(refusedKey, { cutoff: formatTime(cutoff_at) });

/** For screen readers. */
export const slotSpoken = (t: Translate, { delivers_on, code }: DeliverySlot) =>
  joined(deliveryDay(t, delivers_on), windowSpan(t, code));
