import { ResMgr } from '../../core/res/ResMgr';
import type { Asset } from '../../engine/assets/Asset';
import { JsonAsset } from '../../engine/assets/JsonAsset';
import { attempt, loadEach, loadOnce } from '../../engine/assets/loads';
import { atlasPages, parseSkeleton, SkeletonData, type SkeletonFiles } from '../../engine/assets/SkeletonData';
import { TextAsset } from '../../engine/assets/TextAsset';
import { Texture } from '../../engine/assets/Texture';
import { type Done, drivers } from '../../engine/drivers';
import type { AnyClass } from '../../engine/registry';

/**
 * Puts a skeleton together from single files outside the bundles. Its pictures stand in `folder`, below its own one:
 * they exist in several sizes. Everybody who shows the same skeleton shares it.
 */
export function loadRawSkeleton(source: string, folder: string, done: Done<SkeletonData>): void {
  loadOnce<SkeletonData>(
    `${source}_${folder}.sp`,
    made =>
      loadFiles(source, folder, (error, files) => {
        if (files) attempt(() => parseSkeleton(files), source, made);
        else if (drivers.files.standIns) made(undefined, SkeletonData.placeholder(source));
        else made(error);
      }),
    (error, data) => {
      if (data) ResMgr.resInstance.trackAsset(data);
      done(error, data);
    },
  );
}

function loadFiles(source: string, folder: string, done: Done<SkeletonFiles>): void {
  const name = source.replace(/^.*\//, '');
  const pictures = source.slice(0, -name.length) + folder;
  loadAll([file(source, JsonAsset), file(pictures + name, TextAsset)], (error, parts) => {
    if (!parts) return done(error);
    const [{ json }, { text: atlas }] = parts as [JsonAsset, TextAsset];
    const pages = atlasPages(atlas).map(page => file(pictures + page, Texture));
    loadAll(pages, (missing, textures) =>
      done(missing, textures && { name, json: json as object, atlas, textures: textures as Texture[] }),
    );
  });
}

const file = (path: string, type: AnyClass<Asset>) => ({ path, type });

function loadAll(files: ReturnType<typeof file>[], done: Done<Asset[]>): void {
  loadEach(files, ({ path, type }, loaded) => ResMgr.resInstance.load(path, type, loaded), done);
}
