import type { Asset } from '../../engine/assets/Asset';
import { assetCache } from '../../engine/assets/assetCache';
import { JsonAsset } from '../../engine/assets/JsonAsset';
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { TextAsset } from '../../engine/assets/TextAsset';
import { Texture } from '../../engine/assets/Texture';
import type { Done } from '../../engine/drivers';
import type { AnyClass } from '../../engine/registry';
import type { AssetPath } from './assetPath';
import { RawAssetLoader, rawAssetHost } from './RawAssetLoader';

/** Text assets are the atlases of skeletons. */
const extensions = new Map<AnyClass<Asset>, string>([
  [SpriteFrame, '.png'],
  [Texture, '.png'],
  [TextAsset, '.atlas'],
  [JsonAsset, '.json'],
]);

/** Tells the whole picture of a texture from the texture itself in the asset cache. */
const FrameSuffix = '@frame';

/** The file outside the bundles that holds the asset. Types without a fixed extension need one in the path. */
export function remoteFile({ resPath, ext }: AssetPath, type: AnyClass<Asset>): string | undefined {
  const extension = extensions.get(type) ?? ext;
  return resPath && extension && resPath.replace(/(\?.*)?$/, `${extension}$1`);
}

export function loadRemoteFile<T extends Asset>(url: string, type: AnyClass<T>, done: Done<T>): void {
  const { root } = rawAssetHost;
  RawAssetLoader.Ins.load(root ? { url, root: `${root}/assets` } : url, (error, loaded) => {
    const asset = loaded as Asset | undefined;
    const isFrame = type === (SpriteFrame as AnyClass<Asset>);
    done(error, (isFrame ? toSpriteFrame(asset) : asset) as T | undefined);
  });
}

/** The whole picture, one frame for everybody. It holds the texture. Anything else stays what it is. */
export function toSpriteFrame(asset: Asset | undefined): Asset | undefined {
  if (!(asset instanceof Texture)) return asset;
  const key = asset._uuid + FrameSuffix;
  const known = assetCache.get(key);
  // One that was left over shows a texture that has been freed by force.
  if (known?.dependsOn.includes(asset)) return known;
  const frame = new SpriteFrame(asset);
  frame._uuid = key;
  frame.name = asset.name;
  assetCache.add(key, frame);
  return frame;
}
