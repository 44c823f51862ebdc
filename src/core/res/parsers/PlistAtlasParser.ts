import type { Asset } from '../../../engine/assets/Asset';
import { fileWithPicture, registerLoader } from '../../../engine/assets/bundleAssets';
import { SpriteAtlas } from '../../../engine/assets/SpriteAtlas';
import type { TextAsset } from '../../../engine/assets/TextAsset';
import type { Texture } from '../../../engine/assets/Texture';
import type { RawItem } from '../RawAssetLoader';
import { buildAtlas, type SheetData } from './buildAtlas';
import { RawAssetParser } from './RawAssetParser';
import { parseXml, type XmlElement } from './xml';

/** Sprite sheets: a property list and its picture. */
export class PlistAtlasParser extends RawAssetParser {
  readonly kind = 'plist';

  override expandItem({ url }: RawItem): RawItem[] {
    return [{ url: `${url}.plist`, parserKind: this.kind }, { url: `${url}.png` }];
  }

  parse(key: string, asset: Asset): SpriteAtlas | undefined {
    const picture = this.pictureOf(key);
    return picture && parseAtlas((asset as TextAsset).text, picture);
  }
}

function parseAtlas(text: string, picture: Texture): SpriteAtlas {
  const [sheet] = parseXml(text).children;
  return buildAtlas(readValue(sheet!) as SheetData, picture);
}

registerLoader(SpriteAtlas, fileWithPicture('.plist', parseAtlas));

function readValue({ name, children, text }: XmlElement): unknown {
  switch (name) {
    case 'dict':
      return Object.fromEntries(pairs(children).map(([key, value]) => [key.text, readValue(value)]));
    case 'array':
      return children.map(readValue);
    case 'integer':
    case 'real':
      return Number(text);
    case 'true':
    case 'false':
      return name === 'true';
    default:
      return text;
  }
}

function pairs(elements: XmlElement[]): [key: XmlElement, value: XmlElement][] {
  return elements.flatMap((key, i) => (i % 2 === 0 && elements[i + 1] ? [[key, elements[i + 1]!]] : []));
}
