import { router } from 'expo-router';
import Bell from 'lucide-react-native/icons/bell';
import { useEffect } from 'react';

import { resumeRealtime } from '@/core/server/realtime';
import { useSession } from '@/core/session/SessionProvider';
import { enroll, withdraw } from '@/shell/notices/enrolment';
import { noticeHref } from '@/shell/notices/noticeHref';
import { onNotice, onNoticeTapped } from '@/shell/notices/phoneNotices';
import { useToast } from '@/ui/model/ToastHost';

/** Rendered after the screens, since a notice can only open one that is there. */
export function PushNotices() {
  usePushNotices();
  useOpenedNotices();
  useForegroundNotices();
  return null;
}

function usePushNotices() {
  const { status, user } = useSession();
  const id = user?.id;
  useEffect(() => {
    if (id) enroll();
    else if (status === 'signedOut') withdraw();
  }, [status, id]);
}

/** A phone may report the same tap twice. */
const opened = new Set<string>();

function useOpenedNotices() {
  useEffect(
    () =>
      onNoticeTapped(({ id, data }) => {
        const href = noticeHref(data);
        if (href && !opened.has(id)) router.push(href);
        opened.add(id);
      }),
    [],
  );
}

function useForegroundNotices() {
  const { notify } = useToast();
  useEffect(
    () =>
      onNotice(({ title, body, data }) => {
        resumeRealtime({ anew: true }); // the realtime channel should have signalled the same change, and may be dead
        const text = body ?? title;
        const href = noticeHref(data);
        if (!text) return;
        notify({
          text,
          title: (body && title) || undefined,
          icon: Bell,
          notice: true,
          onPress: href ? () => router.push(href) : undefined,
        });
      }),
    [notify],
  );
}
