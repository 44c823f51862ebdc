import type { VersionAnswer } from '../../src/boot/config/VersionConfig';
import { Switch, SwitchKey } from '../../src/data/SwitchKey';
import { scrambled } from './scramble';

/** What this world turns on. Nobody has to agree to anything. */
const switches = new Map<SwitchKey, number | string>([
  [Switch.StartView, 1],
  [Switch.AgreementMode, 0],
  [Switch.ExposeManagers, 1],
  [Switch.AdOpen, 1],
  [Switch.ChatWorld, 1],
  [Switch.SensitiveWords, 1],
  [SwitchKey.OpenGM2, 1], // everybody who plays here may use the testers' tools
]);

/** All web services are at `address`. */
export function versionConfig(address: string): VersionAnswer {
  const entries = [...switches].map(([key, value]) => `${SwitchKey[key]}:${value}`);
  return { data: { cfg: scrambled(JSON.stringify(entries)), ser: address, upVer: '', tabVer: '', pid: '1' } };
}
