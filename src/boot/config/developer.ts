import { toast } from '../../core/open/toast';
import { developerHosts, deviceKeys } from '../../core/settings';
import { drivers } from '../../engine/drivers';
import { HttpClient } from '../../net/web/HttpClient';

/** The centre that a developer has chosen on their device. */
export function developerCentre(): string {
  const host = drivers.storage.get(deviceKeys.developerCentre);
  if (!host) return developerHosts.centre;
  drivers.clock.setTimeout(() => toast.show(`中心服:${host}`), 2000);
  return `http://${host}${developerHosts.centreSuffix}`;
}

/** Asks for the assets that are being worked on. */
export function findDeveloperAssets(found: (address: string) => void): void {
  const { hostname } = globalThis.location ?? { hostname: 'localhost' };
  const address = developerHosts.assets[hostname] ?? `http://${hostname}:${developerHosts.assetPort}/`;
  const probe = `${address}${developerHosts.assetProbe}${drivers.clock.now()}`;
  HttpClient.Ins.get(probe, (_, answer) => answer && found(address));
}
