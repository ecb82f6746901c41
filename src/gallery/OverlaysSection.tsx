/*
 * Opens the dialogs, sheets and toasts from buttons and rows, each group with state of its own.
 * Where several dialogs belong to one group, a single value says which is open, so two of them
 * cannot be open by mistake. The exceptions are deliberate: one group asks for two dialogs at once
 * and lets a hook order them, and one sheet has a question on top. Most confirmations merely
 * close; the note dialog is the one that sends a request.
 */
import Bell from 'lucide-react-native/icons/bell';
import { useState } from 'react';

import { reportClientFailure } from '@/api/client-failures/client-failures';
import { ActionButton } from '@/design/buttons/ActionButton';
import type { AlertTone } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { DialogFooter } from '@/ui/dialogs/DialogFooter';
import { FormModal } from '@/ui/dialogs/FormModal';
import { Sheet } from '@/ui/dialogs/Sheet';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';
import { useToast } from '@/ui/model/ToastHost';
import { useDialog } from '@/ui/model/useDialog';
import { useDialogTurn } from '@/ui/model/useDialogTurn';

export function OverlaysSection() {
  return (
    <VStack className="gap-xl">
      <Records />
      <Questions />
      <Turns />
      <Sheets />
      <Toasts />
    </VStack>
  );
}

/** A dialog for one record at a time. Its request stands for any other: it is the only one that needs no account. */
function Records() {
  const { notify } = useToast();
  // Kept beside the dialog and not inside its form, because `send` and the disabled state of the
  // save button read it too.
  const [note, setNote] = useState('');
  // The subject is the name of the person whose row was pressed. It is set by `open`, appears in
  // the title and reaches the request as `name`.
  const notes = useDialog<string>('No se pudo guardar la nota.');
  // The first function builds the request, the second announces the save. For "Ana" the path is
  // `/api/Ana`, and a note "hola" at 1532.4 ms gives the reason "hola 1532.4", so repeating the
  // same note still makes a new report.
  const send = () =>
    notes.send(
      (name) =>
        // Each one is different, since equal reports are sent only once.
        reportClientFailure({
          method: 'POST',
          path: `/api/${name}`,
          reason: `${note} ${performance.now()}`,
          platform: 'web',
        }),
      () => notify({ text: 'Guardado', tone: 'success' }),
    );
  // `notes.modal` is spread first, so the title and buttons written after it win over any props of
  // the same name. "Avisar" raises a toast without closing the dialog, which puts both on the
  // screen together.
  return (
    <>
      <RowGroup>
        {['Ana', 'Luis'].map((name) => (
          <ListRow
            key={name}
            title={name}
            onPress={() => {
              // The note outlives the dialog, so it is reset before each opening. Without this,
              // the dialog for Luis would start with the text typed for Ana.
              setNote('');
              notes.open(name);
            }}
          />
        ))}
      </RowGroup>
      <FormModal
        {...notes.modal}
        title={`Nota sobre ${notes.subject}`}
        secondary={{ label: 'Cancelar', onPress: notes.close }}
        primary={{ label: 'Guardar', onPress: send, disabled: !note }}
      >
        <LabelledField label="Nota" hint="La lee quien prepara el pedido.">
          <TextField autoFocus value={note} onChange={setNote} />
        </LabelledField>
        <ActionButton
          size="sm"
          tone="secondary"
          icon={Bell}
          label="Avisar"
          onPress={() => notify({ text: 'Tu pedido va en camino.' })}
        />
      </FormModal>
    </>
  );
}

function Questions() {
  // One value for three dialogs: each compares it with its own name, so at most one is open, and
  // null means none.
  const [open, setOpen] = useState<'plain' | 'destructive' | 'blocked' | null>(null);
  const close = () => setOpen(null);
  // Confirming and dismissing both run `close`, so nothing is sent or deleted. `failure` is a
  // fixed text on the destructive dialog and does not come from a request.
  return (
    <HStack className="flex-wrap gap-sm">
      <ActionButton size="sm" label="Preguntar" onPress={() => setOpen('plain')} />
      <ActionButton size="sm" tone="danger" label="Eliminar" onPress={() => setOpen('destructive')} />
      <ActionButton size="sm" tone="secondary" label="No se puede" onPress={() => setOpen('blocked')} />
      <ConfirmModal
        isOpen={open === 'plain'}
        onClose={close}
        onConfirm={close}
        title="¿Enviar el pedido ahora?"
        message="Sale con el próximo motorizado."
        confirmLabel="Enviar"
      />
      <ConfirmModal
        destructive
        showUndoWarning
        isOpen={open === 'destructive'}
        onClose={close}
        onConfirm={close}
        title="¿Eliminar esta dirección?"
        about="Casa"
        message="Ya no la verás al confirmar un pedido."
        confirmLabel="Eliminar"
        failure="No se pudo eliminar la dirección."
      />
      <ConfirmModal
        blocked
        isOpen={open === 'blocked'}
        onClose={close}
        onConfirm={close}
        title="Esta categoría tiene productos"
        message="Muévelos a otra antes de eliminarla."
        confirmLabel="Eliminar"
      />
    </HStack>
  );
}

