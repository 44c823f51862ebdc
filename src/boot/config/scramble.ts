import '../../core/globals';

/** Three digits for each character up to 127, nine for the others, and all of it backwards. */
export function scramble(text: string): string {
  let digits = '';
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    digits += code > 127 ? pad((i + 1) % 255, 3) + pad(code, 6) : pad((code + i + 1) % 255, 3);
  }
  return backwards(digits);
}

/** Of what the servers scramble: three digits for each UTF-8 byte, and backslashes as in a JSON text. */
export function unscramble(text: string): string {
  const digits = backwards(text);
  let group = 0;
  const hasMore = () => group * 3 < digits.length;
  const byte = () => {
    const shifted = Number(digits.slice(group * 3, group * 3 + 3)) - ++group;
    return shifted < 0 ? 255 - (-shifted % 255) : shifted;
  };
  const hex = (count: number) => {
    let code = '';
    while (code.length < count) code += String.fromCharCode(byte());
    return String.fromCharCode(Number.parseInt(code, 16));
  };
  const escaped = () => {
    const char = String.fromCharCode(byte());
    if (char === 'u') return hex(4);
    if (char === 'x') return hex(2);
    return { t: '\t', n: '\n' }[char] ?? '\\';
  };
  const character = () => {
    const lead = byte() % 255;
    if (lead === 92) return escaped();
    if (lead <= 192) return String.fromCharCode(lead);
    const more = lead < 224 ? 1 : lead < 240 ? 2 : 3;
    if (lead >= 248) return '';
    let code = lead & (0x3f >> more);
    for (let i = 0; i < more; i++) code = (code << 6) | (byte() & 63);
    return code > 0x10ffff ? '' : String.fromCodePoint(code);
  };
  let result = '';
  while (hasMore()) result += character();
  return result;
}

const pad = (value: number, width: number) => String(value).padStart(width, '0');
const backwards = (digits: string) => [...digits].reverse().join('');

globalThis.$$eu = scramble;
globalThis.$$u = unscramble;
