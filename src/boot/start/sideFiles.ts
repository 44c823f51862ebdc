import { unpack } from '../../core/codec/QuickLz';
import { decodeUtf8 } from '../../core/codec/utf8';
import { drivers } from '../../engine/drivers';
import { native } from './native/NativeShell';
import { startHosts } from './startHosts';
import '../../core/globals';

// Large texts that come beside the code, packed. Their work is spread over several frames.

/** Milliseconds. */
const RETRY_DELAY = 2000;
const STEP = 125;
const SHORT_STEP = 50;

const later = (milliseconds: number, run: () => void) => void drivers.clock.setTimeout(run, milliseconds);

/**
 * Tries until it succeeds; also again when `onBytes` throws, or finds out later that the bytes are of no use. Over a slow
 * line a large file has its time: only one on which nothing comes any more is given up, and that ends in an error.
 */
function postUrlBinBase(
  address: string,
  onBytes: (bytes: Uint8Array, tryAgain: (reason: unknown) => void) => void,
): void {
  const fail = (reason: unknown) => {
    console.error('$postUrlBinBase failed', reason, address);
    later(RETRY_DELAY, () => postUrlBinBase(address, onBytes));
  };
  drivers.files.bytes(address, (error, bytes) => {
    try {
      if (!bytes) throw error;
      onBytes(bytes, fail);
    } catch (reason) {
      fail(reason);
    }
  });
}

/** The start screen waits for the first one, so that one is handled at once. */
let isFirst = true;

function postUrlBin(address: string, onText: (text: string) => void): void {
  const wait = isFirst ? (run: () => void) => run() : (run: () => void) => later(STEP, run);
  isFirst = false;
  postUrlBinBase(address, (packed, tryAgain) =>
    wait(() => {
      let bytes: Uint8Array;
      try {
        bytes = unpack(packed);
      } catch (damage) {
        tryAgain(damage);
        return;
      }
      wait(() => onText(decodeUtf8(bytes)));
    }),
  );
}

function nativeBinBase(path: string, onBytes: (bytes: Uint8Array) => void): void {
  const bytes = native.nativeShell!.files.readBytes(path);
  later(STEP, () => onBytes(bytes));
}

function nativeBin(path: string, onText: (text: string) => void): void {
  const packed = native.nativeShell!.files.readBytes(path);
  later(SHORT_STEP, () => {
    const bytes = unpack(packed);
    later(SHORT_STEP, () => {
      const text = decodeUtf8(bytes);
      later(STEP, () => onText(text));
    });
  });
}

/** What is packed with a mini game of WeChat. */
function wxBin(name: string): string {
  const files = startHosts.wx!.getFileSystemManager();
  return decodeUtf8(new Uint8Array(files.readCompressedFileSync({ filePath: name, compressionAlgorithm: 'br' })));
}

export function setSideFileLoaders(): void {
  isFirst = true;
  Object.assign(globalThis, {
    $ql: unpack,
    $Uint8Array2utf8: decodeUtf8,
    $postUrlBinBase: postUrlBinBase,
    $postUrlBin: postUrlBin,
    $nativeBinBase: nativeBinBase,
    $nativeBin: nativeBin,
    $wxBin: wxBin,
  });
}
