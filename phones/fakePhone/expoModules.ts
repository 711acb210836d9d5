import {randomUUID} from 'node:crypto';
import {onDemand, stub} from './stub';

class EventEmitter {
  addListener() {
    return {remove() {}};
  }
  removeListener() {}
  removeAllListeners() {}
  emit() {}
}

/** Expo's `fetch` is used for the internet beyond the marketplace, which is out of reach. */
class NativeRequest extends EventEmitter {
  async start() {
    throw new Error('Host unreachable');
  }
  cancel() {}
}

const granted = async () => ({status: 'granted', granted: true, canAskAgain: true, expires: 'never'});

/** Expo modules that a release build does not have. */
const absent = /^(ExpoGo|ExpoUpdates|ExpoObserve|EXDev)/;

/** The `expo` global. Only what has to give a real answer is written out; every other module and method is a `stub`. */
export function expoGlobal(secureItems: Record<string, string>) {
  const secure = new Map(Object.entries(secureItems));
  const modules: Record<string, object> = {
    ExpoApplication: {nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1', applicationId: 'app'},
    ExpoDevice: {osBuildId: 'build', deviceName: 'phone', osVersion: '15'},
    ExpoDomWebViewModule: {ViewPrototypes: onDemand(() => ({injectJavaScript() {}}))},
    ExpoFetchModule: {NativeRequest, NativeResponse: class extends EventEmitter {}},
    ExpoImage: {Image: class {}},
    ExpoLocation: {requestForegroundPermissionsAsync: async () => ({granted: false})},
    ExpoNotificationPermissionsModule: {requestPermissionsAsync: granted},
    ExpoNotificationsEmitter: {getLastNotificationResponse: () => null},
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secure.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secure.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secure.delete(key),
      canUseBiometricAuthentication: () => false,
    },
    ExpoTrackingTransparency: {requestPermissionsAsync: granted},
    ExponentConstants: {manifest: '{}', executionEnvironment: 'bare', appOwnership: null},
  };
  return {
    EventEmitter,
    NativeModule: class extends EventEmitter {},
    SharedObject: class extends EventEmitter {},
    SharedRef: class extends EventEmitter {},
    uuidv4: randomUUID,
    getViewConfig: () => ({validAttributes: {}, directEventTypes: {}}),
    modules: onDemand((name) =>
      absent.test(name) ? undefined : stub(Object.assign(new EventEmitter(), modules[name])),
    ),
  };
}
