import { dateFormat } from '@/core/format/locale';
import { translate, type Translate } from '@/core/format/translation';

/** A moment, or a calendar date such as "2024-03-01", which is the same day in every zone. */
export type DateValue = Date | string;
type TimeZone = string | null | undefined;
type Instant = string | null | undefined;

export const A_DAY = 86_400_000;
const MONDAY = Date.UTC(2024, 0, 1);
const NO_BREAK_SPACE = '\u00a0';

const DAY_MONTH = { day: 'numeric', month: 'short' } as const;
const YEAR = { year: 'numeric' } as const;
// Spelled out, since older phones' engines know no date styles.
const MEDIUM = { ...DAY_MONTH, ...YEAR } as const;

const SPANS = [
  ['since.year', 365 * A_DAY],
  ['since.month', 30 * A_DAY],
  ['since.day', A_DAY],
  ['since.hour', 3_600_000],
  ['since.minute', 60_000],
] as const;

/** What can't be read as a date is written as an empty text, here and below. */
export const formatDate = (value: DateValue, timeZone?: TimeZone) => written(value, MEDIUM, timeZone);

export const formatDayMonth = (value: DateValue, timeZone?: TimeZone) => written(value, DAY_MONTH, timeZone);

/** With its year only if that isn't the present one. */
export function formatDay(value: DateValue, now = new Date(), timeZone?: TimeZone) {
  const zone = isCalendarDate(value) ? null : timeZone;
  const format = written(value, YEAR, zone) === written(now, YEAR, zone) ? formatDayMonth : formatDate;
  return format(value, zone);
}

export const formatDayOfMonth = (value: DateValue) => written(value, { day: 'numeric' });

export const formatShortWeekday = (value: DateValue) => written(value, { weekday: 'short' });

export const formatShortMonth = (value: DateValue) => written(value, { month: 'short' });

/** January is 1. */
export const formatMonthYear = (year: number, month: number) =>
  written(new Date(year, month - 1), { month: 'long', ...YEAR });

/** Monday is 0. */
export const formatWeekday = (weekday: number) =>
  written(new Date(MONDAY + weekday * A_DAY), { weekday: 'long' }, 'UTC');

export function formatTime(value: DateValue) {
  const date = dateOf(value);
  if (!isReadable(date)) return '';
  const minute = String(date.getMinutes()).padStart(2, '0');
  return unbroken(translate('clock.time', { ...onTwelveHours(date.getHours()), minute }));
}

/** 24 is midnight, as 0 is. */
export const formatHourOfDay = (hour: number) => unbroken(translate('clock.hour', onTwelveHours(hour % 24)));

export function formatDateTime(value: DateValue) {
  const date = formatDate(value);
  return date && translate('clock.dateTime', { date, time: formatTime(value) });
}

/** For a time at the end of a sentence, which brings its own full stop after "p. m.". */
export const withoutStop = (time: string) => time.replace(/\.$/, '');

/** How long ago or ahead, in words. A text that is to age on the screen is given a `now` that ticks. */
export function formatRelativeTime(value: DateValue, now: Date | number = Date.now()) {
  const distance = dateOf(value).getTime() - Number(now);
  if (isNaN(distance)) return '';
  const length = Math.abs(distance);
  const span = SPANS.find(([, unit]) => length >= unit);
  if (!span) return translate('since.now');
  const amount = translate(span[0], { count: Math.round(length / span[1]) });
  return translate(distance < 0 ? 'since.past' : 'since.ahead', { amount });
}

export const offerEnds = (t: Translate, end: DateValue, timeZone?: TimeZone) =>
  t('product:offerUntil', { date: formatDay(end, new Date(), timeZone) });

/** Whether something that still runs ends before midnight. */
export function endsToday(end: string | null | undefined, now: Date | number, timeZone?: TimeZone) {
  const last = new Date(end ?? '');
  return last > now && formatDate(last, timeZone) === formatDate(new Date(now), timeZone);
}

/** When the day of a date begins on this device, or the day so many days later; not every day has 24 hours. */
export const atMidnight = (date: Date, later = 0) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + later).getTime();

/** Whole days on the calendar: tomorrow is 1, however late it is now. */
export const daysUntil = (value: DateValue, now = new Date()) =>
  Math.round((atMidnight(dateOf(value)) - atMidnight(now)) / A_DAY); // a day may have 23 or 25 hours

/** Monday is 0. */
export const weekdayOf = (date: Date) => (date.getDay() + 6) % 7;

/** The day that a date falls on here, such as "2024-03-01". */
export const calendarDay = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')).join('-');

/** What a date field shows of a moment. */
export function instantDay(instant: string | null | undefined) {
  const date = new Date(instant ?? '');
  return isReadable(date) ? calendarDay(date) : '';
}

/** The first and the last moment of a day picked in a date field, as the backend takes them. */
export const dayOpening = (day: string) => instantOf(day, '00:00:00');
export const dayClosing = (day: string) => instantOf(day, '23:59:59');

/** In milliseconds; not a number when there is none that can be read. */
export const momentOf = (instant: Instant) => Date.parse(instant ?? '');

/** The first that is still to come, in milliseconds. */
export function nextInstant(instants: Instant[], now: number) {
  const ahead = instants.map(momentOf).filter((moment) => moment > now);
  return ahead.length ? Math.min(...ahead) : null;
}

/** A time of day on 24 hours, such as "09:30". */
export const isClock = (text: string) => /^([01]\d|2[0-3]):[0-5]\d$/.test(text);

/** Without the seconds that the backend may add. */
export const shortClock = (text: string) => text.slice(0, 5);

/** Puts the colon while the digits are typed. */
export const typedClock = (text: string) =>
  text
    .replace(/\D/g, '')
    .slice(0, 4)
    .replace(/^(..)(?=.)/, '$1:');

const isCalendarDate = (value: DateValue) => typeof value === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(value);

/** A calendar date is read as its midnight on this device. */
export const dateOf = (value: DateValue) => new Date(isCalendarDate(value) ? `${String(value)}T00:00:00` : value);

const isReadable = (date: Date) => !isNaN(date.getTime());

function written(value: DateValue, fields: Intl.DateTimeFormatOptions, timeZone?: TimeZone) {
  const date = dateOf(value);
  if (!isReadable(date)) return '';
  return dateFormat({ ...fields, timeZone: isCalendarDate(value) ? undefined : (timeZone ?? undefined) }).format(date);
}

const onTwelveHours = (hour: number) => ({
  hour: hour % 12 || 12,
  period: translate(hour < 12 ? 'clock.am' : 'clock.pm'),
});

const unbroken = (text: string) => text.replace(/ /g, NO_BREAK_SPACE);

function instantOf(day: string, time: string) {
  const date = new Date(`${day}T${time}`);
  return isReadable(date) ? date.toISOString() : null;
}
