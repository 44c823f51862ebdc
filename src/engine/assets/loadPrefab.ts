import type { Done } from '../drivers';
import { AssetRef, type PrefabNode } from '../prefab';
import { reportError } from '../report';
import type { Asset } from './Asset';
import type { Place } from './bundleAssets';
import { later, loadEach, loadOnce } from './loads';
import { Prefab } from './Prefab';
import { prefabData } from './prefabSource';

/** With everything that its fields name. What is missing there is reported, and the prefab comes without it. */
export function loadPrefab(place: Place, done: Done<Prefab>): void {
  const url = place.address('');
  const make = (made: Done<Prefab>) => {
    const data = prefabData(place.path);
    if (!data) return later(() => made(new Error(`${url}: no prefab has this name`)));
    const prefab = new Prefab(data);
    loadEach(
      assetRefs(data),
      (ref, next) => {
        const arrived: Done<Asset> = (error, asset) => {
          if (asset) prefab.link(ref, asset);
          else reportError(error, `prefab ${place.path}`);
          next(undefined);
        };
        if (leadsTo(ref, data)) later(() => arrived(new Error(`${ref.path} contains itself`)));
        else place.loadRef(ref, arrived);
      },
      () => made(undefined, prefab),
    );
  };
  loadOnce(`${url} prefab`, make, done);
}

/** A prefab inside itself would wait for itself for ever. */
function leadsTo(ref: AssetRef<Asset>, target: PrefabNode, seen = new Set<PrefabNode>()): boolean {
  const inner = ref.type === Prefab ? prefabData(ref.path) : undefined;
  if (!inner || seen.has(inner)) return false;
  seen.add(inner);
  return inner === target || assetRefs(inner).some(next => leadsTo(next, target, seen));
}

function assetRefs(data: PrefabNode): AssetRef<Asset>[] {
  const found: AssetRef<Asset>[] = [];
  const visit = (value: unknown) => {
    if (value instanceof AssetRef) found.push(value);
    else if (typeof value === 'object' && value) Object.values(value).forEach(visit);
  };
  const visitNode = (node: PrefabNode) => {
    for (const { fields } of node.components) visit(fields);
    node.children.forEach(visitNode);
  };
  visitNode(data);
  return found;
}
