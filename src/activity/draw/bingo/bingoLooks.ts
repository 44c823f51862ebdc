import { EATYE } from '../../../data/EATYE';

/** In what a board differs from those of other festivals. */
export interface BingoLook {
  banner: string;
  captions: readonly [once: string, ten: string];
  /** Waits at the edge, runs along its line and carries the reward up. */
  creature: string;
  /** It leaps from cell to cell, and doesn't glide. */
  jumps: boolean;
  /** Of its feet, from the middle of a cell. */
  feet: number;
  /** What lies in an inner cell before it has been hit, and after. */
  dark: string;
  lit: string;
  /** Complete lines are drawn. */
  showsLines: boolean;
  /** The effects of the first hit and of the others. */
  hits: readonly [first: string, again: string];
  /** What the cells do when it lands on them. */
  landing?: string;
}

const garden: BingoLook = {
  banner: 'banner_spring_garden',
  captions: ['栽培一次', '栽培十次'],
  creature: 'yokai_lily',
  jumps: true,
  feet: -38,
  dark: 'sprout_green',
  lit: 'lotus_pink',
  showsLines: false,
  hits: ['cell_burst_green', 'cell_burst_gold'],
};

const looks: { readonly [id: number]: BingoLook } = {
  [EATYE.Act356]: garden,
  1356: {
    banner: 'banner_forest_wind',
    captions: ['吹风一次', '吹风十次'],
    creature: 'yokai_paper',
    jumps: false,
    feet: -30,
    dark: '',
    lit: 'windchimes_cyan',
    showsLines: true,
    hits: ['cell_burst_cyan', 'cell_burst_gold'],
  },
  2356: {
    banner: 'banner_sea_shore',
    captions: ['赶海一次', '赶海十次'],
    creature: 'yokai_shrimp',
    jumps: false,
    feet: -38,
    dark: '',
    lit: 'crab_orange',
    showsLines: true,
    hits: ['cell_burst_blue', 'cell_burst_gold'],
  },
  3356: {
    banner: 'banner_snow_peaks',
    captions: ['堆雪一次', '堆雪十次'],
    creature: 'yokai_scholar',
    jumps: true,
    feet: -30,
    dark: 'snowflake_white',
    lit: 'orb_cyan',
    showsLines: false,
    hits: ['cell_burst_blue', 'cell_burst_purple'],
    landing: 'cell_burst_cyan',
  },
};

/** Unknown ones are gardens. */
export const bingoLookOf = (id: number): BingoLook => looks[id] ?? garden;
