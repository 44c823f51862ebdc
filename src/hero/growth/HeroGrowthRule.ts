import { QualityColor } from '../../data/Quality';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { SummonerModule } from '../../player/summoner/SummonerModule';
import { type HeroModelRow, HeroModelTable } from '../HeroModelTable';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';
import { HeroSlotModule } from '../slots/HeroSlotModule';
import * as rules from './heroRules';

const handbookColors = ['', '', '#8BF99B', '#455A8B', '#8154AE', '#DC6938', '#C94048', '#FFC24D'];

/** Every question about how far a hero can grow, and what it costs. Those that need only tables stand in `heroRules`. */
export const HeroGrowthRule = {
  ...rules,

  // ---------------------------------------------------------------- the player's own level and grade

  /** No hero passes the player's own level. */
  reachableLevelCap: (hero: Hero): number => Math.min(rules.levelCap(hero), summoner().level),
  isBelowSummonerLevel: ({ level }: Pick<Hero, 'level'>): boolean => summoner().level > level,
  isBelowSummonerGrade: ({ sectionLevel }: Pick<Hero, 'sectionLevel'>): boolean => summoner().grade > sectionLevel,

  /**
   * How many levels the button offers, and their cost: the largest of the steps that the player can pay and that ends
   * below the cap. The first step is always offered.
   */
  levelUpPlan(level: number, cap: number, steps: readonly number[] = [1, 5, 10, 50]) {
    const [kind, code] = rules.levelCostItem();
    const owned = EntityFactory.Ins.createByType(kind, code)?.hasNum ?? 0;
    const canPay = (step: number) => (rules.levelCostSum(level, step)[0]?.[2] ?? 0) <= owned;
    const [first = 1, ...larger] = steps;
    const upLevel = larger.findLast(step => level + step <= cap && canPay(step)) ?? first;
    return { upLevel, cost: rules.levelCostSum(level, upLevel) };
  },

  /** Whoever leaves a team goes through the window that offers to give its levels back. */
  needsResetOnLeave(uuid: string): boolean {
    return (HeroModule.Ins.getHero(uuid)?.level ?? 0) > 1 && !HeroSlotModule.Ins.isInSlot(uuid);
  },

  /** A tap on a position of a team opens the list of heroes. */
  useHeroSelect: true,

  // ---------------------------------------------------------------- how a hero is shown

  qualityColor(hero: Pick<Hero, 'code'> | number): string {
    const code = typeof hero === 'number' ? hero : hero.code;
    return QualityColor[HeroTable.get(code)?.quality ?? 0] ?? '#ffffff';
  },

  /** Of names on the light paper of the handbook. */
  handbookColor: (quality: number): string => handbookColors[quality] ?? '',

  /** Its own look, whatever skin it wears. */
  modelOf: (code: number): HeroModelRow | undefined => HeroModelTable.get(HeroTable.get(code)?.modelId ?? 0),
  playVoice: (code: number): void => HeroModule.Ins.playHeroVoice(code),
};

const summoner = () => SummonerModule.Ins.info ?? { level: 0, grade: 0 };
