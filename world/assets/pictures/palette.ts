/** The one palette of the game's art: dark ink, old gold, parchment, and enamel colours that sit well on them. */
export const ink = { line: '#120a08', deep: '#1b1210', dark: '#2a1c17', mid: '#3b2921', soft: '#553c2e' };
export const gold = { light: '#fff3c4', bright: '#f6d27a', mid: '#cf9a42', deep: '#8b5c22', dark: '#553511' };
export const paper = { light: '#fdf3dc', mid: '#f3e1bb', deep: '#dfc594', edge: '#b8935a' };

/** An enamel colour from its highlight down to its outline. */
interface Tone {
  light: string;
  mid: string;
  deep: string;
  edge: string;
}

const tone = (light: string, mid: string, deep: string, edge: string): Tone => ({ light, mid, deep, edge });

export const tones = {
  white: tone('#f4f1ea', '#c4beb2', '#8a8378', '#4a443c'),
  green: tone('#b9e46f', '#63ab35', '#35721f', '#1c3f12'),
  blue: tone('#93d0f7', '#3f83cb', '#255491', '#142f57'),
  purple: tone('#dda3f5', '#9a50c6', '#642c8b', '#371650'),
  orange: tone('#ffc577', '#ea7f2a', '#a94a13', '#5e2608'),
  red: tone('#ff9d84', '#d8402f', '#932018', '#4f0f0c'),
  gold: tone('#fff2b0', '#f0bf45', '#b37a1e', '#65400c'),
  yellow: tone('#ffe9a0', '#f2b53c', '#c07a1c', '#6a3f0d'),
  grey: tone('#c9c3ba', '#8d867c', '#5c564e', '#332f2a'),
  cyan: tone('#a6f0e6', '#38afa6', '#1b6d6c', '#0d3d40'),
  pink: tone('#ffbfd0', '#e76a92', '#a43760', '#5b1933'),
  brown: tone('#d9ac7c', '#96653a', '#5d3a1e', '#341e0e'),
  dark: tone('#6d5242', '#432f25', '#2a1c17', '#120a08'),
} satisfies Record<string, Tone>;

export type ToneName = keyof typeof tones;

/** Item grades 1 to 8; the eighth shines in all colours. */
export const qualityTones: readonly ToneName[] = ['white', 'green', 'blue', 'purple', 'orange', 'red', 'gold', 'gold'];
export const rainbow = ['#ff8f7a', '#ffd166', '#a8e063', '#5fd0e6', '#8f8bff', '#f08bd8'];

// biome-ignore format: a word list
const toneWords: Record<string, ToneName> = {
  yellow: 'yellow', huang: 'yellow', gold: 'gold', jin: 'gold', golden: 'gold',
  blue: 'blue', lan: 'blue', red: 'red', hong: 'red', green: 'green', lv: 'green', lu: 'green',
  purple: 'purple', zi: 'purple', orange: 'orange', cheng: 'orange', white: 'white', bai: 'white',
  grey: 'grey', gray: 'grey', hui: 'grey', disabled: 'grey', cyan: 'cyan', qing: 'cyan', pink: 'pink', fen: 'pink',
  brown: 'brown', zong: 'brown', dark: 'dark', black: 'dark', hei: 'dark',
};

export function toneOf(words: readonly string[]): ToneName | undefined {
  for (const word of words) if (Object.hasOwn(toneWords, word)) return toneWords[word];
  return undefined;
}

/** The colour at `ratio` of the way from one `#rrggbb` to another. */
export function blend(from: string, to: string, ratio: number): string {
  const channel = (i: number) => {
    const [a, b] = [from, to].map(colour => Number.parseInt(colour.slice(i, i + 2), 16)) as [number, number];
    return Math.round(a + (b - a) * ratio)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(1)}${channel(3)}${channel(5)}`;
}
