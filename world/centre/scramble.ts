/** A text as the client reads it: its UTF-8 bytes in three digits each, shifted by their place, and all backwards. */
export function scrambled(text: string): string {
  const bytes = Buffer.from(text.replaceAll('\\', '\\\\'));
  const groups = Array.from(bytes, (byte, i) => String((byte + i + 1) % 255).padStart(3, '0'));
  return backwards(groups.join(''));
}

/** What a client has scrambled: three digits for a character, and six more for those beyond 127. */
export function unscrambled(text: string): string {
  const digits = backwards(text);
  let result = '';
  for (let at = 0; at < digits.length; at += 3) {
    const shift = result.length + 1;
    const code = (((Number(digits.slice(at, at + 3)) - shift) % 255) + 255) % 255;
    const isLong = code === 0;
    result += String.fromCharCode(isLong ? Number(digits.slice(at + 3, at + 9)) : code);
    if (isLong) at += 6;
  }
  return result;
}

const backwards = (digits: string) => [...digits].reverse().join('');
