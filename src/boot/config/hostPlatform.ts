import { Logger } from '../../core/log/Logger';
import type { AgentRecord } from './AgentRecord';
import '../../core/globals';

/** What is fixed for the app that the game runs in. A plain web page has nothing fixed. */
export function hostPlatform(): Pick<AgentRecord, 'platformId' | 'channel' | 'sdkLogin'> {
  if ($wechat) return $QQ ? by(1002, 'qq') : by(2, 'weixin');
  if ($oppo) return by(109, 'oppo');
  if ($vivo) return by(108, 'vivo');
  if ($alipay) return by(113, 'alipay');
  const { $clientType: id = 0, $h5Channel: channel = '' } = globalThis;
  if (!$isNative && !channel) return {};
  Logger.log('platformId', id, 'channel', channel);
  return by(id, channel);
}

const by = (platformId: number, channel: string) => ({ platformId, channel, sdkLogin: true });
