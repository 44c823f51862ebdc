import { RegisterClass } from '../base/RegisterClass';

const alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** The ampersand comes last: an escaped `&lt;`, which is `&amp;lt;`, becomes `&lt;` and no more. */
const entities = [
  ['&nbsp;', ' '],
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&quot;', '"'],
  ['&apos;', "'"],
  ['&amp;', '&'],
] as const;

/** Texts as Base64 of their UTF-8 bytes, and texts that a server has escaped for HTML. */
@RegisterClass('Base64')
export class Base64 {
  static encode(text: string): string {
    const bytes = Base64.toUtf8Bytes(text);
    let encoded = '';
    for (let i = 0; i < bytes.length; i += 3) {
      const group =
        (bytes.charCodeAt(i) << 16) | ((bytes.charCodeAt(i + 1) || 0) << 8) | (bytes.charCodeAt(i + 2) || 0);
      for (const shift of [18, 12, 6, 0]) encoded += alphabet[(group >> shift) & 63];
    }
    const missing = (3 - (bytes.length % 3)) % 3;
    return encoded.slice(0, encoded.length - missing) + '='.repeat(missing);
  }

  /** Throws when the text is not Base64 or its bytes are not UTF-8. */
  static decode(base64: string): string {
    let bytes = '';
    let group = 0;
    let count = 0;
    let padding = 0;
    for (const symbol of base64.replace(/[ \n\r\t]/g, '')) {
      const value = symbol === '=' ? 0 : alphabet.indexOf(symbol);
      if (value < 0) throw new Error(`Base64 has no ${symbol}`);
      if (symbol === '=') padding++;
      if (padding > 2 || (padding && value)) throw new Error('Base64 goes on after its end');
      group = (group << 6) | value;
      if (++count % 4) continue;
      bytes += String.fromCharCode((group >> 16) & 255, (group >> 8) & 255, group & 255);
      group = 0;
    }
    if (group) throw new Error('Base64 ends too early');
    return Base64.fromUtf8Bytes(bytes.slice(0, bytes.length - padding));
  }

  static unescapeHtml(text: string): string {
    return entities.reduce((result, [entity, char]) => result.replaceAll(entity, char), text);
  }

  static unescapeApos(text: string): string {
    return text.replaceAll('&#039;', "'");
  }

  /** One character for each byte. */
  static toUtf8Bytes(text: string): string {
    return encodeURIComponent(text).replace(/%(..)/g, (_, hex) => String.fromCharCode(Number.parseInt(hex, 16)));
  }

  static fromUtf8Bytes(bytes: string): string {
    return decodeURIComponent(bytes.replace(/./gs, byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`));
  }
}
