import LogOut from 'lucide-react-native/icons/log-out';
import MonitorSmartphone from 'lucide-react-native/icons/monitor-smartphone';

import type { OpenSession } from '@/api/types/openSession';
import { formatDateTime } from '@/core/format/dates';
import { type Translate, useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { Caption } from '@/design/Caption';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useSessions } from '@/features/account/model/useSessions';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { ListBody } from '@/ui/lists/ListBody';

/** The devices and browsers in which the account is signed in. */
export function SessionsScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { list, ask, one, all, modal, close } = useSessions();
  const others = list.data?.some(({ current }) => !current);

  return (
    <Screen
      {...place}
      title={t('auth:sessions.title')}
      subtitle={t('auth:sessions.caption')}
      measure="form"
      actions={
        others && (
          <ActionButton
            tone="danger"
            icon={LogOut}
            label={t('auth:sessions.closeOthers')}
            onPress={() => ask('others')}
          />
        )
      }
    >
      <ListBody
        list={list}
        items={list.data}
        failed={t('auth:sessions.loadFailed')}
        empty={{ icon: MonitorSmartphone, title: t('auth:sessions.empty') }}
      >
        {(sessions) => (
          <RowGroup>
            {sessions.map((session) => (
              <SessionRow key={session.id} session={session} onClose={() => ask(session)} />
            ))}
          </RowGroup>
        )}
      </ListBody>
      <ConfirmModal
        {...modal}
        destructive
        title={t(all ? 'auth:sessions.closeOthersTitle' : 'auth:sessions.closeTitle')}
        about={
          one && (
            <VStack className="items-center">
              <Text size="itemStrong" className="text-center">
                {deviceOf(t, one)}
              </Text>
              <Caption>{activeSince(t, one)}</Caption>
            </VStack>
          )
        }
        message={t(all ? 'auth:sessions.closeOthersMessage' : 'auth:sessions.closeMessage')}
        confirmLabel={t('auth:sessions.close')}
        onConfirm={close}
      />
    </Screen>
  );
}

const deviceOf = (t: Translate, { user_agent }: OpenSession) => user_agent ?? t('auth:sessions.unknownDevice');

const activeSince = (t: Translate, { active_since }: OpenSession) =>
  t('auth:sessions.activeSince', { date: formatDateTime(active_since) });

function SessionRow({ session, onClose, last }: { session: OpenSession; onClose: () => void; last?: boolean }) {
  const { t } = useTranslation();
  const device = deviceOf(t, session);
  return (
    <ListRow
      last={last}
      leading={<ToneIcon soft icon={MonitorSmartphone} tone="primary" size="lg" />}
      title={device}
      subtitle={
        <>
          <Caption>{activeSince(t, session)}</Caption>
          {session.ip_address && <Caption line>{session.ip_address}</Caption>}
        </>
      }
      trailing={
        session.current ? (
          <StatusBadge variant="soft" tone="primary" label={t('auth:sessions.current')} />
        ) : (
          <IconButton tone="danger" icon={LogOut} label={t('auth:sessions.closeNamed', { device })} onPress={onClose} />
        )
      }
    />
  );
}
