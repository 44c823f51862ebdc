import { Logger } from '../../../core/log/Logger';
import { updateFiles } from '../../../core/settings';
import type { NativeFiles } from '../native/NativeShell';
import { toShort } from './versions';

/** Says which resources a version has and where they are. The app's updater reads more of it than we do. */
interface Manifest {
  /** In the short form. */
  version: string;
  /** "https://…/formal/24.0820.1121/" */
  packageUrl: string;
  /** "https://…/formal/v24.0820.1121_24.0901.0930/update.json" */
  manifestUrl: string;
}

/** Undefined when there is none, or only half of one. */
export function readManifest(files: NativeFiles, path: string): Manifest | undefined {
  if (!files.exists(path)) return undefined;
  try {
    const manifest: Manifest = JSON.parse(files.readText(path));
    if (!manifest.version) throw new Error('it names no version');
    return manifest;
  } catch (error) {
    Logger.error(`${path} can't be read`, error);
    return undefined;
  }
}

/** The same for another version: the one that was installed as `stamp` and shall become `remote`. */
export function retarget(manifest: Manifest, stamp: string, remote: string): Manifest {
  const version = toShort(remote);
  return {
    ...manifest,
    packageUrl: replaceFolder(manifest.packageUrl, version),
    manifestUrl: replaceFolder(manifest.manifestUrl, `v${toShort(stamp)}_${version}`),
  };
}

/** Where all versions are. */
export const releaseHost = ({ packageUrl }: Manifest) => packageUrl.slice(0, packageUrl.indexOf(updateFiles.release));

function replaceFolder(url: string, folder: string): string {
  const start = url.indexOf(updateFiles.release) + updateFiles.release.length;
  return url.slice(0, start) + folder + url.slice(url.indexOf('/', start));
}
