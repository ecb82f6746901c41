import type { Ref } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import type { AreaEditor } from '@/features/admin/areas/model/useAreaEditor';
import { WindowRow } from '@/features/admin/areas/parts/WindowRow';
import { areaFaults, areaHolds } from '@/features/admin/areas/rules/areaDraft';
import { slotHolds } from '@/features/admin/areas/rules/windowSlots';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { FieldAction } from '@/ui/fields/FieldAction';
import { FieldError } from '@/ui/fields/FieldError';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

type Props = { editor: AreaEditor };

/** The form under the map. `faultRef` is set to the first invalid section, so that the screen can scroll there. */
export function AreaForm({ editor, faultRef }: Props & { faultRef: Ref<View> }) {
  const { t } = useTranslation();
  const { work, change } = editor;
  const refOf = (section: string) => (section === firstFault(work) ? faultRef : undefined);
  return (
    <Card className="gap-lg">
      <CardTitle>{t(editor.opening?.area ? 'admin:areas.edit' : 'admin:areas.new')}</CardTitle>
      <View ref={refOf('outline')}>
        <Tracing editor={editor} />
      </View>
      <View ref={refOf('facts')} className="gap-lg">
        <Facts editor={editor} />
      </View>
      <FieldAction
        label={t('admin:areas.geojson')}
        hint={t('admin:areas.geojsonHint')}
        field={
          <TextField multiline value={work.pasted} onChange={(pasted) => change({ pasted, pasteRefused: false })} />
        }
        action={{ label: t('admin:areas.usePasted'), onPress: editor.takePasted }}
        failure={work.pasteRefused ? t('admin:areas.badShape') : null}
      />
      <VStack className="gap-sm">
        <PanelHeading>{t('admin:areas.windows')}</PanelHeading>
        <VStack>
          {work.slots.map((slot) => (
            <View key={slot.kind} ref={refOf(slot.kind)}>
              <WindowRow slot={slot} tried={work.tried} onChange={editor.changeSlot} />
            </View>
          ))}
        </VStack>
      </VStack>
    </Card>
  );
}

function firstFault(work: AreaEditor['work']) {
  if (areaFaults(work).points) return 'outline';
  return areaHolds(work) ? work.slots.find((slot) => !slotHolds(slot))?.kind : 'facts';
}

function Tracing({ editor: { work, change, draw } }: Props) {
  const { t } = useTranslation();
  const { points, tracing } = work;
  const small = { size: 'sm', tone: 'secondary' } as const;
  return (
    <VStack className="gap-sm">
      <Alert fill="soft" text={t(tracing ? 'admin:areas.drawing' : 'admin:areas.closed')} />
      <Caption>{t('admin:areas.vertices', { count: points.length })}</Caption>
      <HStack className="flex-wrap gap-sm">
        <ActionButton
          {...small}
          label={t('admin:areas.undo')}
          disabled={!points.length}
          onPress={() => draw(points.slice(0, -1))}
        />
        <ActionButton
          {...small}
          label={t('admin:areas.clearShape')}
          disabled={!points.length}
          onPress={() => draw([])}
        />
        <ActionButton
          {...small}
          label={t(tracing ? 'admin:areas.finish' : 'admin:areas.resume')}
          onPress={() => change({ tracing: !tracing })}
        />
      </HStack>
      {work.tried && areaFaults(work).points && <FieldError text={t('admin:areas.needsThreePoints')} />}
    </VStack>
  );
}

function Facts({ editor: { work, change } }: Props) {
  const { t } = useTranslation();
  const faults = work.tried ? areaFaults(work) : undefined;
  return (
    <>
      <LabelledField label={t('name')} invalid={faults?.name} error={t('validation.required')}>
        <TextField value={work.name} onChange={(name) => change({ name })} />
      </LabelledField>
      <HStack className="gap-sm">
        <View className="min-w-0 flex-2">
          <LabelledField
            label={t('admin:areas.priority')}
            hint={t('admin:areas.priorityHint')}
            invalid={faults?.position}
            error={t('validation.notANumber')}
          >
            <TextField kind="integer" value={work.position} onChange={(position) => change({ position })} />
          </LabelledField>
        </View>
        <View className="min-w-0 flex-3">
          <LabelledField label={t('admin:areas.timezone')} invalid={faults?.timezone} error={t('validation.required')}>
            <TextField value={work.timezone} onChange={(timezone) => change({ timezone })} />
          </LabelledField>
        </View>
      </HStack>
    </>
  );
}
