import type { Done, Files, ImageFile, SoundFile } from '../drivers';

let fonts = 0;

/** Loads over HTTP. The answer says what a file is, not its address: pictures may come as SVG under any name. */
export class BrowserFiles implements Files {
  bytes(url: string, done: Done<Uint8Array>): void {
    answer(url, done, async response => new Uint8Array(await response.arrayBuffer()));
  }

  image(url: string, done: Done<ImageFile>): void {
    answer(url, done, async response => {
      const source = await decodeImage(await response.blob());
      const borders = response.headers.get('x-borders')?.split(',').map(Number);
      return {
        width: source.naturalWidth,
        height: source.naturalHeight,
        source,
        borders: borders?.length === 4 ? (borders as [number, number, number, number]) : undefined,
      };
    });
  }

  sound(url: string, done: Done<SoundFile>): void {
    answer(url, done, async response => {
      // Decoding needs no permission to play.
      const decoder = new OfflineAudioContext(1, 1, 44100);
      const source = await decoder.decodeAudioData(await response.arrayBuffer());
      return { duration: source.duration, frames: source.length, channels: source.numberOfChannels, source };
    });
  }

  font(url: string, done: Done<string>): void {
    answer(url, done, async response => {
      const family = `font${++fonts}`;
      const face = new FontFace(family, await response.arrayBuffer());
      document.fonts.add(await face.load());
      return family;
    });
  }
}

async function decodeImage(content: Blob): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = URL.createObjectURL(content);
  try {
    await image.decode();
  } finally {
    URL.revokeObjectURL(image.src);
  }
  return image;
}

function answer<T>(url: string, done: Done<T>, read: (response: Response) => Promise<T>): void {
  const load = async () => {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`answered with ${response.status}`);
    return read(response);
  };
  load().then(
    result => done(undefined, result),
    cause => done(new Error(`${url}: ${cause instanceof Error ? cause.message : cause}`, { cause })),
  );
}
