import { centre } from '../../core/settings';
import type { AgentRecord } from './AgentRecord';

/** Of a plain web page. */
export const agentDefaults = {
  centerUrl: globalThis.$isForeign ? centre.foreignUrl : centre.url,
  channel: 'test',
  project: 'h5',
  platformId: 0,
  PtId: 0,
  sdkLogin: 0,
  JSVer: 1,
  updateVer: 1,
  resBaseUrl: '',
  name: '外网测试',
  IsDebug: false,
  isHttps: true,
} satisfies AgentRecord;
