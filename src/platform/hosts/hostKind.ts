/*
 * Picks one host kind from the engine's platform code, then from globals, and last from
 * `isNative`.
 */
import { system } from '../../engine/system';
import { hosts } from './hosts';

export type HostKind = 'wx' | 'qq' | 'tt' | 'oppo' | 'vivo' | 'my' | 'native' | 'web';

/** By the engine's platform codes. */
const miniGameHosts: Readonly<Record<number, HostKind>> = { 104: 'wx', 108: 'vivo', 109: 'oppo', 113: 'my' };

export function hostKind(): HostKind {
  const kind = miniGameHosts[system.platform];
  // WeChat and QQ share code 104 here; the `qq` global tells them apart.
  if (kind) return kind === 'wx' && hosts.qq ? 'qq' : kind;
  if (hosts.tt) return 'tt';
  return system.isNative ? 'native' : 'web';
}
