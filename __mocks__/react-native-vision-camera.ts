import { createElement, type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';

const picture = {
  width: 900,
  height: 1400,
  cropAsync: jest.fn(async (): Promise<object> => picture),
  mirrorHorizontallyAsync: async (): Promise<object> => picture,
  saveToTemporaryFileAsync: async () => '/mock/cache/face.jpg',
};

/** What the camera's view offers. */
export const view = { preview: {}, picture, takeSnapshot: jest.fn(async () => picture) };

/** It tells of its troubles as the native view does. */
export function Camera({
  ref,
  ...told
}: {
  ref: Ref<typeof view>;
  onError: () => void;
  onInterruptionStarted: () => void;
}) {
  useImperativeHandle(ref, () => view);
  return createElement(View, { testID: 'camera', ...told } as object);
}

export const useCameraPermission = jest.fn();
export const getDefaultCameraDevice = jest.fn();
