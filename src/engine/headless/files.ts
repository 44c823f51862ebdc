import { type Done, drivers, type Files, type ImageFile, type SoundFile } from '../drivers';

/** A text or bytes as they are, a picture by its size, a sound by its length; any other object is sent as JSON. */
export type MemoryFile = string | Uint8Array | object;

/** The asset server of the tests: what they put in is found by every address that ends in its path. */
export class MemoryFiles implements Files {
  /** Missing pictures, sounds and bitmap fonts are replaced by plain ones. */
  standIns = false;
  /** Every address that was asked for, in order. */
  readonly requests: string[] = [];
  private readonly files = new Map<string, MemoryFile>();
  private readonly failures = new Map<string, string>();
  private readonly held = new Map<string, (() => void)[]>();

  /** By path: `{ 'ui/panel.png': { width: 40, height: 20 }, 'bgm.mp3': { duration: 3 }, 'rows.json': [1, 2] }` */
  add(files: Record<string, MemoryFile>): void {
    for (const [path, file] of Object.entries(files)) {
      this.files.set(path, file);
      this.failures.delete(path);
    }
  }

  /** Loads of the path fail until it is added again. */
  fail(path: string, message = 'broken off'): void {
    this.failures.set(path, message);
  }

  /** Loads of the path wait until the returned function is called. */
  hold(path: string): () => void {
    const waiting: (() => void)[] = [];
    this.held.set(path, waiting);
    return () => {
      this.held.delete(path);
      for (const go of waiting) go();
    };
  }

  reset(): void {
    this.standIns = false;
    this.requests.length = 0;
    for (const map of [this.files, this.failures, this.held]) map.clear();
  }

  bytes(url: string, done: Done<Uint8Array>): void {
    const read = (file: MemoryFile) => {
      if (file instanceof Uint8Array) return file;
      return new TextEncoder().encode(typeof file === 'string' ? file : JSON.stringify(file));
    };
    this.load(url, done, read, url.endsWith('.fnt') ? 'char id=48 xadvance=1' : undefined);
  }

  image(url: string, done: Done<ImageFile>): void {
    this.load(url, done, file => file as ImageFile, { width: 100, height: 100 });
  }

  sound(url: string, done: Done<SoundFile>): void {
    this.load(url, done, file => ({ frames: 0, channels: 1, ...(file as Pick<SoundFile, 'duration'>) }), {
      duration: 1,
    });
  }

  font(url: string, done: Done<string>): void {
    this.load(url, done, () => url, '');
  }

  private load<T>(url: string, done: Done<T>, read: (file: MemoryFile) => T, standIn?: MemoryFile): void {
    this.requests.push(url);
    const answer = () => {
      const failure = find(this.failures, url);
      const file = find(this.files, url) ?? (this.standIns ? standIn : undefined);
      if (failure) done(new Error(`${url}: ${failure}`));
      else if (file === undefined) done(new Error(`${url}: not found`));
      else done(undefined, read(file));
    };
    const go = () => void drivers.clock.setTimeout(answer, 0);
    const waiting = find(this.held, url);
    if (waiting) waiting.push(go);
    else go();
  }
}

/** Under the whole address, or under its end after any slash. */
function find<T>(map: ReadonlyMap<string, T>, url: string): T | undefined {
  for (let path = url; ; path = path.slice(path.indexOf('/') + 1)) {
    const found = map.get(path);
    if (found !== undefined || !path.includes('/')) return found;
  }
}
