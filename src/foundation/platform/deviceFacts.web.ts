import type {getDeviceFacts as Native} from './deviceFacts';

const browsers = {Edg: 'Edge', OPR: 'Opera', Firefox: 'Firefox', Chrome: 'Chrome', Safari: 'Safari'};

export const getDeviceFacts: typeof Native = async () => {
  const {userAgent, platform} = navigator;
  const browser = Object.entries(browsers).find(([mark]) => userAgent.includes(`${mark}/`))?.[1] ?? 'Browser';
  return {buildId: 'web', appVersion: 'web', appBuild: 'web', name: browser, osVersion: platform};
};
