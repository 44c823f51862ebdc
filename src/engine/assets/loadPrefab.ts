import { type Done, drivers } from '../drivers';
import { AssetRef, type PrefabNode } from '../prefab';
import { reportError } from '../report';
import type { Asset } from './Asset';
import type { Place } from './bundleAssets';
import { later, loadEach, loadOnce } from './loads';
import { Prefab } from './Prefab';
import { prefabData } from './prefabSource';
import { SpriteFrame } from './SpriteFrame';
import { standIn } from './standIn';

/** Milliseconds. The player waits for the window, and a single picture must not keep it from them. */
const PATIENCE = 4000;

/**
 * With everything that its fields name. A plain plate stands in for pictures that are missing; what comes late takes its
 * place when it is there.
 */
export function loadPrefab(place: Place, done: Done<Prefab>): void {
  const url = place.address('');
  const make = (made: Done<Prefab>) => {
    const data = prefabData(place.path);
    if (!data) return later(() => made(new Error(`${url}: no prefab has this name`)));
    const prefab = new Prefab(data);
    const load = (ref: AssetRef<Asset>, loaded: Done<Asset>) => {
      if (leadsTo(ref, data)) later(() => loaded(new Error(`${ref.path} contains itself`)));
      else place.loadRef(ref, loaded);
    };
    loadEach(
      assetRefs(data),
      (ref, next) =>
        bring(
          prefab,
          ref,
          loaded => load(ref, loaded),
          () => next(undefined),
        ),
      () => made(undefined, prefab),
    );
  };
  loadOnce(`${url} prefab`, make, done);
}

/**
 * Puts into the prefab what comes within its time, or else the plate, which turns into the picture later. Other prefabs
 * are waited for: they are our own code, and what they name has its time, too.
 */
function bring(prefab: Prefab, ref: AssetRef<Asset>, load: (loaded: Done<Asset>) => void, goOn: () => void): void {
  let plate: SpriteFrame | undefined;
  const doWithout = () => {
    if (ref.type === SpriteFrame) prefab.link(ref, (plate = standIn()));
    goOn();
  };
  let isLate = false;
  const giveUp = () => {
    isLate = true;
    doWithout();
  };
  const timer = ref.type === Prefab ? undefined : drivers.clock.setTimeout(giveUp, PATIENCE);
  load((error, asset) => {
    drivers.clock.clear(timer);
    if (!asset) reportError(error, `prefab ${prefab.name}`);
    else if (plate) plate.become(asset as SpriteFrame);
    else if (!prefab.isFreed) prefab.link(ref, asset);
    if (!isLate) asset ? goOn() : doWithout();
    if (plate) plate.loaded = true;
  });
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
