import { type Done, drivers, type ImageFile, type SoundFile } from '../drivers';
import type { Asset } from './Asset';
import { AudioClip } from './AudioClip';
import { BufferAsset } from './BufferAsset';
import { Font } from './Font';
import { JsonAsset } from './JsonAsset';
import { attempt, loadEach, loadOnce } from './loads';
import { TextAsset } from './TextAsset';
import { Texture } from './Texture';
import { VideoClip } from './VideoClip';

/** An asset that is made from one file. */
interface FileKind {
  read(url: string, done: Done<unknown>): void;
  make(content: unknown): Asset;
}

function kind<Content>(
  read: (url: string, done: Done<Content>) => void,
  make: (content: Content) => Asset,
  ...extensions: string[]
): Record<string, FileKind> {
  const entry = { read, make: make as FileKind['make'] };
  return Object.fromEntries(extensions.map(extension => [`.${extension}`, entry]));
}

const bytes: FileKind = { read: readBytes, make: content => new BufferAsset(content as Uint8Array) };

/** By extension; everything else is bytes. */
const kinds: Record<string, FileKind> = {
  ...kind(readImage, makeTexture, 'png', 'jpg', 'jpeg', 'webp', 'gif', 'svg'),
  ...kind(readSound, sound => new AudioClip(sound), 'mp3', 'ogg', 'wav', 'm4a'),
  ...kind(readFont, family => Object.assign(new Font(), { family }), 'ttf', 'otf', 'woff', 'woff2'),
  ...kind(readJson, json => new JsonAsset(json), 'json'),
  ...kind(readText, text => new TextAsset(text), 'txt', 'atlas', 'plist', 'fnt', 'xml', 'tmx', 'tsx'),
  ...kind(readBytes, video => new VideoClip(video), 'mp4'),
};

function readImage(url: string, done: Done<ImageFile>): void {
  drivers.files.image(url, done);
}

function makeTexture(image: ImageFile): Texture {
  return Object.assign(Texture.fromImage(image), { source: image.source });
}

function readSound(url: string, done: Done<SoundFile>): void {
  drivers.files.sound(url, done);
}

function readFont(url: string, done: Done<string>): void {
  drivers.files.font(url, done);
}

export function readBytes(url: string, done: Done<Uint8Array>): void {
  drivers.files.bytes(url, done);
}

export function readText(url: string, done: Done<string>): void {
  readBytes(url, (error, content) => done(error, content && new TextDecoder().decode(content)));
}

export function readJson(url: string, done: Done<unknown>): void {
  readText(url, (error, content) => {
    if (content === undefined) done(error);
    else attempt(() => JSON.parse(content), url, done);
  });
}

export interface FileOptions {
  /** With its dot, for an address that does not end in the right one. */
  ext?: string;
}

export interface FileRequest extends FileOptions {
  url: string;
}

/** ".png" of "a/b.PNG?v=2"; empty when there is none. */
export function extensionOf(url: string): string {
  return /\.\w+$/.exec(url.replace(/[?#].*/, ''))?.[0].toLowerCase() ?? '';
}

/** An asset from the content of a file: the decoded picture or sound, parsed JSON, the text, else the bytes. */
export function makeAsset(content: unknown, url: string, ext = extensionOf(url)): Asset {
  const asset = (kinds[ext] ?? bytes).make(content);
  asset.name = url.replace(/[?#].*/, '').replace(/^.*\/|\.\w+$/g, '');
  asset.nativeUrl = url;
  asset.native = content;
  return asset;
}

/** One file by its full address; its extension chooses the asset's class. */
export function loadRemote<T extends Asset = Asset>(url: string, options: FileOptions, done: Done<T>): void {
  const own = extensionOf(url);
  const ext = options.ext ?? own;
  loadOnce<T>(
    ext === own ? url : `${url} ${ext}`,
    made =>
      (kinds[ext] ?? bytes).read(url, (error, content) => {
        if (error) made(error);
        else attempt(() => makeAsset(content, url, ext) as T, url, made);
      }),
    done,
  );
}

/** Several files by full address; `progress` hands over the content of each as it comes. */
export function loadAny(
  list: readonly (string | FileRequest)[],
  options: FileOptions,
  progress: ((finished: number, total: number, file: FileRequest & { content?: unknown }) => void) | undefined,
  done: Done<Asset[]>,
): void {
  loadEach(
    list.map(file => ({ ...options, ...(typeof file === 'string' ? { url: file } : file) })),
    (file, loaded) => loadRemote(file.url, file, loaded),
    done,
    (finished, total, file, asset) => progress?.(finished, total, { ...file, content: asset?.native }),
  );
}
