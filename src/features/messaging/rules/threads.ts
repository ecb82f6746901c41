import type { ChatThread } from '@/api/types/chatThread';
import { formatTime } from '@/core/format/dates';
import { dayLabel, recencyOf } from '@/core/format/dayGroups';
import type { Translate } from '@/core/format/translation';
import { queriesUnder } from '@/core/server/queriesUnder';

export const threadQueries = queriesUnder('/api/threads');

/** The last message, as every list of conversations has it. */
export type LastLine = Pick<ChatThread, 'preview' | 'preview_mine' | 'preview_notice' | 'last_message_at'>;

export const accountName = (t: Translate, name: string | null, erased = false) =>
  erased || name === null ? t('closedAccount') : name;

export const threadTitle = (t: Translate, { title, erased }: ChatThread) =>
  accountName(t, title ?? t('support:title'), erased);

export function threadCaption(t: Translate, { subject, kind, last_message_at }: ChatThread) {
  if (subject) return subject.product_name;
  if (kind === 'support') return t('support:askForHelpHint');
  return last_message_at ? null : t('messages:none');
}

export function previewOf(t: Translate, { preview, preview_mine, preview_notice }: LastLine) {
  if (!preview) return null;
  if (preview_notice) return t('messages:answered', { product: preview });
  return preview_mine ? t('messages:mine', { text: preview }) : preview;
}

/** The time of day if the last message is from today, otherwise its day. */
export function lastMessageTime(t: Translate, { last_message_at: at }: LastLine) {
  if (!at) return null;
  return recencyOf(at) === 'today' ? formatTime(at) : dayLabel(t, at);
}
