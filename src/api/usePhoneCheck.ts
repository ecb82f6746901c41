import { useEffect, useState } from 'react';

import { useReadConfig } from '@/api/config/config';
import { useReadPhoneCheck, useSimulatePhoneCheck, useStartPhoneCheck } from '@/api/phone-check/phone-check';
import type { PhoneCheckStart } from '@/api/types/phoneCheckStart';
import { onActive } from '@/core/appState';
import type { Translate } from '@/core/format/translation';
import { useFailure } from '@/core/server/useFailure';
import { useSession } from '@/core/session/SessionProvider';

/** Proves the user's phone number by a WhatsApp message that is sent from it. */
export function usePhoneCheck(t: Translate) {
  const { user, refreshUser } = useSession();
  const { data: config } = useReadConfig();
  const starting = useStartPhoneCheck();
  const simulating = useSimulatePhoneCheck();
  const [started, setStarted] = useState<PhoneCheckStart | null>(null);
  const failure = useFailure(t('auth:phoneCheck.failed.other'), {
    byStatus: { 409: t('auth:phoneCheck.failed.conflict'), 429: t('auth:phoneCheck.failed.tooMany') },
  });

  const phone = user?.phone;
  const verified = !!phone && user.phone_verified;
  const asked = !verified && started?.phone === phone ? started : null;
  const { data: check, dataUpdatedAt, refetch } = useReadPhoneCheck({ query: { enabled: !!asked } });
  const arrived = !!asked && !!check?.verified;

  // After half a minute in the chat, the cached answer still counts as fresh: refetch it anyway.
  const waiting = !!asked;
  useEffect(() => {
    if (waiting) return onActive(() => void refetch());
  }, [waiting, refetch]);

  // Runs at every answer: one about a former number may have been `verified`, too.
  useEffect(() => {
    if (arrived) void refreshUser().catch(() => null);
  }, [arrived, dataUpdatedAt, refreshUser]);

  return {
    needed: !!config?.phone_checks && !!phone && !verified,
    verified,
    /** The code to send; null once it can't prove the current number any more. */
    asked,
    start: () =>
      failure.attempt(async () => {
        const begun = await starting.mutateAsync();
        setStarted(begun);
        if (begun.phone !== phone) await refreshUser(); // the number was changed on another device
      }),
    simulate: async () => {
      const simulated = await failure.attempt(() => simulating.mutateAsync());
      if (simulated) await refreshUser().catch(() => null);
    },
    busy: starting.isPending || simulating.isPending,
    failure: failure.text,
  };
}

/** Opens the chat with the message filled in. */
export const whatsappLink = (t: Translate, { chat_url, code }: PhoneCheckStart) =>
  chat_url ? `${chat_url}?${String(new URLSearchParams({ text: t('auth:phoneCheck.message', { code }) }))}` : null;
