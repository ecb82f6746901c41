import type { OpeningSpan } from '@/api/types/openingSpan';
import type { VendorDoor } from '@/api/types/vendorDoor';
import { formatDateTime, formatTime, weekdayOf } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import type { MembershipStage } from '@/features/vendor/money/rules/membershipStage';
import { spansOn } from '@/features/vendor/store/rules/weeklyHours';
import type { VENDOR_ICONS } from '@/shell/tabs/icons';
import type { Section } from '@/shell/tabs/sections';
import type { TextKey } from '@/texts/es';

type Shelf = 'sell' | 'store' | 'account';
type Counts = { messages?: number; returns?: number };
type VendorSection = { key: keyof typeof VENDOR_ICONS; label: TextKey; shelf?: Shelf; counts?: keyof Counts };

/** The tab that leads to all sections with a `shelf`. */
export const VENDOR_HUB = 'store';

/** Sections without a `shelf` are tabs; the others are rows of the store hub. */
export const VENDOR_SECTIONS: VendorSection[] = [
  { key: 'suborders', label: 'vendor:title' },
  { key: 'products', label: 'vendor:products.title' },
  { key: 'messages', label: 'nav:messages', counts: 'messages' },
  { key: 'settlements', label: 'settlements:title' },
  { key: VENDOR_HUB, label: 'vendor:hub.title' },
  { key: 'insights', label: 'vendor:insights.title', shelf: 'sell' },
  { key: 'offers', label: 'vendor:offers.title', shelf: 'sell' },
  { key: 'returns', label: 'vendor:returns.title', shelf: 'sell', counts: 'returns' },
  { key: 'hours', label: 'vendor:hours.title', shelf: 'store' },
  { key: 'membership', label: 'membership:title', shelf: 'store' },
  { key: 'profile', label: 'nav:profile', shelf: 'account' },
];

const VENDOR_SHELVES: { key: Shelf; label: TextKey }[] = [
  { key: 'sell', label: 'vendor:hub.sell' },
  { key: 'store', label: 'vendor:hub.store' },
  { key: 'account', label: 'auth:profile.account' },
];

const COUNT_LABELS = { messages: 'nav:messagesCount', returns: 'vendor:hub.returns' } as const;

export function vendorTabs(t: Translate, counts: Counts): (Section<VendorSection['key']> & { holds?: string[] })[] {
  const shelved = VENDOR_SECTIONS.filter(({ shelf }) => shelf);
  return VENDOR_SECTIONS.filter(({ shelf }) => !shelf).map((section) => {
    const { key, label } = section;
    if (key !== VENDOR_HUB) return { key, label: t(label), ...countOver(t, [section], counts) };
    return { key, label: t(label), holds: shelved.map((held) => held.key), ...countOver(t, shelved, counts) };
  });
}

/** The values beside the hub's rows; those not loaded yet are left out. */
export type HubFacts = {
  offers?: number;
  returns?: number;
  membership?: MembershipStage;
  week?: readonly OpeningSpan[];
  now: Date;
};

export const hubShelves = (t: Translate, facts: HubFacts) =>
  VENDOR_SHELVES.map(({ key, label }) => ({
    key,
    label: t(label),
    rows: VENDOR_SECTIONS.filter(({ shelf }) => shelf === key).map((section) => ({
      key: section.key,
      title: t(section.key === 'hours' ? 'vendor:hub.face' : section.label),
      caption: hubCaption(t, section.key, facts),
      ...countOver(t, [section], facts),
    })),
  }));

/** Whether the store is open, and until when. */
export function storeDoor(t: Translate, door: VendorDoor, week: readonly OpeningSpan[], now: Date) {
  if (!door.open_now) {
    const caption = door.opens_at ? t('vendor:closing.until', { moment: formatDateTime(door.opens_at) }) : undefined;
    return { open: false, label: t('vendor:hub.closed'), caption };
  }
  const closing = spansOn(week, weekdayOf(now))
    .map((span) => clockOn(now, span.closes_at))
    .find((closes) => closes > now);
  const label = closing ? t('vendor:hub.openUntil', { time: formatTime(closing) }) : t('vendor:hub.open');
  return { open: true, label };
}

function countOver(t: Translate, sections: VendorSection[], counts: Counts) {
  const kept = sections.flatMap(({ counts: kind }) => {
    const count = kind && counts[kind];
    return count ? [{ count, text: t(COUNT_LABELS[kind], { count }) }] : [];
  });
  if (!kept.length) return {};
  return {
    count: kept.reduce((sum, { count }) => sum + count, 0),
    countLabel: joined(...kept.map(({ text }) => text)),
  };
}

function hubCaption(t: Translate, section: string, { offers, returns, membership, week, now }: HubFacts) {
  switch (section) {
    case 'insights':
      return t('vendor:hub.insights');
    case 'offers':
      return offers === undefined ? undefined : t('vendor:hub.offers', { count: offers });
    case 'returns':
      if (returns === undefined) return undefined;
      return returns ? t('vendor:hub.returns', { count: returns }) : t('vendor:hub.noReturns');
    case 'hours':
      return week?.length ? openToday(t, week, now) : undefined;
    case 'membership':
      return membership && t(`membership:stage.${membership}`);
    default:
      return t('vendor:hub.profile');
  }
}

function openToday(t: Translate, week: readonly OpeningSpan[], now: Date) {
  const [first, second] = spansOn(week, weekdayOf(now)).map((span) => ({
    opens: formatTime(clockOn(now, span.opens_at)),
    closes: formatTime(clockOn(now, span.closes_at)),
  }));
  if (!first) return t('vendor:hub.closedToday');
  if (!second) return t('vendor:hub.today', first);
  return t('vendor:hub.todaySplit', { ...first, reopens: second.opens, recloses: second.closes });
}

function clockOn(day: Date, clock: string) {
  const [hours, minutes] = clock.split(':').map(Number);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate(), hours, minutes);
}
