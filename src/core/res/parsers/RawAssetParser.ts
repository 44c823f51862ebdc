import type { Asset } from '../../../engine/assets/Asset';
import { Texture } from '../../../engine/assets/Texture';
import { StringUtil } from '../../text/StringUtil';
import type { RawAssetLoader, RawItem } from '../RawAssetLoader';

/** Builds a runtime object from files that were loaded one by one. */
export abstract class RawAssetParser {
  abstract readonly kind: string;
  /** Set when the parser is registered. */
  loader!: RawAssetLoader;

  /** The object, or nothing while a file that belongs to it is missing. `key` is the name of its main file. */
  abstract parse(key: string, asset: Asset): Asset | undefined;

  /** The files of an item without an extension. */
  expandItem?(item: RawItem): RawItem[];

  /** The picture beside a file, with the same name. */
  protected pictureOf(key: string): Texture | undefined {
    const picture = this.loader.get(`${StringUtil.stripExt(key)}.png`);
    return picture instanceof Texture ? picture : undefined;
  }
}
