import { Asset } from '../../../engine/assets/Asset';
import { BufferAsset } from '../../../engine/assets/BufferAsset';
import { JsonAsset } from '../../../engine/assets/JsonAsset';
import type { Texture } from '../../../engine/assets/Texture';
import type { RawItem } from '../RawAssetLoader';
import { RawAssetParser } from './RawAssetParser';

/** A DragonBones skeleton, as text or as bytes. */
export class DbSkeletonData extends Asset {
  json?: unknown;
  text = '';
  bytes?: Uint8Array;
}

/** Where the pieces of a DragonBones skeleton lie in their picture. */
export class DbAtlas extends Asset {
  constructor(
    readonly json: unknown,
    readonly texture: Texture,
  ) {
    super();
    this.dependOn(texture);
  }

  get text(): string {
    return JSON.stringify(this.json);
  }
}

export class DbSkeletonParser extends RawAssetParser {
  readonly kind = 'dragonbones';

  override expandItem({ url, ext }: RawItem): RawItem[] {
    return [
      { url: `${url}_ske${ext === '.dbbin' ? '.dbbin' : '.json'}`, parserKind: this.kind },
      { url: `${url}_tex.json`, parserKind: 'dragonbones-atlas' },
      { url: `${url}_tex.png` },
    ];
  }

  parse(_key: string, asset: Asset): DbSkeletonData {
    const data = new DbSkeletonData();
    data.nativeUrl = asset.nativeUrl;
    if (asset instanceof BufferAsset) data.bytes = asset.bytes;
    if (asset instanceof JsonAsset) {
      data.json = asset.json;
      data.text = JSON.stringify(asset.json);
    }
    return data;
  }
}

export class DbAtlasParser extends RawAssetParser {
  readonly kind = 'dragonbones-atlas';

  parse(key: string, asset: Asset): DbAtlas | undefined {
    const picture = this.pictureOf(key);
    return picture && new DbAtlas((asset as JsonAsset).json, picture);
  }
}
