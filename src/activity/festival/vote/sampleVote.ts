import { DAY } from '../../../core/time/calendar';
import type { VoteConfig } from './heroVote';

/** What the world offers and the preview shows: the first week is for voting. */
// biome-ignore format: a row each
export const sampleVote: VoteConfig = [[
  [1, '石破军', 'card_200010', 1], [2, '青蝉', 'card_200109', 1], [3, '墨刃', 'card_200110', 1], [4, '白芷', 'card_200206', 1],
  [5, '紫霄', 'card_200301', 2], [6, '寒江', 'card_200304', 2], [7, '凌霄', 'card_200401', 2], [8, '九霞', 'card_200409', 2],
], 0, 7 * DAY];
