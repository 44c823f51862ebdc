import { type Done, drivers } from '../drivers';
import type { Place } from './bundleAssets';
import { loadRemote, readBytes, readJson, readText } from './fileAssets';
import { attempt, loadEach, loadOnce } from './loads';
import { atlasPages, parseSkeleton, SkeletonData, type SkeletonFiles } from './SkeletonData';
import type { Texture } from './Texture';

/** From `<path>.json` or `<path>.skel`, `<path>.atlas`, and the pictures beside it that the atlas names. */
export function loadSkeleton(place: Place, done: Done<SkeletonData>): void {
  const url = place.address('');
  const name = place.path.slice(place.path.lastIndexOf('/') + 1);
  const make = (made: Done<SkeletonData>) =>
    readFiles(place, (error, files) => {
      if (files) attempt(() => parseSkeleton({ ...files, name }), url, made);
      else if (drivers.files.standIns) made(undefined, SkeletonData.placeholder(name));
      else made(error);
    });
  loadOnce(`${url} skeleton`, make, done);
}

type Files = Omit<SkeletonFiles, 'name'>;

function readFiles(place: Place, done: Done<Files>): void {
  loadEach<typeof readAtlas, Files>(
    [readSkeleton, readAtlas],
    (read, part) => read(place, part),
    (error, parts) => {
      if (!parts) return done(error);
      const files: Files = { ...parts[0], ...parts[1] };
      const url = place.address('');
      const folder = url.slice(0, url.lastIndexOf('/') + 1);
      // The pictures come last: nobody can free them before the skeleton holds them.
      loadEach<string, Texture>(
        atlasPages(files.atlas!),
        (page, loaded) => loadRemote(folder + page, {}, loaded),
        (missing, textures) => done(missing, textures && { ...files, textures }),
      );
    },
  );
}

function readSkeleton(place: Place, done: Done<Files>): void {
  readJson(place.address('.json'), (noText, json) => {
    // When both files fail, the answer is the error of the .json, not that of the .skel.
    if (json) done(undefined, { json });
    else readBytes(place.address('.skel'), (noBytes, bytes) => done(noBytes && noText, bytes && { bytes }));
  });
}

function readAtlas(place: Place, done: Done<Files>): void {
  // An empty atlas still counts as read, so the error decides here and not the text.
  readText(place.address('.atlas'), (error, atlas) => done(error, error ? undefined : { atlas }));
}
