import type { EquippedSkills } from '../../player/summoner/EquippedSkills';
import { SLOT_COUNT } from '../../player/summoner/summonerRules';
import { AbattoirEvent } from './AbattoirEvent';
import { AbattoirModule } from './AbattoirModule';
import { AbattoirProxy } from './AbattoirProxy';

/** What the player's own figure fights with in the draft arena. */
export const draftSkills: EquippedSkills = {
  get model() {
    return AbattoirModule.Ins;
  },
  changed: AbattoirEvent.DeckChanged,
  saved: AbattoirEvent.SkillsSaved,
  count: SLOT_COUNT,
  get steps() {
    return AbattoirModule.Ins.skillSlots;
  },
  get skills() {
    return AbattoirModule.Ins.skillMap;
  },
  save: (list, source) => AbattoirProxy.Ins.saveSkills({ list }, [{ source }]),
};
