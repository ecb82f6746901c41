import { type Ref, useImperativeHandle } from 'react';

const picture = {
  width: 900,
  height: 1400,
  cropAsync: jest.fn(async (): Promise<object> => picture),
  mirrorHorizontallyAsync: async (): Promise<object> => picture,
  saveToTemporaryFileAsync: async () => '/mock/cache/face.jpg',
};

/** What the camera's view offers. */
export const view = { preview: {}, picture, takeSnapshot: jest.fn(async () => picture) };

export function Camera({ ref }: { ref: Ref<typeof view> }) {
  useImperativeHandle(ref, () => view);
  return null;
}

export const useCameraPermission = jest.fn();
export const getDefaultCameraDevice = jest.fn();
