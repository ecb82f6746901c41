import { router } from 'expo-router';
import Bell from 'lucide-react-native/icons/bell';
import { useEffect } from 'react';

import { resumeRealtime } from '@/core/server/realtime';
import { useSession } from '@/core/session/SessionProvider';
import { enroll, withdraw } from '@/shell/notices/enrolment';
import { noticeHref } from '@/shell/notices/noticeHref';
import { onNotice, onNoticeTapped } from '@/shell/notices/phoneNotices';
import { useToast } from '@/ui/model/ToastHost';

/** Stands after the screens, which must be there before a notice can open one. */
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

/** A phone may tell of the same tap twice. */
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
        resumeRealtime({ anew: true }); // it should have told the same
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
