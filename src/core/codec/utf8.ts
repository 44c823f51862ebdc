const chars = String.fromCharCode;

/** From here on the host's own decoder is faster. Not every mini-game host has one. */
const LongText = 32;
const hostDecoder =
  typeof TextDecoder === 'undefined' ? undefined : new TextDecoder('utf-8', { fatal: true, ignoreBOM: true });

/**
 * The text of the bytes from `at` up to, without, `end`. It takes what comes: a stray continuation byte is skipped,
 * and a character that the end cuts off has 0 in place of its missing bytes.
 */
export function decodeUtf8(bytes: Uint8Array, at = 0, end = bytes.length): string {
  if (hostDecoder && end - at >= LongText) {
    try {
      return hostDecoder.decode(bytes.subarray(at, end));
    } catch {
      // not clean UTF-8
    }
  }
  let text = '';
  // ids, numbers and paths are plain: eight characters at a time take a third of the time
  for (; end - at >= 8; at += 8) {
    const [a, b, c, d] = [bytes[at]!, bytes[at + 1]!, bytes[at + 2]!, bytes[at + 3]!];
    const [e, f, g, h] = [bytes[at + 4]!, bytes[at + 5]!, bytes[at + 6]!, bytes[at + 7]!];
    if ((a | b | c | d | e | f | g | h) > 127) break;
    text += chars(a, b, c, d, e, f, g, h);
  }
  return at < end ? text + decodeMixed(bytes, at, end) : text;
}

function decodeMixed(bytes: Uint8Array, at: number, end: number): string {
  const next = () => (at < end ? bytes[at++]! & 63 : 0);
  let text = '';
  let units: number[] = [];
  while (at < end) {
    const lead = bytes[at++]!;
    if (lead < 0x80) units.push(lead);
    else if (lead < 0xc0) continue;
    else if (lead < 0xe0) units.push(((lead & 31) << 6) | next());
    else if (lead < 0xf0) units.push(((lead & 15) << 12) | (next() << 6) | next());
    else {
      const beyond = (((lead & 7) << 18) | (next() << 12) | (next() << 6) | next()) - 0x10000;
      if (beyond < 0 || beyond > 0xfffff) units.push(0xfffd);
      else units.push(0xd800 | (beyond >> 10), 0xdc00 | (beyond & 1023));
    }
    if (units.length > 4000) {
      text += chars(...units);
      units = [];
    }
  }
  return text + chars(...units);
}

/** Writes the text from `at` on and gives the position after it, even if `bytes` is too short for all of it. */
export function writeUtf8(text: string, bytes: Uint8Array, at: number): number {
  for (let i = 0; i < text.length; i++) {
    let code = text.charCodeAt(i);
    if (code < 0x80) {
      bytes[at++] = code;
      continue;
    }
    if (code < 0x800) {
      bytes[at++] = 0xc0 | (code >> 6);
    } else {
      if (code >= 0xd800 && code < 0xe000) {
        const whole = text.codePointAt(i)!;
        code = whole > 0xffff ? whole : 0xfffd; // half of a pair, such as an emoji cut in two
      }
      if (code > 0xffff) {
        i++;
        bytes[at++] = 0xf0 | (code >> 18);
        bytes[at++] = 0x80 | ((code >> 12) & 63);
      } else {
        bytes[at++] = 0xe0 | (code >> 12);
      }
      bytes[at++] = 0x80 | ((code >> 6) & 63);
    }
    bytes[at++] = 0x80 | (code & 63);
  }
  return at;
}

export function encodeUtf8(text: string): Uint8Array {
  const bytes = new Uint8Array(text.length * 3);
  return bytes.slice(0, writeUtf8(text, bytes, 0));
}
