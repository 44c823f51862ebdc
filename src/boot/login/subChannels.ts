import { Logger } from '../../core/log/Logger';
import { Base64 } from '../../core/text/Base64';
import { Switch, type SwitchKey } from '../../data/SwitchKey';
import { SDKMgr } from '../../platform/SDKMgr';
import { HostConfig } from '../config/HostConfig';

/** Where the host says that the player came from may decide on the sub-channel, and that on further switches. */
export function applySubChannel(player: { readonly cch_id: string; subChannel: string }): void {
  const subChannels = readRecord<string>(Switch.SubChannels);
  player.subChannel = subChannels[player.cch_id] || player.subChannel;
  const switches = readRecord<Record<string, unknown>>(Switch.SubChannelSwitches);
  Object.assign(HostConfig.Ins.switches, switches[player.subChannel]);
}

/** JSON in Base64. One that can't be read is none. */
function readRecord<T>(key: SwitchKey): Record<string, T | undefined> {
  const text = SDKMgr.Ins.getSwitch(key, '');
  if (!text) return {};
  try {
    return JSON.parse(Base64.decode(text)) ?? {};
  } catch (error) {
    Logger.error(`Switch ${key} can't be read`, error);
    return {};
  }
}
