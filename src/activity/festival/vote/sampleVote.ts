import { DAY } from '../../../core/time/calendar';
import type { VoteConfig } from './heroVote';

/** What the world offers and the preview shows: the first week is for voting. */
// biome-ignore format: a row each
export const sampleVote: VoteConfig = [[
  [1, '石破军', 'card_1035', 1], [2, '青蝉', 'card_1006', 1], [3, '墨刃', 'card_1022', 1], [4, '白芷', 'card_1032', 1],
  [5, '紫霄', 'card_1002', 2], [6, '寒江', 'card_1054', 2], [7, '凌霄', 'card_1040', 2], [8, '九霞', 'card_1088', 2],
], 0, 7 * DAY];
