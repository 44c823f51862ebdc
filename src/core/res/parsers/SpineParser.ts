import type { Asset } from '../../../engine/assets/Asset';
import { BufferAsset } from '../../../engine/assets/BufferAsset';
import { JsonAsset } from '../../../engine/assets/JsonAsset';
import { parseSkeleton, type SkeletonData } from '../../../engine/assets/SkeletonData';
import { TextAsset } from '../../../engine/assets/TextAsset';
import { StringUtil } from '../../text/StringUtil';
import type { RawItem } from '../RawAssetLoader';
import { RawAssetParser } from './RawAssetParser';

/** Spine skeletons with one picture. */
export class SpineParser extends RawAssetParser {
  readonly kind = 'spine';

  override expandItem({ url, ext }: RawItem): RawItem[] {
    const skeleton = ext === '.skel' ? '.skel' : '.json';
    return [{ url: url + skeleton, parserKind: this.kind }, { url: `${url}.atlas` }, { url: `${url}.png` }];
  }

  parse(key: string, asset: Asset): SkeletonData | undefined {
    const name = StringUtil.stripExt(key);
    const atlas = this.loader.get(`${name}.atlas`) ?? this.loader.get(`${name}.txt`);
    const picture = this.pictureOf(key);
    if (!picture) return undefined;
    return parseSkeleton({
      name,
      json: asset instanceof JsonAsset ? (asset.json as object) : undefined,
      bytes: asset instanceof BufferAsset ? asset.bytes : undefined,
      atlas: atlas instanceof TextAsset ? atlas.text : undefined,
      textures: [picture],
    });
  }
}
