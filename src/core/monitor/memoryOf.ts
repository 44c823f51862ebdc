import type { Asset } from '../../engine/assets/Asset';
import { AudioClip } from '../../engine/assets/AudioClip';
import { PixelFormat, Texture } from '../../engine/assets/Texture';

/** Bytes of the decoded picture or sound; other assets count as nothing. */
export function memoryOf(asset: Asset): number {
  if (asset instanceof Texture) return asset.width * asset.height * (asset.format === PixelFormat.RGB888 ? 3 : 4);
  return asset instanceof AudioClip ? 4 * asset.frames * asset.channels : 0;
}
