import { ClassUtil } from '../../core/base/ClassUtil';
import { unpack } from '../../core/codec/QuickLz';
import { Dictionary } from '../../core/collections/Dictionary';
import { List } from '../../core/collections/List';
import { Logger } from '../../core/log/Logger';
import { AssetBytes } from '../../core/res/AssetBytes';
import { VoSerializer } from '../../core/storage/VoSerializer';
import type { Asset } from '../../engine/assets/Asset';
import type { JsonAsset } from '../../engine/assets/JsonAsset';
import { Vec3 } from '../../engine/math';
import type { Timeline, Timelines } from './VoAssetLoader';

/** What a packed file holds. */
export function unpackVo<T>(asset: Asset): T {
  const bytes = AssetBytes.toBytes(asset);
  const value = bytes && VoSerializer.Ins.getVo<T>(unpack(bytes));
  if (!value) throw new Error('A file of timelines is empty');
  return value;
}

/** Of a JSON file, by their keys. One that can't be read is left out. */
export function readTimelines({ json }: JsonAsset): Timelines {
  const timelines: Timelines = new Dictionary();
  for (const [key, timeline] of Object.entries(json as object)) {
    try {
      timelines.add(key, readVo(timeline) as Timeline);
    } catch (error) {
      Logger.error('A timeline is broken', key, error);
    }
  }
  return timelines;
}

/**
 * Makes objects of what a JSON file says: lists, positions, and instances of the classes that `$vn` names, with the
 * fields that the file has.
 */
export function readVo(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return new List(...value.map(readVo));
  const { $vn: className, ...fields } = value as Record<string, unknown>;
  return Object.assign(
    makeVo(className, fields),
    Object.fromEntries(Object.entries(fields).map(([name, field]) => [name, readVo(field)])),
  );
}

function makeVo(className: unknown, { x }: Readonly<Record<string, unknown>>): object {
  if (!className) return x == null ? {} : new Vec3();
  const made = ClassUtil.getIns(String(className));
  if (!made) throw new Error(`Nobody knows the class ${className}`);
  return made;
}
