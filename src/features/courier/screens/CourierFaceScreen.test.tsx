import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { File } from 'expo-file-system';
import { PixelRatio } from 'react-native';
import { getDefaultCameraDevice, useCameraPermission } from 'react-native-vision-camera';
import { createFaceDetectorOutput, type Face } from 'react-native-vision-camera-face-detector';

import { CourierFaceScreen } from '@/features/courier/screens/CourierFaceScreen';

import { view } from '../../../../__mocks__/react-native-vision-camera';
import { renderScreen } from '../../../../test/renderScreen';

// Jest can't upload a phone's files.
jest.mock('@/ui/model/fileAt', () => ({
  fileAt: async (uri: string) => Object.assign(new Blob(['face'], { type: 'image/jpeg' }), { uri }),
}));

const requestPermission = jest.fn();
const onDone = jest.fn();

async function open({ hasPermission = true, canRequestPermission = false, front = true } = {}) {
  jest
    .mocked(useCameraPermission)
    .mockReturnValue({ status: 'denied', hasPermission, canRequestPermission, requestPermission });
  jest.mocked(getDefaultCameraDevice).mockResolvedValue(front ? ({} as never) : undefined);
  const app = await renderScreen(<CourierFaceScreen onDone={onDone} />, { as: 'courier' });
  await act(async () => undefined);
  return app;
}

async function blink() {
  fireEvent(await screen.findByTestId('face-camera'), 'layout', {
    nativeEvent: { layout: { width: 360, height: 640 } },
  });
  const { onFacesDetected } = jest.mocked(createFaceDetectorOutput).mock.lastCall![0];
  const begun = Date.now();
  const frame = (at: number, eyes: number, width = 200) => {
    const clock = jest.spyOn(Date, 'now').mockReturnValue(begun + at);
    const bounds = { x: 80, y: 220, width, height: 200 };
    const face = {
      bounds,
      yawAngle: 0,
      rollAngle: 0,
      pitchAngle: 0,
      leftEyeOpenProbability: eyes,
      rightEyeOpenProbability: eyes,
    };
    act(() => onFacesDetected([face as Face]));
    clock.mockRestore();
  };
  frame(0, 1, 100);
  expect(screen.getByText('Acércate')).toBeTruthy();
  frame(50, 1);
  frame(100, 0);
  frame(200, 1);
  expect(screen.getByText('No te muevas')).toBeTruthy();
  for (const at of [700, 750, 800]) frame(at, 1);
}

test('a blink takes one photo, cropped to the oval; after a failed one the next blink takes another, and its file is deleted', async () => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
  const saved = new File('file:///mock/cache/face.jpg');
  saved.write('face');
  view.takeSnapshot.mockRejectedValueOnce(new Error('No preview'));
  const { db, unmount } = await open();
  const before = db.photos.size;

  await blink();
  await screen.findByText('No se pudo tomar la foto.');
  fireEvent.press(screen.getByText('Reintentar'));
  await blink();
  await waitFor(() => expect(onDone).toHaveBeenCalledTimes(1));

  expect(db.photos.size).toBe(before + 1);
  expect(view.picture.cropAsync.mock.calls).toEqual([[expect.closeTo(151.2), expect.closeTo(454.56), 900, 1400]]);
  unmount();
  await waitFor(() => expect(saved.exists).toBe(false));
});

test.each(['error', 'interruptionStarted'])(
  "after the camera's event %s the courier can try again",
  async (trouble) => {
    await open();
    fireEvent(await screen.findByTestId('camera'), trouble);
    fireEvent.press(await screen.findByText('Reintentar'));
    expect(await screen.findByTestId('camera')).toBeOnTheScreen();
  },
);

test.each([
  [{ hasPermission: false, canRequestPermission: true }, 'Permitir cámara', 1],
  [{ hasPermission: false }, 'Abrir ajustes', 0],
  [{ front: false }, 'No encontramos la cámara frontal de este teléfono.', 0],
])('with %j no camera opens, and the page says why', async (phone, text, asked) => {
  requestPermission.mockClear();
  await open(phone);
  await screen.findByText(text);
  expect(requestPermission).toHaveBeenCalledTimes(asked);
  expect(screen.queryByTestId('face-camera')).toBeNull();
});
