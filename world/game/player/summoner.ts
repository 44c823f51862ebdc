import { listOf } from '../../../src/core/base/readJson';
import { SkillTable } from '../../../src/data/tables/SkillTable';
import { SummonerMsg } from '../../../src/player/summoner/SummonerMsg';
import * as rules from '../../../src/player/summoner/summonerRules';
import {
  type Attrs,
  SummonerLevelTable,
  SummonerRankTable,
  SummonerSkillTable,
} from '../../../src/player/summoner/summonerTables';
import { filled } from '../../tables/filled';
import { Deed, did } from '../deeds';
import { Heroes } from '../hero/heroes';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge } from '../things';

const REFUSED = { err: 1 };

/** The player's own figure. Heroes and what they wear can't grow beyond its level and grade. */
export class Summoner {
  readonly info = {
    level: 0,
    grade: 0,
    attack: 0,
    skillStep: 0,
    slotSkills: {} as Record<number, number>,
    skin: 0,
    title: 0,
    shownBook: 0,
  };

  constructor() {
    for (const table of [SummonerLevelTable, SummonerRankTable, SummonerSkillTable, SkillTable]) filled<object>(table);
    this.raise(30);
  }

  /** For all heroes. */
  get attrs(): Attrs {
    const steps = Array.from({ length: this.info.skillStep }, (_, i) => SummonerSkillTable.get(i + 1)?.attrAdd);
    return [...rules.attrsOf(this.info), ...steps.flatMap(listOf<Attrs[number]>)];
  }

  /** The equipped ones, in the order of their slots. */
  get skills(): number[] {
    return Object.values(this.info.slotSkills).map(rules.skillCodeOf);
  }

  /** In the rank that such a level takes. */
  raise(level: number): void {
    const ranks = SummonerRankTable.store.getValues().toArray();
    this.info.grade = ranks.findLast(({ levelCap }) => levelCap < level)?.grade ?? 0;
    this.grow(level);
  }

  grow(level: number): void {
    Object.assign(this.info, { level, attack: SummonerLevelTable.get(level)?.attack ?? 0 });
  }

  /** All skills up to that step; the latest ones are equipped. */
  learn(skillStep: number): void {
    const best = [...rules.bestSkills(skillStep).values()].map(({ step }) => step.code).sort((a, b) => b - a);
    this.info.skillStep = skillStep;
    this.info.slotSkills = Object.fromEntries(best.slice(0, rules.SLOT_COUNT).map((step, i) => [i + 1, step]));
  }
}

export const summoner = answers(SummonerMsg, {
  info: (_request, player) => ({ info: player.get(Summoner).info }),
  levelUp({ num }, player) {
    const summoner = player.get(Summoner);
    const { level, grade } = summoner.info;
    const isAllowed = num > 0 && level + num <= reachableLevel(player, rules.levelCapOfRank(grade));
    const spent = isAllowed && charge(player, rules.levelCostSum(level, num));
    if (!spent) return REFUSED;
    summoner.grow(level + num);
    player.get(Heroes).onAllGrown();
    did(player, Deed.SummonerRaised, num);
    return { info: summoner.info, spent };
  },
  advance(_request, player) {
    const { info } = player.get(Summoner);
    const spent = rules.isAtRankUp(info) && charge(player, rules.rankUpCost(info.grade));
    if (!spent) return REFUSED;
    info.grade++;
    player.get(Heroes).onAllGrown();
    return { info, spent };
  },
  unlockSkillStep(_request, player) {
    const { info } = player.get(Summoner);
    const next = SummonerSkillTable.get(info.skillStep + 1);
    const spent = next && charge(player, next.consume ?? []);
    if (!spent) return REFUSED;
    info.skillStep++;
    player.get(Heroes).onAllGrown();
    return { info, spent };
  },
  setSlots({ slotSkills }, player) {
    const { info } = player.get(Summoner);
    const slots: Record<number, number> = {};
    slotSkills?.foreach((slot, step) => (slots[slot] = step));
    const isSlot = (slot: number) => slot >= 1 && slot <= rules.SLOT_COUNT;
    const steps = Object.values(slots);
    const isAllowed = steps.every(step => step <= info.skillStep && rules.skillCodeOf(step) > 0);
    if (!Object.keys(slots).map(Number).every(isSlot) || !isAllowed) return REFUSED;
    info.slotSkills = slots;
    return { info };
  },
});

function reachableLevel(player: Player, cap: number): number {
  const levels = player
    .get(Heroes)
    .all.map(({ level }) => level)
    .sort((a, b) => b - a);
  return rules.levelAllowedBy(levels[rules.REQUIRED_HERO_COUNT - 1] ?? 0, cap).reachLevel;
}
