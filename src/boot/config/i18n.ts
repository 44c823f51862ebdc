import '../../core/globals';

/** Each value goes to the first place that is marked for it. */
function fillIn(text: string, values: readonly unknown[]): string {
  return values.reduce<string>((filled, value, i) => filled.replace(`\${${i}}`, () => String(value)), text);
}

globalThis.__i18n = fillIn;
globalThis.i18n = (text, ...values) =>
  fillIn(typeof text === 'string' ? text : text.reduce((joined, part, i) => `${joined}\${${i - 1}}${part}`), values);
