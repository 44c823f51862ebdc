/** The app around an installed build. Paths of files that came with it are relative. */
export interface NativeShell {
  files: NativeFiles;
  getText(address: string, onText: (text: string) => void): void;
  /** Loads newer resources into `folder`. Local and remote version are compared as the app says: below 0 is older. */
  createUpdater(folder: string, compare: (local: string, remote: string) => number): NativeUpdater;
}

export interface NativeFiles {
  /** Where the app may write. It ends in a slash. */
  writablePath: string;
  /** Files are looked up in these folders, one after the other. */
  searchPaths: string[];
  exists(path: string): boolean;
  readText(path: string): string;
  readBytes(path: string): Uint8Array;
  writeText(path: string, text: string): void;
}

export interface NativeUpdater {
  /** It has done nothing yet. */
  isNew: boolean;
  /** What is installed now. */
  manifest?: { packageUrl: string; searchPaths: string[] };
  loadManifest(text: string): void;
  onEvent?: (event: UpdateEvent) => void;
  /** Whether a file may be used that was just loaded. One that may not is an asset error. */
  checkAsset?: (path: string, asset: UpdateAsset) => boolean;
  update(): void;
  /** Once more what could not be loaded. */
  loadFailedAssets(): void;
}

/** One file, as the manifest describes it. */
export interface UpdateAsset {
  size: number;
  /** SHA-256, in hexadecimal digits. */
  digest: string;
}

export interface UpdateEvent {
  kind:
    | 'noManifest'
    | 'manifestNotLoaded'
    | 'manifestBroken'
    | 'upToDate'
    | 'progress'
    | 'finished'
    | 'failed'
    | 'assetError'
    | 'unpackError';
  /** Of the progress. No number as long as the size isn't known. */
  fraction?: number;
  loadedBytes?: number;
  totalBytes?: number;
  /** Of an asset error. */
  assetId?: string;
  message?: string;
}

/** The app puts it into the page. */
export const native = globalThis as { nativeShell?: NativeShell };
