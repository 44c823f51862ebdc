import { md5 as digest } from '@noble/hashes/legacy.js';
import { encodeUtf8 } from '../../core/codec/utf8';

/** As 32 lower-case hexadecimal digits. */
export function md5(text: string): string {
  return Array.from(digest(encodeUtf8(text)), byte => byte.toString(16).padStart(2, '0')).join('');
}
