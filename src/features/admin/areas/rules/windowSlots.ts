import type { AreaWindow } from '@/api/types/areaWindow';
import { DeliveryWindow } from '@/api/types/deliveryWindow';
import { isClock, shortClock } from '@/core/format/dates';

/** A row of the windows' editor, with its times as they are typed. */
export type WindowSlot = { kind: DeliveryWindow; on: boolean; cutoff: string; starts: string; ends: string };

export const OFFERED_WINDOWS = Object.values(DeliveryWindow).filter((kind) => kind !== 'midday' && kind !== 'evening');

export const slotsFrom = (windows: AreaWindow[], kinds: DeliveryWindow[]) =>
  kinds.map((kind): WindowSlot => {
    const offered = windows.find((one) => one.kind === kind);
    return {
      kind,
      on: offered !== undefined,
      cutoff: shortClock(offered?.cutoff ?? ''),
      starts: shortClock(offered?.starts_at ?? ''),
      ends: shortClock(offered?.ends_at ?? ''),
    };
  });

export const slotHolds = ({ on, cutoff, starts, ends }: WindowSlot) =>
  !on || ([cutoff, starts, ends].every(isClock) && starts < ends);

export const scheduleHolds = (slots: WindowSlot[]) => slots.every(slotHolds);

export const windowsFrom = (slots: WindowSlot[]): AreaWindow[] =>
  slots
    .filter(({ on }) => on)
    .map(({ kind, cutoff, starts, ends }) => ({ kind, cutoff, starts_at: starts, ends_at: ends }));
