import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';

/** SHA-256, in lower-case hexadecimal digits. */
export const digestOf = (bytes: Uint8Array) => bytesToHex(sha256(bytes));
