import { Asset } from '../../../engine/assets/Asset';
import { TextAsset } from '../../../engine/assets/TextAsset';
import { Texture } from '../../../engine/assets/Texture';
import { RawAssetParser } from './RawAssetParser';
import { elementsByName, parseXml, type XmlElement } from './xml';

/** A tile map's text with what it names. */
export class TiledMap extends Asset {
  tmx = '';
  readonly textureNames: string[] = [];
  readonly textures: Texture[] = [];
  readonly imageLayerTextures: Texture[] = [];
  /** Tile sets in files of their own. */
  readonly tsxNames: string[] = [];
  readonly tsxAssets: TextAsset[] = [];
}

export class TmxParser extends RawAssetParser {
  readonly kind = 'tmx';

  parse(key: string, asset: Asset): TiledMap {
    const map = new TiledMap();
    map.tmx = (asset as TextAsset).text;
    const root = parseXml(map.tmx);
    for (const tileset of elementsByName(root, 'tileset')) {
      this.addTileFile(map, key, tileset.attributes['source']);
      this.addImages(map, key, tileset);
    }
    for (const layer of elementsByName(root, 'imagelayer')) {
      const [texture] = imagesOf(layer).map(source => this.loader.get(beside(key, source)));
      if (texture instanceof Texture) map.imageLayerTextures.push(texture);
    }
    map.dependOn(...map.textures, ...map.imageLayerTextures, ...map.tsxAssets);
    return map;
  }

  private addTileFile(map: TiledMap, key: string, source: string | undefined): void {
    if (!source) return;
    const file = beside(key, source);
    const tiles = this.loader.get(file);
    if (!(tiles instanceof TextAsset)) return;
    map.tsxNames.push(source);
    map.tsxAssets.push(tiles);
    this.addImages(map, file, parseXml(tiles.text));
  }

  private addImages(map: TiledMap, file: string, tileset: XmlElement): void {
    for (const source of imagesOf(tileset)) {
      map.textureNames.push(source);
      const texture = this.loader.get(beside(file, source));
      if (texture instanceof Texture) map.textures.push(texture);
    }
  }
}

function imagesOf(element: XmlElement): string[] {
  return elementsByName(element, 'image').flatMap(({ attributes }) => attributes['source'] || []);
}

const beside = (file: string, name: string) => file.slice(0, file.lastIndexOf('/') + 1) + name;
