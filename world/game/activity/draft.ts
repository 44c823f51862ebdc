import { type DraftConfig, sampleDraft } from '../../../src/arena/draft/draftRules';
import { EATYE } from '../../../src/data/EATYE';
import { offer } from './activity';

/** Its own service knows what the player has done there. */
offer<DraftConfig, object>(EATYE.Abattoir, { config: sampleDraft, dataOf: () => ({}) });
