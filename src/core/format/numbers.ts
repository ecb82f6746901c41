import { numberFormat } from '@/core/format/locale';
import { translate } from '@/core/format/translation';

export const formatNumber = (value: number, decimals = 2) =>
  numberFormat({ maximumFractionDigits: decimals }).format(value);

export const formatRating = (value: number) => formatNumber(value, 1);

/** 12.5 means 12.5 %. */
export const formatPercent = (value: string | number, decimals = 1) =>
  numberFormat({ style: 'percent', maximumFractionDigits: decimals }).format(Number(value) / 100);

/** With a plus sign if it is positive. */
export function formatChange(value: number) {
  const text = formatNumber(value, 3);
  return value > 0 ? translate('number.plus', { value: text }) : text;
}

export function formatBytes(size: number) {
  const units = ['B', 'kB', 'MB', 'GB', 'TB'];
  let step = 0;
  while (size >= 1024 && step < units.length - 1) {
    size /= 1024;
    step += 1;
  }
  return `${formatNumber(size, step ? 1 : 0)} ${units[step]}`;
}

export function typedCount(text: string) {
  const digits = text.replace(/\D/g, '');
  return digits ? Number(digits) : null;
}
