import { type Done, drivers } from '../drivers';
import { reportError } from '../report';
import { Asset } from './Asset';
import { assetCache } from './assetCache';

/** Who waits for each asset that is on its way. */
const waiting = new Map<string, Done<Asset>[]>();

/** On the next timer turn: results never come inside the call that asked for them. */
export function later(fn: () => void): void {
  drivers.clock.setTimeout(fn, 0);
}

/**
 * Takes the asset from the cache, or has `make` make it and keeps it there under the key.
 * Whoever asks for it meanwhile waits for the same one.
 */
export function loadOnce<T extends Asset>(key: string, make: (made: Done<T>) => void, done: Done<T>): void {
  /** One of those who waited may have freed it again, so the next one asks anew. */
  const hand = (to: Done<T>, asset: T) => (asset.isFreed ? loadOnce(key, make, to) : to(undefined, asset));

  const cached = assetCache.get(key) as T | undefined;
  if (cached && !cached.isFreed) {
    later(() => hand(done, cached));
    return;
  }
  const others = waiting.get(key);
  if (others) {
    others.push(done as Done<Asset>);
    return;
  }
  const all = [done];
  waiting.set(key, all as Done<Asset>[]);
  make((error, asset) => {
    waiting.delete(key);
    if (asset) {
      asset._uuid = key;
      assetCache.add(key, asset);
    }
    for (const one of all) {
      try {
        if (asset) hand(one, asset);
        else one(error ?? new Error(`${key}: nothing was loaded`));
      } catch (thrown) {
        reportError(thrown, key);
      }
    }
  });
}

/** Loads several; the results keep the order of `items`. When some fail, the first one's error is the answer. */
export function loadEach<Item, T>(
  items: readonly Item[],
  load: (item: Item, done: Done<T>) => void,
  done: Done<T[]>,
  progress?: (finished: number, total: number, item: Item, result?: T) => void,
): void {
  const results: T[] = [];
  const errors: Error[] = [];
  let finished = 0;
  const end = () => {
    const error = errors.find(Boolean);
    if (error) done(error);
    else if (results.some(result => result instanceof Asset && result.isFreed)) loadEach(items, load, done);
    else done(undefined, results);
  };
  if (!items.length) later(end);
  items.forEach((item, i) => {
    load(item, (error, result) => {
      if (error) errors[i] = error;
      else results[i] = result!;
      finished++;
      try {
        progress?.(finished, items.length, item, result);
      } catch (thrown) {
        reportError(thrown, 'load progress');
      }
      if (finished === items.length) end();
    });
  });
}

/** What can't be made of a file's content becomes an error that names the file. */
export function attempt<T>(make: () => T, url: string, done: Done<T>): void {
  let result: T;
  try {
    result = make();
  } catch (cause) {
    done(new Error(`${url}: ${(cause as Error).message}`, { cause }));
    return;
  }
  done(undefined, result);
}

/** A new start, for tests: nothing is loaded and nothing on its way. */
export function forgetLoads(): void {
  waiting.clear();
  assetCache.clear();
}
