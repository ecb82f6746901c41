import CircleCheck from 'lucide-react-native/icons/circle-check';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { type ReactNode, useId } from 'react';
import { ScrollView } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { BODY_SCROLL } from '@/design/rows/scrolling';
import { Text } from '@/design/Text';
import { Title } from '@/design/Title';
import { VStack } from '@/design/VStack';
import { DialogFooter } from '@/ui/dialogs/DialogFooter';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';

type Props = {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  /** The name of the record in question, or a picture of it. */
  about?: ReactNode;
  message: ReactNode;
  confirmLabel: string;
  /** May return a promise. The button is busy until it settles. */
  onConfirm: () => unknown;
  dismissLabel?: string;
  destructive?: boolean;
  showUndoWarning?: boolean;
  /** Leaves out the confirm button, for a message that says why the action isn't possible. */
  blocked?: boolean;
  failure?: string | null;
};

/** Asks for confirmation before an action. */
export function ConfirmModal({
  isOpen,
  onClose,
  title,
  about,
  message,
  destructive,
  blocked,
  failure,
  ...props
}: Props) {
  const { t } = useTranslation();
  const titleId = useId();
  const tone = destructive ? 'danger' : 'primary';
  const dismiss = blocked ? 'close' : destructive ? 'back' : 'cancel';

  return (
    <DialogFrame isOpen={isOpen} onClose={onClose} size="sm" labelledBy={titleId} className="gap-xl p-lg">
      <ScrollView className="shrink grow-0" contentContainerClassName="gap-lg" {...BODY_SCROLL}>
        <VStack className="items-center gap-md">
          <ToneIcon size="xxl" tone={tone} icon={destructive ? TriangleAlert : CircleCheck} />
          <Title id={titleId} aria-level={2} className="text-center">
            {title}
          </Title>
          {typeof about === 'string' ? (
            <Text size="itemStrong" className="text-center">
              {about}
            </Text>
          ) : (
            about
          )}
          {typeof message === 'string' ? <Text className="text-center text-app-text-muted">{message}</Text> : message}
          {props.showUndoWarning && (
            <Text size="caption" className="text-center text-app-danger">
              {t('irreversible')}
            </Text>
          )}
        </VStack>
        {failure && <Alert tone="danger" text={failure} />}
      </ScrollView>
      <DialogFooter
        secondary={{ label: props.dismissLabel ?? t(dismiss), onPress: onClose }}
        primary={blocked ? undefined : { label: props.confirmLabel, onPress: props.onConfirm, tone }}
      />
    </DialogFrame>
  );
}
