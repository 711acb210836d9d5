import {getDeviceFacts} from '../platform/deviceFacts';

/** The text by which the user recognises this device among the ones that signed in. */
export async function getDeviceInfo() {
  const {buildId, appVersion, appBuild, name, osVersion} = await getDeviceFacts();
  return `Build ID: ${buildId}, Version: ${appVersion}, Build Number: ${appBuild}, Device: ${name}, OS Version: ${osVersion}`;
}
