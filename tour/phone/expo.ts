/*
 * Builds the object that the app finds as its global `expo`. A native module is made when its name
 * is first read: its entry in `known` is copied onto a new event emitter, and methods that are
 * still lacking resolve to null. Storage, the opening link, the clock and the answers to requests
 * come from the `Device`, so they are shared with React Native's modules. Network requests run as
 * work on the phone's clock, while the other answers resolve without waiting for it.
 */
import { expo as config } from '../../app.json';
import { type Device, withAllMethods, nothing, registry } from './standIn';

type Listener = (...values: unknown[]) => void;

/** In milliseconds: enough for the app to show that it is loading. */
const ANSWER_TAKES = 40;

const GRANTED = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };
const POSITION = { coords: { latitude: -0.1807, longitude: -78.4678, accuracy: 10 }, timestamp: 0 };

const answers = (value: unknown) => () => Promise.resolve(value);

/** Stands in for Expo's native modules. Permissions are granted, and pickers are cancelled. */
export function expo(device: Device) {
  // One `SharedObject` serves as the base of requests' responses and files and is also handed to
  // the app, so `instanceof` holds between them.
  const { EventEmitter, SharedObject } = baseClasses();
  let ids = 0;
  // The counter starts anew with each phone and serves both `ExpoCrypto` and `uuidv4`, so the ids
  // depend only on the order of calls. The first one ends in 000000000001.
  const uuid = () => `00000000-0000-4000-8000-${String(++ids).padStart(12, '0')}`;
  const { stored, link } = device;

  const known: Record<string, object> = {
    ExponentConstants: { manifest: JSON.stringify(config), executionEnvironment: 'bare' },
    ExpoFetchModule: network(device, SharedObject),
    ExpoSecureStore: {
      // A missing key must give null, not the undefined of `Map.get`.
      getValueWithKeyAsync: async (key: string) => stored.get(key) ?? null,
      // The value comes before the key here, the reverse of `Map.set`.
      setValueWithKeyAsync: async (value: string, key: string) => void stored.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void stored.delete(key),
    },
    ExpoCrypto: { randomUUID: uuid },
    ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
    ExpoLinking: { getLinkingURL: () => link },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: answers(GRANTED),
      requestPermissionsAsync: answers(GRANTED),
    },
    ExpoImage: { Image: SharedObject },
    ExponentImagePicker: {
      requestCameraPermissionsAsync: answers(GRANTED),
      requestMediaLibraryPermissionsAsync: answers(GRANTED),
      launchCameraAsync: answers({ canceled: true, assets: null }),
      launchImageLibraryAsync: answers({ canceled: true, assets: null }),
    },
    ExpoDocumentPicker: { getDocumentAsync: answers({ canceled: true, assets: null }) },
    ExpoWebBrowser: { openBrowserAsync: answers({ type: 'opened' }) },
    ExpoLocation: {
      getForegroundPermissionsAsync: answers(GRANTED),
      requestForegroundPermissionsAsync: answers(GRANTED),
      getBackgroundPermissionsAsync: answers(GRANTED),
      requestBackgroundPermissionsAsync: answers(GRANTED),
      hasServicesEnabledAsync: answers(true),
      getCurrentPositionAsync: answers(POSITION),
    },
    FileSystem: files(SharedObject),
  };

  return {
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject,
    SharedRef: SharedObject,
    uuidv4: uuid,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: registry((name) => withAllMethods(Object.assign(new EventEmitter(), known[name]))),
  };
}

/** New classes for each phone, since packages change them. */
function baseClasses() {
  class EventEmitter {
    _heard: Record<string, Set<Listener>> = {};
    addListener(name: string, listener: Listener) {
      // Being a set, it holds a listener once even if it is added twice, and a single `remove`
      // then ends both.
      (this._heard[name] ??= new Set()).add(listener);
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name: string, listener: Listener) {
      this._heard[name]?.delete(listener);
    }
    removeAllListeners(name: string) {
      this._heard[name]?.clear();
    }
  }
  class SharedObject extends EventEmitter {
    release() {}
  }
  return { EventEmitter, SharedObject };
}

type Shared = ReturnType<typeof baseClasses>['SharedObject'];

function network({ clock, answer }: Device, SharedObject: Shared) {
  class NativeResponse extends SharedObject {
    /**
     * Holds until `start` has its answer. The getters read through this field, so a response that
     * the app already has shows the real values later.
     */
    _answer = { status: 0, headers: [] as string[][], body: new ArrayBuffer(0) };
    get status() {
      return this._answer.status;
    }
    get _rawHeaders() {
      return this._answer.headers;
    }
    async arrayBuffer() {
      return this._answer.body;
    }
    async text() {
      return new TextDecoder().decode(this._answer.body);
    }
  }
  class NativeRequest {
    constructor(readonly response: NativeResponse) {}
    start(url: string, { method, headers }: RequestInit, body: Uint8Array | null) {
      // A request started at 100 is answered at 140 on the phone's clock, which then stands still
      // until the body is read. If anything in here throws, the promise that `start` returned is
      // rejected.
      return clock.outside(ANSWER_TAKES, async () => {
        const got = await answer(new Request(url, { method, headers, body: body && Buffer.from(body) }));
        // The body is awaited before the assignment, so status, headers and body change together.
        // The headers become pairs of name and value.
        this.response._answer = { status: got.status, headers: [...got.headers], body: await got.arrayBuffer() };
      });
    }
    cancel() {}
  }
  return { NativeRequest, NativeResponse };
}

/** A file system without files, which forgets what is written. */
function files(SharedObject: Shared) {
  class Entry extends SharedObject {
    exists = false;
    constructor(readonly uri: string) {
      super();
    }
  }
  // Entries aren't wrapped by `withAllMethods`, so they need these methods themselves. They return
  // at once with undefined instead of a promise.
  Object.assign(Entry.prototype, { validatePath: nothing, create: nothing, write: nothing, delete: nothing });
  return { FileSystemFile: Entry, FileSystemDirectory: Entry, cacheDirectory: 'file:///cache/' };
}
