import { HeroSlotModule } from '../hero/slots/HeroSlotModule';
import { EntityFactory } from '../net/entity/EntityFactory';
import type { Equip } from '../net/records/Equip';
import { SummonerModule } from '../player/summoner/SummonerModule';
import { EquipModule } from './EquipModule';
import * as rules from './equipRules';

/** Every question about how far equipment can grow, and what it costs. Those that need only tables stand in `equipRules`. */
export const EquipRule = {
  ...rules,

  /** No piece passes the player's own level. */
  reachableLevel: ({ code, sectionLevel }: Equip): number =>
    Math.min(rules.gradeLevelCap(code, sectionLevel), summonerLevel()),
  /** Else it can neither be strengthened nor advance. */
  isBelowSummonerLevel: ({ level }: Equip): boolean => summonerLevel() > level,

  /**
   * How many levels the button offers, and their cost: the largest of the steps that the player can pay and that ends
   * below the cap. The first step is always offered.
   */
  levelUpPlan(code: number, level: number, cap: number, steps: readonly number[] = [1, 5, 10, 50]) {
    const costOf = (step: number) => rules.levelsCost(code, level, level + step);
    const [first = 1, ...larger] = steps;
    const upLevel = larger.findLast(step => level + step <= cap && EntityFactory.Ins.checkCost(costOf(step))) ?? first;
    return { upLevel, cost: costOf(upLevel) };
  },

  /** Otherwise there is nothing to give back. */
  hasLevelledEquip: (heroUuid: string): boolean =>
    EquipModule.Ins.equipsOfHero(heroUuid).some(({ level }) => level > 1),

  /** The next step of the lowest piece. Heroes in slots share the equipment of others. */
  canStrengthenHero(heroUuid: string): boolean {
    if (HeroSlotModule.Ins.isInSlot(heroUuid)) return false;
    const [lowest] = EquipModule.Ins.equipsOfHero(heroUuid).sort((a, b) => a.level - b.level);
    if (!lowest) return false;
    const { code, level } = lowest;
    const cap = rules.isAtGradeUp(lowest) ? summonerLevel() : EquipRule.reachableLevel(lowest);
    return level < cap && EntityFactory.Ins.checkCost(rules.strengthenCost(code, level + 1));
  },

  /** How many pieces of that grade the hero wears; 0 when they give nothing together. */
  suitCount(heroUuid: string, grade: number): number {
    if (!rules.hasSuit(grade)) return 0;
    return EquipModule.Ins.equipsOfHero(heroUuid).filter(({ sectionLevel }) => sectionLevel === grade).length;
  },
};

/** 0 before the login. */
const summonerLevel = () => SummonerModule.Ins.info?.level ?? 0;
