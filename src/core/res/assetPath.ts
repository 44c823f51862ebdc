import { remoteFolders } from '../settings';

export interface AssetPath {
  /** The bundle; empty for a single file outside the bundles. */
  resFolder: string;
  /** Without the extension. A query stays at its end. */
  resPath: string;
  /** With its dot. */
  ext: string;
}

export function isRemotePath(path: string | undefined): boolean {
  return remoteFolders.some(folder => path?.startsWith(folder));
}

export function parsePath(path: string | null | undefined): AssetPath {
  const text = path ?? '';
  const [resFolder = '', ...inner] = isRemotePath(text) ? ['', text] : text.split('/');
  const [, file = '', ext = '', query = ''] = /^([^?]*?)(\.[^./?]+)?(\?.*)?$/.exec(inner.join('/')) ?? [];
  return { resFolder, resPath: file + query, ext };
}

/** The path with another extension, or without one. A query stays at its end. */
export function setExt(path: string, ext = ''): string {
  const [, file = '', query = ''] = /^(.[^?]*)(\?.*)?$/.exec(path) ?? [];
  return file.replace(/\.[^./]*$/, '') + ext + query;
}
