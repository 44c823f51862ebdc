import { HostConfig } from '../config/HostConfig';
import { WebField } from '../config/webNames';
import { AgentMgr } from '../login/AgentMgr';

/** A link into the game may name a channel and an account, and logs in with them if they are others than now. */
export function loginFromLink(): boolean {
  const query = globalThis.location?.search.slice(1) ?? '';
  const params = Object.fromEntries(query.split('&').map(pair => pair.split('=')));
  const { channel, PtId } = HostConfig.Ins;
  const named = [params[WebField.channel], params.PtId, params.account];
  const current = [channel, PtId, AgentMgr.Ins.account];
  if (!named.every(Boolean) || named.every((value, i) => value === current[i])) return false;
  return HostConfig.Ins.loginFromUrl(params);
}
