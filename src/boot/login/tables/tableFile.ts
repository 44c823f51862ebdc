import { unpack } from '../../../core/codec/QuickLz';
import { decodeUtf8 } from '../../../core/codec/utf8';
import { tableByName } from '../../../core/tables/defineTable';
import { unscramble } from '../../config/scramble';

/**
 * A file with many tables. It begins with the length of its header, in so many digits; the rest of the header is the
 * scrambled index. Behind it the texts of all tables follow as one, packed.
 */
export const HEADER_DIGITS = 9;

/** Of the index: where in the text a table stands, in characters. */
export interface TableEntry {
  nm: string;
  s: number;
  sz: number;
}

/** The heavy work, in steps that may stand in different frames. */
export function readTableFile(file: Uint8Array, step: (run: () => void) => void, done: () => void): void {
  const headerLength = Number(decodeUtf8(file, 0, HEADER_DIGITS));
  const index: TableEntry[] = JSON.parse(unscramble(decodeUtf8(file, HEADER_DIGITS, headerLength)));
  step(() => {
    const bytes = unpack(file.subarray(headerLength));
    step(() => {
      const text = decodeUtf8(bytes);
      step(() => {
        // The servers have tables that this client doesn't know.
        for (const { nm, s, sz } of index) tableByName(nm)?.parse(text.slice(s, s + sz));
        done();
      });
    });
  });
}
