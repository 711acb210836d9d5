import * as Application from 'expo-application';
import * as Device from 'expo-device';

export const getDeviceFacts = async () => ({
  buildId: Device.osBuildId,
  appVersion: Application.nativeApplicationVersion,
  appBuild: Application.nativeBuildVersion,
  name: Device.deviceName,
  osVersion: Device.osVersion,
});
