import { type PointerEvent, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { VStack } from '@/design/VStack';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CROP_MAX_ZOOM, CROP_MIN_ZOOM, CROP_VIEWPORT, cropPicture, cropLayout } from '@/ui/model/cropping.web';
import type { PickedFile } from '@/ui/model/pickedFiles';

type Props = {
  /** The picture's object URL. Another picture needs another `key`. */
  picture: string;
  failure?: string | null;
  onCropped: (file: PickedFile) => unknown;
  onUnreadable: () => void;
};

/**
 * For browsers: lets the user move and zoom a picture in a round frame. Closes when `onCropped` is done without a
 * `failure`.
 */
export function PictureCropper({ picture, failure, onCropped, onUnreadable }: Props) {
  const { t } = useTranslation();
  const { primary } = useAppColors();
  const side = Math.min(CROP_VIEWPORT, useWindowDimensions().width - 88);
  const image = useRef<HTMLImageElement>(null);
  const grip = useRef({ x: 0, y: 0 });
  const [size, setSize] = useState({ width: 1, height: 1 });
  const [zoom, setZoom] = useState(CROP_MIN_ZOOM);
  const [shift, setShift] = useState({ x: 0, y: 0 });
  const [isOpen, setOpen] = useState(true);
  const [sent, setSent] = useState(false);
  if (isOpen && sent && !failure) setOpen(false);

  const layout = cropLayout(size, side, zoom, shift);

  const save = async () => {
    if (!image.current) return;
    setSent(false);
    await Promise.resolve(onCropped(await cropPicture(image.current, side, layout))).catch(() => undefined);
    setSent(true);
  };

  const grab = ({ currentTarget, pointerId, clientX, clientY }: PointerEvent) => {
    currentTarget.setPointerCapture(pointerId);
    grip.current = { x: layout.x - clientX, y: layout.y - clientY };
  };
  const drag = ({ buttons, clientX, clientY }: PointerEvent) => {
    if (buttons) setShift({ x: grip.current.x + clientX, y: grip.current.y + clientY });
  };

  return (
    <FormModal
      isOpen={isOpen}
      onClose={() => setOpen(false)}
      size="xs"
      title={t('auth:profile.cropTitle')}
      failure={failure}
      primary={{ label: t('save'), onPress: save }}
      secondary={{ label: t('cancel'), onPress: () => setOpen(false) }}
    >
      <VStack className="items-center gap-md">
        <div onPointerDown={grab} onPointerMove={drag} style={{ ...VIEWPORT, width: side, height: side }}>
          <img
            ref={image}
            src={picture}
            alt=""
            draggable={false}
            onLoad={({ currentTarget }) => {
              URL.revokeObjectURL(picture);
              setSize({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight });
            }}
            onError={() => {
              setOpen(false);
              onUnreadable();
            }}
            style={{
              position: 'absolute',
              maxWidth: 'none',
              width: layout.width,
              height: layout.height,
              left: (side - layout.width) / 2 + layout.x,
              top: (side - layout.height) / 2 + layout.y,
            }}
          />
        </div>
        <Text size="caption" className="text-center text-app-text-muted">
          {t('auth:profile.cropHint')}
        </Text>
        <input
          type="range"
          aria-label={t('auth:profile.zoom')}
          min={CROP_MIN_ZOOM}
          max={CROP_MAX_ZOOM}
          step={0.01}
          value={zoom}
          onChange={({ target }) => setZoom(target.valueAsNumber)}
          style={{ width: side, height: 44, accentColor: primary }}
        />
      </VStack>
    </FormModal>
  );
}

const VIEWPORT = {
  position: 'relative',
  overflow: 'hidden',
  borderRadius: '50%',
  touchAction: 'none',
  cursor: 'grab',
} as const;
