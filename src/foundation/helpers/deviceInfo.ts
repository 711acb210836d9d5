import {getDeviceFacts} from '../platform/deviceFacts';

/** This device's name in the user's list of signed-in devices. */
export async function getDeviceInfo() {
  const {buildId, appVersion, appBuild, name, osVersion} = await getDeviceFacts();
  return `Build ID: ${buildId}, Version: ${appVersion}, Build Number: ${appBuild}, Device: ${name}, OS Version: ${osVersion}`;
}
