import CameraOff from 'lucide-react-native/icons/camera-off';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { Linking, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  Camera,
  type CameraDevice,
  type CameraRef,
  getDefaultCameraDevice,
  useCameraPermission,
} from 'react-native-vision-camera';
import {
  createFaceDetectorOutput,
  type Face,
  transformFacesToPreviewCoordinates,
} from 'react-native-vision-camera-face-detector';

import { useTranslation } from '@/core/format/translation';
import { createStore } from '@/core/storage/createStore';
import { FaceOval } from '@/design/brand/FaceOval';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { Loading } from '@/design/feedback/Loading';
import { useLive } from '@/design/live/useLive';
import { Text } from '@/design/Text';
import { spacing } from '@/design/tokens/scales';
import { discardShot, shootFace } from '@/features/courier/model/faceShot';
import { CameraClosed } from '@/features/courier/parts/CameraClosed';
import {
  type FaceCue,
  type LivenessState,
  ovalIn,
  restingLiveness,
  watchFace,
} from '@/features/courier/rules/liveness';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import type { PickedFile } from '@/ui/model/pickedFiles';

type Props = { onShot: (photo: PickedFile) => void };

/** The front camera. It takes the photo by itself after a blink. */
export function FaceCamera({ onShot }: Props) {
  const { t } = useTranslation();
  const { hasPermission, canRequestPermission, requestPermission } = useCameraPermission();
  /** Null if the phone has no front camera; undefined until that is known. */
  const [device, setDevice] = useState<CameraDevice | null>();
  const [failed, setFailed] = useState(false);

  useEffect(() => {
    if (canRequestPermission) void requestPermission();
  }, [canRequestPermission, requestPermission]);

  useEffect(() => {
    if (hasPermission)
      void getDefaultCameraDevice('front').then(
        (front) => setDevice(front ?? null),
        () => setDevice(null),
      );
  }, [hasPermission]);

  if (!hasPermission)
    return (
      <CameraClosed>
        <Alert tone="warning" icon={CameraOff} text={t('courier:face.noCamera')}>
          {canRequestPermission ? (
            <ActionButton size="sm" label={t('courier:face.allow')} onPress={requestPermission} />
          ) : (
            <ActionButton
              size="sm"
              tone="secondary"
              label={t('courier:face.settings')}
              onPress={() => Linking.openSettings()}
            />
          )}
        </Alert>
      </CameraClosed>
    );
  if (device === undefined) return <Loading fill />;
  if (device && !failed) return <Watching device={device} onShot={onShot} onFail={() => setFailed(true)} />;
  return (
    <CameraClosed>
      {device ? (
        <RetryAlert text={t('courier:face.shotFailed')} onRetry={() => setFailed(false)} />
      ) : (
        <Alert tone="warning" text={t('courier:face.noFront')} />
      )}
    </CameraClosed>
  );
}

function Watching({ device, onShot, onFail }: Props & { device: CameraDevice; onFail: () => void }) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const live = useLive();
  const camera = useRef<CameraRef>(null);
  const [box, measure] = useState<{ width: number; height: number }>();
  const [cue, setCue] = useState<FaceCue>('find');
  const [detector] = useState(createDetector);
  const liveness = useRef<LivenessState | 'shooting'>(null);

  const onFrame = useEffectEvent((found: Face[]) => {
    const view = camera.current;
    const faces = view?.preview && inPreview(found, view);
    if (!box || !faces || liveness.current === 'shooting') return;
    const oval = ovalIn(box.width, box.height);
    const now = Date.now();
    const step = watchFace(liveness.current ?? restingLiveness(now), faces, oval, now);
    liveness.current = step.shoot ? 'shooting' : step.state;
    setCue(step.cue);
    if (step.shoot)
      void shootFace(view, oval)
        .then((photo) => (camera.current ? onShot(photo) : discardShot(photo)), onFail)
        .finally(() => (liveness.current = null));
  });
  useEffect(() => detector.frames.watch(() => onFrame(detector.frames.get())), [detector]);

  return (
    <View className="flex-1">
      <View
        testID="face-camera"
        className="flex-1 overflow-hidden"
        onLayout={({ nativeEvent: { layout } }) => measure({ width: layout.width, height: layout.height })}
      >
        <Camera
          ref={camera}
          device={device}
          isActive={live}
          outputs={detector.outputs}
          onError={onFail}
          onInterruptionStarted={onFail}
          style={StyleSheet.absoluteFill}
        />
        {box && <FaceOval {...box} oval={ovalIn(box.width, box.height)} ready={cue === 'hold'} />}
      </View>
      <View
        aria-live="polite"
        collapsable={false}
        className="px-lg pt-lg"
        style={{ paddingBottom: bottom + spacing.lg }}
      >
        <Text size="title" className="text-center">
          {t(`courier:face.cue.${cue}`)}
        </Text>
      </View>
    </View>
  );
}

/** The library's own hook makes a new detector at each render, which restarts the camera. */
function createDetector() {
  const frames = createStore<Face[]>([]);
  const output = createFaceDetectorOutput({
    performanceMode: 'fast',
    runClassifications: true,
    trackingEnabled: true,
    autoMode: true,
    cameraFacing: 'front',
    onFacesDetected: frames.set,
    onError: () => frames.set([]),
  });
  return { frames, outputs: [output] };
}

/** Null until the preview is ready. */
function inPreview(faces: Face[], camera: CameraRef) {
  try {
    return transformFacesToPreviewCoordinates(faces, camera);
  } catch {
    return null;
  }
}
