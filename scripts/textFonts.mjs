// Fonts for what the game itself says. A whole Chinese font is larger than the game.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const whole = createRequire(import.meta.url).resolve(
  '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2',
);
const folder = '.cache/fonts';

/** What the login needs comes with the page; the rest of our texts, and the names in the tables, with the features. */
const loginFolders = ['boot', 'core', 'data', 'engine', 'net', 'platform', 'tools', 'ui'].map(name => `src/${name}`);
const allFolders = ['src', 'world/tables'];

/** Letters, digits and signs; and two tall letters, by which the browser measures a font's height. */
const latin = `${String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i))}ÉÅ·×`;

function charactersIn(folders) {
  const found = new Set();
  for (const folder of folders) {
    for (const file of readdirSync(folder, { recursive: true })) {
      if (!/(?<!\.test|testing)\.(?:ts|tsv)$/.test(file)) continue;
      for (const character of readFileSync(join(folder, file), 'utf8')) if (character > '~') found.add(character);
    }
  }
  return found;
}

/** A font with those of the characters that there are, made anew only when they have changed. */
async function makeFont(name, characters) {
  const wanted = [...characters].sort().join('');
  const file = join(folder, `${name}-${createHash('md5').update(wanted).digest('hex').slice(0, 8)}`);
  if (!existsSync(`${file}.txt`)) {
    const { default: subsetFont } = await import('subset-font');
    const { Blob, Face } = await import('harfbuzzjs');
    const font = readFileSync(whole);
    const plain = await subsetFont(font, wanted, { targetFormat: 'sfnt' });
    mkdirSync(folder, { recursive: true });
    writeFileSync(`${file}.woff2`, await subsetFont(font, wanted, { targetFormat: 'woff2' }));
    writeFileSync(`${file}.txt`, String.fromCodePoint(...new Face(new Blob(plain)).collectUnicodes()));
  }
  return { characters: readFileSync(`${file}.txt`, 'utf8'), file: `/${file}.woff2` };
}

async function makeFonts() {
  const login = new Set([...latin, ...readFileSync('index.html', 'utf8'), ...charactersIn(loginFolders)]);
  const game = [...charactersIn(allFolders)].filter(character => !login.has(character));
  return { login: await makeFont('login', login), game: await makeFont('game', game) };
}

/** For Vite: the page gets the login's font, and the module `virtual:text-fonts` tells what each of them has. */
export function textFonts() {
  let made;
  const fonts = () => (made ??= makeFonts());
  return {
    name: 'text-fonts',
    apply: () => !process.env['VITEST'],
    resolveId: id => (id === 'virtual:text-fonts' ? `\0${id}` : undefined),
    async load(id) {
      if (id !== '\0virtual:text-fonts') return undefined;
      const { login, game } = await fonts();
      return [
        `export const login = ${JSON.stringify(login.characters)};`,
        `export const game = ${JSON.stringify(game.characters)};`,
        `export { default as gameFile } from '${game.file}?url';`,
      ].join('\n');
    },
    transformIndexHtml: {
      order: 'pre',
      async handler(html) {
        const { login } = await fonts();
        return html.replaceAll('%LOGIN_FONT%', login.file);
      },
    },
  };
}
