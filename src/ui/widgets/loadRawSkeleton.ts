import { ResMgr } from '../../core/res/ResMgr';
import type { Asset } from '../../engine/assets/Asset';
import { JsonAsset } from '../../engine/assets/JsonAsset';
import { attempt, loadEach, loadOnce } from '../../engine/assets/loads';
import { atlasPages, parseSkeleton, SkeletonData, type SkeletonFiles } from '../../engine/assets/SkeletonData';
import { TextAsset } from '../../engine/assets/TextAsset';
import { Texture } from '../../engine/assets/Texture';
import { type Done, drivers } from '../../engine/drivers';
import type { AnyClass } from '../../engine/registry';

/** The skeletons that somebody waits for. */
const loads = new Map<string, { waiting: number; cancel?: () => void }>();

/**
 * Puts a skeleton together from single files outside the bundles. Its pictures stand in `folder`, below its own one:
 * they exist in several sizes. Everybody who shows the same skeleton shares it.
 *
 * Whoever doesn't want it any more calls what is returned. After the last one nothing more of it is loaded.
 */
export function loadRawSkeleton(source: string, folder: string, done: Done<SkeletonData>): () => void {
  const key = `${source}_${folder}.sp`;
  const load = loads.get(key) ?? { waiting: 0 };
  loads.set(key, load);
  load.waiting++;
  let isWaiting = true;
  const leave = () => {
    if (!isWaiting) return;
    isWaiting = false;
    if (--load.waiting) return;
    loads.delete(key);
    load.cancel?.();
  };
  loadOnce<SkeletonData>(
    key,
    made => {
      const end: Done<SkeletonData> = (error, data) => {
        load.cancel = undefined;
        made(error, data);
      };
      const cancel = loadFiles(source, folder, (error, files) => {
        if (files) attempt(() => parseSkeleton(files), source, end);
        else if (drivers.files.standIns) end(undefined, SkeletonData.placeholder(source));
        else end(error);
      });
      load.cancel = () => {
        cancel();
        end(new Error(`${source}: nobody waits for it any more`));
      };
    },
    (error, data) => {
      leave();
      if (data) ResMgr.resInstance.trackAsset(data);
      done(error, data);
    },
  );
  return leave;
}

/** Answers with the way to cancel it; then `done` never comes. */
function loadFiles(source: string, folder: string, done: Done<SkeletonFiles>): () => void {
  const name = source.replace(/^.*\//, '');
  const pictures = source.slice(0, -name.length) + folder;
  const ids: number[] = [];
  const loadAll = (files: ReturnType<typeof file>[], loaded: Done<Asset[]>) =>
    loadEach(files, ({ path, type }, one) => void ids.push(ResMgr.resInstance.load(path, type, one)), loaded);

  loadAll([file(source, JsonAsset), file(pictures + name, TextAsset)], (error, parts) => {
    if (!parts) return done(error);
    const [{ json }, { text: atlas }] = parts as [JsonAsset, TextAsset];
    const pages = atlasPages(atlas).map(page => file(pictures + page, Texture));
    loadAll(pages, (missing, textures) =>
      done(missing, textures && { name, json: json as object, atlas, textures: textures as Texture[] }),
    );
  });
  return () => {
    for (const id of ids) ResMgr.resInstance.cancelLoad(id);
  };
}

const file = (path: string, type: AnyClass<Asset>) => ({ path, type });
