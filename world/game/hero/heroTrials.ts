import { randomUUID } from 'node:crypto';
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { HeroTrialTable, TrialGearTable } from '../../../src/data/tables/heroTrialTables';
import { codeOfKind } from '../../../src/hero/growth/heroRules';
import { HeroTrialMsg } from '../../../src/hero/trial/HeroTrialMsg';
import { filled } from '../../tables/filled';
import { battleOf, monsters, showBattle, teamOf } from '../battle/battles';
import { answers } from '../server/answers';
import { give } from '../things';
import { isVoid, kindOf, rowOf } from './heroes';
import { plainHero, powerOf, starAttrs } from './heroStats';

const REFUSED = { err: 1 };
/** Who is lent beside the void hero. It has the strength of the first one's stars. */
const companions = [401, 409, 304, 206, 301, 109, 10, 110] as const;

/** A hero that fights for the player in one trial. */
interface Lent {
  readonly uuid: string;
  readonly code: number;
  readonly level: number;
  /** From 1; 0 stands outside. */
  pos: number;
}

/** Whom a player is lent, and how far they have come. */
class HeroTrials {
  /** Stages. */
  readonly passed = new Set<number>();
  /** By the kind of trial, which is that of its void hero. */
  readonly lent = new Map(
    filled(TrialGearTable)
      .store.getValues()
      .toArray()
      .map(gear => [kindOf(gear), lend(gear)]),
  );

  get info() {
    const teams = [...this.lent].map(([kind, heroes]) => [kind, teamRecord(heroes)] as const);
    return { passedStages: passedRecord(this.passed), teams: Object.fromEntries(teams) };
  }
}

function lend({ code, level }: Pick<Lent, 'code' | 'level'>): Lent[] {
  const others = companions.map(kind => codeOfKind(kind, rowOf({ code }).initStar));
  return [code, ...others].map((code, i) => ({ uuid: randomUUID(), code, level, pos: i ? 0 : 1 }));
}

const teamRecord = (heroes: readonly Lent[]) => ({ uuids: heroes.map(({ uuid }) => uuid), num: heroes.length });
const passedRecord = (stages: Iterable<number>) => Object.fromEntries([...stages].map(id => [id, 1]));

function recordOf({ uuid, code, level, pos }: Lent) {
  const { initStar, heroClass } = rowOf({ code });
  const hero = plainHero(code, level, isVoid({ code }) ? starAttrs(codeOfKind(companions[0], initStar)) : []);
  return { ...hero, uuid, pos, starLevel: initStar, heroClass, fightCap: powerOf(hero.attrs) };
}

export const heroTrials = answers(HeroTrialMsg, {
  trials(_request, player) {
    const { info, lent } = player.get(HeroTrials);
    return { info, heroes: [...lent.values()].flat().map(recordOf) };
  },
  saveTeam({ type, putOnHeroes }, player) {
    const heroes = player.get(HeroTrials).lent.get(type) ?? [];
    const team = new Map(putOnHeroes?.getKeys().map(pos => [putOnHeroes.getByKey(pos)!, pos]));
    const isLed = team.get(heroes[0]?.uuid ?? '') === 1;
    if (!isLed || [...team.keys()].some(uuid => !heroes.some(hero => hero.uuid === uuid))) return REFUSED;
    for (const hero of heroes) hero.pos = team.get(hero.uuid) ?? 0;
    return { team: teamRecord(heroes) };
  },
  /** Each stage is won once, and opens the next one. */
  challenge({ id }, player) {
    const { passed, lent } = player.get(HeroTrials);
    const stage = filled(HeroTrialTable).get(id);
    const stages = filled(HeroTrialTable).store.getValues().toArray();
    if (!stage || stages.find(({ id, kind }) => kind === stage.kind && !passed.has(id)) !== stage) return REFUSED;
    const { kind, enemies = [], rewards = [] } = stage;
    const heroes = lent.get(kind)!;
    const team = heroes.filter(({ pos }) => pos).map(recordOf);
    const battle = battleOf(BattleType.HeroBattle, teamOf(player, team), monsters(enemies));
    const isWin = battle.battleResult === BattleResult.Win;
    if (isWin) passed.add(id);
    showBattle(player, { ...battle, reward: isWin ? give(player, rewards) : undefined });
    const { uuid: battleUuid } = battle.battleData;
    return { isWin, battleUuid, team: teamRecord(heroes), passedStages: passedRecord(isWin ? [id] : []) };
  },
});
