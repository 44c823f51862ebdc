import { type AssetName, readAssetName } from './assetName';
import { BoundedCache } from './BoundedCache';
import { droppedFile } from './droppedFile';
import { pictureOf } from './pictures/pictureRules';
import { type Borders, toSvg } from './pictures/svg';
import { atlasPage, atlasText, skeletonJson } from './skeletons/rig';
import { rigOf } from './skeletons/skeletonRules';
import { soundOf } from './sounds/soundRules';

export interface AssetAnswer {
  type: string;
  body: Buffer;
  /** Set when the picture is a nine-patch. */
  borders?: Borders;
}

const answers = new BoundedCache<AssetAnswer>(64 * 1024 * 1024, answer => answer.body.length);

/** Letters of any script, digits and a few signs; no folder may begin with a dot, so no path climbs. */
const wellFormed = /^(?:[\p{L}\p{N}_@+-][\p{L}\p{N}_@+.() -]*\/)*[\p{L}\p{N}_@+-][\p{L}\p{N}_@+.() -]*\.[a-z0-9]+$/iu;

/**
 * The asset at `path` (`bundle/folder/name.ext`): a dropped-in file, else what the kit makes of the path's words.
 * Nothing for malformed paths, for kinds that the kit does not make, and for everything in a folder named `missing`.
 */
export function answerAsset(path: string): AssetAnswer | undefined {
  if (path.length > 300 || !wellFormed.test(path) || path.split('/').includes('missing')) return undefined;
  return (
    droppedFile(path) ?? answers.get(path, () => generate(readAssetName(path), path.slice(path.lastIndexOf('/') + 1)))
  );
}

function generate(name: AssetName, fileName: string): AssetAnswer | undefined {
  switch (name.extension) {
    case 'png':
    case 'jpg':
    case 'jpeg':
    case 'webp':
    case 'svg': {
      const picture = isSkeleton(name) ? atlasPage(rigOf(name)) : pictureOf(name);
      return { type: 'image/svg+xml', body: Buffer.from(toSvg(picture)), borders: picture.borders };
    }
    case 'json':
      return isSkeleton(name) ? { type: 'application/json', body: Buffer.from(skeletonJson(rigOf(name))) } : undefined;
    case 'atlas':
      return isSkeleton(name)
        ? { type: 'text/plain', body: Buffer.from(atlasText(rigOf(name), fileName.replace(/atlas$/, 'png'))) }
        : undefined;
    case 'wav':
    case 'mp3':
    case 'ogg':
      return { type: 'audio/wav', body: soundOf(name) };
    default:
      return undefined;
  }
}

const skeletonFolders = new Set('model models spine skeleton skeletons effect effects eff texiao tx'.split(' '));

/** A skeleton's page has a picture's address; the folder tells them apart, or a folder named like the file in it. */
function isSkeleton({ path, own, all }: AssetName): boolean {
  const folders = path.split('/');
  const file = folders.pop();
  return folders.at(-1) === file || all.slice(0, all.length - own.length).some(word => skeletonFolders.has(word));
}
