import type { Asset } from './Asset';

const assets = new Map<string, Asset>();

/** Every asset in memory, by its `_uuid`. Game code adds assets that it builds itself. */
export const assetCache = {
  get: (uuid: string) => assets.get(uuid),
  has: (uuid: string) => assets.has(uuid),
  add: (uuid: string, asset: Asset) => void assets.set(uuid, asset),
  remove: (uuid: string) => void assets.delete(uuid),
  forEach: (visit: (asset: Asset, uuid: string) => void) => assets.forEach(visit),
  get count() {
    return assets.size;
  },
  clear: () => assets.clear(),
};
