/*
 * Builds the `NitroModulesProxy` global, through which the app reaches its native camera code.
 * Whatever name `createHybridObject` gets, it returns the same factory, whose device list and
 * sessions all hold the one `front` device.
 */
import { version } from 'react-native-nitro-modules/package.json';

import { withAllMethods, nothing } from './standIn';

const subscription = () => ({ remove: nothing });

/** A native object that accepts all listeners and calls. */
const hybrid = (known: object = {}) =>
  new Proxy(withAllMethods(known), {
    // Writes are dropped but reported as done, since a falsy result throws in strict mode.
    set: () => true,
    // This comes before the known members, so `addX(...)` returns an object with `remove`, not a
    // promise.
    get: (object, key) => (String(key).startsWith('add') ? subscription : (Reflect.get(object, key) as unknown)),
  });

/** A permitted front camera that never detects a face. */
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
  return { NitroModulesProxy: withAllMethods({ version, box, createHybridObject: () => factory }, nothing) };
}
