import { version } from 'react-native-nitro-modules/package.json';

import { lenient, nothing } from './standIn';

const subscription = () => ({ remove: nothing });

/** A native object that takes any listener, and does whatever it is asked. */
const hybrid = (known: object = {}) =>
  new Proxy(lenient(known), {
    set: () => true,
    get: (object, key) => (String(key).startsWith('add') ? subscription : (Reflect.get(object, key) as unknown)),
  });

/** A front camera that may be used, and that sees nobody. */
export function camera() {
  const front = hybrid({ id: 'front', position: 'front', type: 'wide-angle', physicalDevices: [] });
  const factory = hybrid({
    cameraPermissionStatus: 'authorized',
    createDeviceFactory: async () => hybrid({ cameraDevices: [front], getDefaultCamera: () => front }),
    createCameraSession: async () => hybrid({ configure: async () => [hybrid({ device: front })] }),
    createPreviewOutput: () => hybrid(),
    createOrientationManager: () => hybrid({ currentOrientation: 'up' }),
    createFaceDetectorOutput: () => hybrid(),
  });
  const box = (object: object) => ({ unbox: () => object });
  return { NitroModulesProxy: lenient({ version, box, createHybridObject: () => factory }, nothing) };
}
