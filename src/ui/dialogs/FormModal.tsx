import { type ReactNode, useEffect, useId, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { useGuard } from '@/design/buttons/useGuard';
import { Alert } from '@/design/feedback/Alert';
import { BODY_SCROLL } from '@/design/rows/scrolling';
import { type DialogActions, DialogFooter } from '@/ui/dialogs/DialogFooter';
import { DialogFrame, type DialogFrameProps } from '@/ui/dialogs/DialogFrame';
import { DialogHead } from '@/ui/dialogs/DialogHead';
import { EnclosingForm } from '@/ui/fields/EnclosingForm';

type FormProps = DialogActions & {
  title: string;
  failure?: string | null;
  /** The form scrolls to its end whenever this number changes, except to 0. */
  endOn?: number;
  children?: ReactNode;
};

/** A form in a dialog. */
export function FormModal({
  isOpen,
  onClose,
  size,
  ...form
}: Pick<DialogFrameProps, 'isOpen' | 'onClose' | 'size'> & FormProps) {
  const titleId = useId();
  const dirty = useRef(false);
  useEffect(() => {
    dirty.current = false;
  }, [isOpen]);

  return (
    <DialogFrame
      isOpen={isOpen}
      onClose={onClose}
      onBackdropPress={() => dirty.current || onClose()} // a stray touch must not discard what was typed
      size={size}
      labelledBy={titleId}
    >
      <Form {...form} titleId={titleId} onClose={onClose} onDirty={() => (dirty.current = true)} />
    </DialogFrame>
  );
}

type PanelProps = { titleId: string; onClose: () => void; onDirty: () => void };

/** Mounted anew at each opening, so that a pending request of the last one doesn't keep it busy. */
function Form({ titleId, onClose, onDirty, ...form }: FormProps & PanelProps) {
  const { busy: sending, guard } = useGuard();
  const { primary, secondary } = form;
  const busy = primary?.busy || sending;
  const submit = guard(() => primary?.onPress());
  const body = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const scrollTo = (view: View | null) => {
    if (content.current)
      view?.measureLayout(content.current, (_, top) => body.current?.scrollTo({ y: top, animated: true }));
  };

  useEffect(() => {
    if (form.failure) body.current?.scrollTo({ y: 0, animated: true });
  }, [form.failure]);
  useEffect(() => {
    if (form.endOn) body.current?.scrollToEnd({ animated: true });
  }, [form.endOn]);

  return (
    <>
      <DialogHead id={titleId} title={form.title} onClose={onClose} className="px-lg pt-lg pb-sm" />
      <ScrollView ref={body} className="shrink grow-0" {...BODY_SCROLL}>
        <View ref={content} className="gap-lg px-lg pt-sm pb-lg">
          {form.failure && <Alert tone="danger" text={form.failure} />}
          <EnclosingForm
            onSubmit={primary && !primary.disabled && !busy ? submit : undefined}
            onDirty={onDirty}
            scrollTo={scrollTo}
          >
            {form.children}
          </EnclosingForm>
        </View>
      </ScrollView>
      {(primary || secondary) && (
        <View className="border-t border-app-border px-lg py-md">
          <DialogFooter primary={primary && { ...primary, onPress: submit, busy }} secondary={secondary} />
        </View>
      )}
    </>
  );
}
