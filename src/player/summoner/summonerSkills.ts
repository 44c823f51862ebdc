import type { EquippedSkills } from './EquippedSkills';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { SummonerProxy } from './SummonerProxy';
import { SLOT_COUNT } from './summonerRules';

/** What the figure fights with everywhere but in the draft arena. */
export const summonerSkills: EquippedSkills = {
  get model() {
    return SummonerModule.Ins;
  },
  changed: SummonerModuleEventType.SkillsChanged,
  saved: SummonerModuleEventType.SlotsChanged,
  count: SLOT_COUNT,
  get steps() {
    return SummonerModule.Ins.slotSkills;
  },
  get skills() {
    return SummonerModule.Ins.slotSkillCodes;
  },
  save: (slotSkills, source) => SummonerProxy.Ins.setSlots({ slotSkills }, [{ source }]),
};