/** Two dialogs that want to open at once. */
function Turns() {
  // The names of the dialogs that still want to be open. The button adds both in one update, and
  // closing takes out just the one that closed: both names, then "Segundo" alone, then an empty
  // list.
  const [wanted, setWanted] = useState<readonly string[]>([]);
  // Both `Turn` components stay mounted from the start, and pressing the button changes only their
  // `wants` prop. The names in this list must match those the button sets, or a dialog would never
  // ask to open.
  return (
    <HStack>
      <ActionButton size="sm" label="Dos a la vez" onPress={() => setWanted(['Primero', 'Segundo'])} />
      {['Primero', 'Segundo'].map((name) => (
        <Turn
          key={name}
          name={name}
          wants={wanted.includes(name)}
          onClose={() => setWanted(wanted.filter((other) => other !== name))}
        />
      ))}
    </HStack>
  );
}

/**
 * A component of its own because `useDialogTurn` is a hook, and hooks may not be called inside the
 * `map` callback of the parent.
 */
function Turn({ name, wants, onClose }: { name: string; wants: boolean; onClose: () => void }) {
  // `isOpen` takes the hook's answer and not `wants` itself: a dialog may want to open while it is
  // not yet its turn. Closing goes back to the parent, which drops the name from the list.
  return (
    <ConfirmModal
      isOpen={useDialogTurn(name, wants)}
      onClose={onClose}
      onConfirm={onClose}
      title={name}
      message="Se abre por su cuenta, cuando le toca."
      confirmLabel="Entendido"
    />
  );
}

function Sheets() {
  const [open, setOpen] = useState<'short' | 'tall' | null>(null);
  // Separate from `open`, so the question can appear over the short sheet while the sheet stays
  // open. Answering it resets this flag and nothing else, which leads back to the sheet.
  const [asking, setAsking] = useState(false);
  // Shared by both sheets and by the footer buttons of the tall one, since whichever sheet is
  // open, null closes it.
  const close = () => setOpen(null);
  // The tall sheet combines a long title, a failure text, a footer and 24 rows, "Producto 1" to
  // "Producto 24". The index can serve as key there because the rows are never reordered or
  // removed.
  return (
    <HStack className="flex-wrap gap-sm">
      <ActionButton size="sm" label="Hoja corta" onPress={() => setOpen('short')} />
      <ActionButton size="sm" label="Hoja larga" onPress={() => setOpen('tall')} />
      <Sheet open={open === 'short'} onClose={close} title="¿Dónde lo recibes?">
        <VStack className="gap-md">
          <Text>Tu pedido llega hoy entre las 16:00 y las 18:00, si alguien lo puede recibir.</Text>
          <ActionButton tone="secondary" label="Preguntar encima" onPress={() => setAsking(true)} />
        </VStack>
        <ConfirmModal
          isOpen={asking}
          onClose={() => setAsking(false)}
          onConfirm={() => setAsking(false)}
          title="¿Cambiar la dirección?"
          message="El envío se calcula de nuevo."
          confirmLabel="Cambiar"
        />
      </Sheet>
      <Sheet
        open={open === 'tall'}
        onClose={close}
        title="Elige el producto que quieres devolver y cuéntanos qué pasó con él"
        failure="No se pudo cargar todo."
        footer={
          <DialogFooter
            secondary={{ label: 'Volver', onPress: close }}
            primary={{ label: 'Continuar', onPress: close }}
          />
        }
      >
        {Array.from({ length: 24 }, (_, i) => (
          <ListRow key={i} title={`Producto ${i + 1}`} />
        ))}
      </Sheet>
    </HStack>
  );
}

/**
 * The type rejects a misspelt tone, but a tone newly added to `AlertTone` has to be added here by
 * hand to get its button.
 */
const TONES: AlertTone[] = ['info', 'success', 'warning', 'danger'];

function Toasts() {
  const { notify } = useToast();
  // Each tone serves as key, as label and as part of the message, so a toast can be matched to its
  // button. The last button sends the larger form, with `notice`, an icon and a title.
  return (
    <HStack className="flex-wrap gap-sm">
      {TONES.map((tone) => (
        <ActionButton
          key={tone}
          size="sm"
          tone="secondary"
          label={tone}
          onPress={() => notify({ tone, text: `Un aviso corto, con el tono «${tone}».` })}
        />
      ))}
      <ActionButton
        size="sm"
        tone="secondary"
        label="Con título"
        onPress={() =>
          notify({
            notice: true,
            icon: Bell,
            title: 'Tu pedido va en camino',
            text: 'Toca para ver por dónde va.',
            // Pressing the notice raises a second toast through the same `notify`, which makes the
            // press visible.
            onPress: () => notify({ text: 'Abierto', tone: 'success' }),
          })
        }
      />
    </HStack>
  );
}
