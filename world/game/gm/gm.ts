import { RiskMsg } from '../../../src/adventure/RiskMsg';
import { RiskStageTable } from '../../../src/adventure/RiskStageTable';
import { WaveTable } from '../../../src/adventure/WaveTable';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { TaskGoalTable, TaskTable } from '../../../src/bag/task/taskTables';
import { SystemMsg } from '../../../src/boot/session/SystemMsg';
import { listOf, readJson } from '../../../src/core/base/readJson';
import { FunctionOpenTable } from '../../../src/core/tables/FunctionOpenTable';
import { BattleType } from '../../../src/data/BattleType';
import { EntityType } from '../../../src/data/EntityType';
import { FeatureId } from '../../../src/data/FeatureId';
import { MineClearanceFightMsg, MineClearanceMsg } from '../../../src/dungeon/hunt/MineClearanceMsg';
import { classTowers } from '../../../src/dungeon/tower/classTowers';
import { DemonTowerMsg } from '../../../src/dungeon/tower/DemonTowerMsg';
import { ProfTowerMsg } from '../../../src/dungeon/tower/ProfTowerMsg';
import { FishingMsg } from '../../../src/fishing/FishingMsg';
import { SpiritTable } from '../../../src/fishing/fishingTables';
import { GmMsg } from '../../../src/gm/GmMsg';
import { GuildBossMsg } from '../../../src/guild/boss/GuildBossMsg';
import { GuildWarMsg } from '../../../src/guildWar/GuildWarMsg';
import * as rules from '../../../src/hero/growth/heroRules';
import { HeroMsg } from '../../../src/hero/HeroMsg';
import { SoulCastMsg } from '../../../src/hero/soul/SoulCastMsg';
import { SoulCastState } from '../../../src/hero/soul/SoulCastState';
import type { ServerModule } from '../../../src/net/message/serverModule';
import { RoleMsg } from '../../../src/player/RoleMsg';
import { GROUPS_DRAWN, HOUR, isSeason, seasonStart } from '../../../src/season/championship/championshipClock';
import { now, setClock } from '../../clock';
import { filled } from '../../tables/filled';
import { finishTask } from '../activity/actTasks';
import { Adventure } from '../adventure/adventure';
import { attemptsOf } from '../attempts';
import { battleOf, monsters, showBattle, type Team, teamOf } from '../battle/battles';
import { Deed, did } from '../deeds';
import { resetHunt, skipToFloor } from '../dungeon/hunt';
import { setEntries, skipToWave } from '../dungeon/invasion';
import { Climbs, guardsOf } from '../dungeon/towers';
import { castQuickly, SoulFishing } from '../fishing/fishing';
import { Guides } from '../guide/guide';
import { addChallenges } from '../guild/boss';
import { type Guild, Guilds, Membership } from '../guild/Guilds';
import { enrollAll } from '../guildWar/war';
import { dismissOthers } from '../hero/dismissal';
import { Heroes, kindOf } from '../hero/heroes';
import { playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import { addWarChallenges, setTierLevel } from '../season/seasonWar';
import { answers, answerTo } from '../server/answers';
import type { Player } from '../server/Player';
import { world } from '../server/world';
import { give } from '../things';

type Fields = Readonly<Record<string, unknown>>;
type Result = { err: number } | { reward?: ReturnType<typeof give>; resultJson?: string };

/** The tester sees that it can't be done. */
const REFUSED = { err: 1 };
/** Of the client's error texts: nobody here knows the command, or not yet. */
const NOT_HERE = { err: 3 };

const gain = (player: Player, things: readonly Thing[]) => {
  const right = things.filter(([kind, code, num]) => kind > 0 && code > 0 && num > 0);
  return right.length ? { reward: give(player, right) } : REFUSED;
};
const readThings = (json: unknown) => listOf(readJson<Thing[]>(String(json), 'Things for a tester'));

/** In `SpiritTable` codes count on from here. */
const FIRST_SPIRIT = 160_000_000;
/** Casts at once. */
const MANY = 1000;

/** The client takes answers also when it hasn't asked. */
function tell<M extends ServerModule>(
  player: Player,
  { id, commands }: M,
  command: keyof M['commands'] & string,
): void {
  const answer = answerTo({ sid: 0, module: id, cmd: commands[command]!.out!.cmd, body: new Uint8Array() }, player);
  if (answer) player.afterAnswer(() => player.client?.send({ sid: 0, module: id, ...answer }));
}

const waveOf = (stage: number) => filled(RiskStageTable).get(stage)?.waves.first() ?? 0;
const enemiesOf = (stage: number) => monsters(filled(WaveTable).get(waveOf(stage))?.monsters.first() ?? []);

function testBattle(player: Player, attackers: Team, defenders: Team) {
  if (!attackers.fighters.length || !defenders.fighters.length) return REFUSED;
  showBattle(player, battleOf(BattleType.Gm, attackers, defenders));
  return {};
}

function tellOfHunt(player: Player) {
  tell(player, MineClearanceFightMsg, 'getTeam');
  tell(player, MineClearanceMsg, 'getInfo');
  return {};
}

function addGuildChallenges(player: Player, { num }: Fields) {
  if (!(Number(num) > 0)) return REFUSED;
  addChallenges(player, Number(num));
  if (player.get(Membership).guild) tell(player, GuildBossMsg, 'getState');
  return {};
}

function enrollMembers(player: Player, guilds: readonly (Guild | undefined)[]) {
  if (!enrollAll(guilds)) return REFUSED;
  tell(player, GuildWarMsg, 'info');
  return {};
}

/** The battle that is fought there now counts no more. */
function goToStage(player: Player, stage: number, round = 1) {
  const waves = filled(RiskStageTable).get(stage)?.waves.length;
  if (!waves) return REFUSED;
  const adventure = player.get(Adventure);
  adventure.goTo(stage);
  adventure.wave = Math.min(Math.max(1, Math.trunc(round) || 1), waves);
  adventure.battle = '';
  did(player, Deed.StageReached, stage);
  tell(player, RiskMsg, 'info');
  return {};
}

/** In the lock-demon tower, or in a class tower. */
function goToFloor(player: Player, floor: number, tower = FeatureId.DemonTower) {
  const climb = player.get(Climbs).of(tower);
  if (!climb?.hasFloor(floor)) return REFUSED;
  climb.jumpTo(floor);
  if (tower === FeatureId.DemonTower) tell(player, DemonTowerMsg, 'getInfo');
  else tell(player, ProfTowerMsg, 'getInfo');
  return {};
}

/** For functions that open with a stage of the adventure. */
function openFeature(player: Player, feature: FeatureId): Result {
  const [, stage] = JSON.parse(filled(FunctionOpenTable).get(feature)!.condition);
  return player.get(Adventure).stage > stage ? {} : goToStage(player, stage + 1);
}

/** What testers can have done, by its word. Here everybody is one. */
const commands: Readonly<Record<string, (player: Player, fields: Fields) => Result>> = {
  /** The numbers by which a command travels. */
  resolve(_player, { cmd }) {
    const command = (GmMsg.commands as Record<string, { out?: { cmd: number } }>)[String(cmd)];
    return command?.out ? { resultJson: JSON.stringify({ id1: GmMsg.id, id2: command.out.cmd }) } : REFUSED;
  },

  // ---------------------------------------------------------------- things

  AddRewards: (player, { rewards }) => gain(player, readThings(rewards)),
  addItem: (player, { code, num }) => gain(player, [[EntityType.Item, Number(code), Number(num)]]),
  addExp: (player, { code, num }) => gain(player, [[EntityType.Exp, Number(code), Number(num)]]),
  command31: (player, { code, num }) => gain(player, [[EntityType.Hero, Number(code), Number(num)]]),

  // ---------------------------------------------------------------- how far the player is

  changeHangUpSectionId: (player, { sectionId, round }) => goToStage(player, Number(sectionId), Number(round)),
  setChampionNum: (player, { num }) => goToFloor(player, Number(num)),
  setProfPagodaInfo: (player, { kind, num }) =>
    goToFloor(player, Number(num), classTowers[Number(kind) - 1]?.feature ?? 0),
  finishTask: (player, { actId, taskCode }) => (finishTask(player, Number(actId), Number(taskCode)) ? {} : REFUSED),
  doneTaskItem(player, { taskCode }) {
    const task = [TaskGoalTable, TaskTable].map(table => filled(table).get(Number(taskCode))).find(Boolean);
    if (!task) return REFUSED;
    did(player, task.condType, task.target[0]);
    return {};
  },
  UnsetGuideInfo(player, { guide }) {
    const { finished } = player.get(Guides);
    for (const id of [Number(guide), String(guide)]) finished.delete(id);
    tell(player, SystemMsg, 'guide');
    return {};
  },
  serverCrossDay(_player, { time = '1d' }) {
    return { resultJson: setClock(String(time)) ? String(now()) : 'fail' };
  },

  passMine: (player, { num }) => (skipToFloor(player, Number(num)) ? tellOfHunt(player) : REFUSED),
  resetMine(player) {
    resetHunt(player);
    return tellOfHunt(player);
  },

  // ---------------------------------------------------------------- heroes

  UpHeroMax(player, { level, star }) {
    const heroes = player.get(Heroes);
    const [to, stars] = [Math.min(Number(level), rules.maxLevel()), Number(star)];
    if (!(to >= 1) || !heroes.all.every(hero => rules.codeOfKind(kindOf(hero), stars))) return REFUSED;
    heroes.raise(Math.trunc(to), stars);
    tell(player, HeroMsg, 'heroList');
    const { info } = player.get(PlayerRole);
    info.power = heroes.powerOfTeam();
    player.push(RoleMsg, 'roleInfoPush', { info });
    return {};
  },
  ClearHeroBag(player) {
    dismissOthers(player);
    return {};
  },
  customTransformHero(player, { uuid, level }) {
    const heroes = player.get(Heroes);
    const hero = heroes.find(String(uuid));
    if (!hero || !SoulCastState.rowAt(hero.code, Number(level))) return REFUSED;
    hero.transformLevel = Number(level);
    heroes.tellOf(hero);
    heroes.onGrown(hero);
    tell(player, SoulCastMsg, 'info');
    return {};
  },

  setCanyonSectionId: (player, { sectionId }) => (skipToWave(player, Number(sectionId)) ? {} : REFUSED),
  setCanyonChallengeNum(player, { num }) {
    if (!(Number(num) > 0)) return REFUSED;
    setEntries(player, Number(num));
    return {};
  },

  addGuildTranscriptChallengeTimes: addGuildChallenges,
  addGuildTranscriptHuntTimes: addGuildChallenges,

  // ---------------------------------------------------------------- the guild war

  /** All members of the player's guild sign up, or those of all guilds. */
  enrollGuildPlayer: player => enrollMembers(player, [player.get(Membership).guild]),
  forceEnrollGuild: player => enrollMembers(player, world.get(Guilds).all),
  modifyOffsetTime: (_player, { num }) => ({
    resultJson: setClock(`${Math.trunc(Number(num))}s`) ? String(now()) : 'fail',
  }),

  // ---------------------------------------------------------------- the season war

  addQualifyingChallengeTimes(player, { num }) {
    if (!(Number(num) > 0)) return REFUSED;
    addWarChallenges(player, Number(num));
    return {};
  },
  setQualifyingLevel(player, { level }) {
    if (!(Number(level) > 0)) return REFUSED;
    setTierLevel(player, Number(level));
    return {};
  },

  setFeatureCount(player, { id, num, value }) {
    const counter = attemptsOf(Number(id));
    if (!counter) return NOT_HERE;
    counter.set(player, Number(num) || 0, Number(value) || undefined);
    if (counter.message) tell(player, counter.message, 'getInfo');
    return {};
  },

  // ---------------------------------------------------------------- the championship

  /** A season runs: if there is none, it is the first morning of the next one. */
  openHighPVP(player) {
    const minutes = Math.ceil((seasonStart(now())! + GROUPS_DRAWN * HOUR - now()) / 60);
    if (!isSeason(now())) setClock(`${minutes}m`);
    return openFeature(player, FeatureId.HighPVP);
  },

  // ---------------------------------------------------------------- the river of forgetting

  /** One spirit of each quality. */
  addColorAllFish(player) {
    const spirits = new Map([...filled(SpiritTable).store.getValues()].map(({ quality, code }) => [quality, code]));
    return gain(
      player,
      [...spirits.values()].map(code => [EntityType.Fish, code, 1]),
    );
  },
  /** By its code, or only by the end of it. */
  fishingNextFishCode(player, id) {
    const code = [0, FIRST_SPIRIT].map(first => first + Number(id)).find(code => filled(SpiritTable).get(code));
    if (code) player.get(SoulFishing).next = code;
    return code ? {} : REFUSED;
  },
  oneKeyFishing(player, { num }) {
    if (!(Number(num) > 0)) return REFUSED;
    const reward = castQuickly(player, Math.min(Number(num), MANY));
    for (const news of ['getInfo', 'getHandbook'] as const) tell(player, FishingMsg, news);
    return { reward };
  },

  // ---------------------------------------------------------------- battles

  riskTestBattle: (player, { leftId, rightId }) =>
    testBattle(player, enemiesOf(Number(leftId)), enemiesOf(Number(rightId))),
  championTestBattle: (player, { leftId, rightId }) =>
    testBattle(player, guardsOf(Number(leftId)), guardsOf(Number(rightId))),
  testBattleByPlayer(player, ids) {
    const [one, other] = [0, 1].map(i => teamOf(playerOf(Number(ids[i]) || player.roleId)));
    return testBattle(player, one!, other!);
  },
};

export const gm = answers(GmMsg, {
  addItem: ({ code, num }, player) => gain(player, [[EntityType.Item, Number(code), num]]),
  addExp: ({ code, num }, player) => gain(player, [[EntityType.Exp, code, num]]),
  AddRewards: ({ rewards }, player) => gain(player, readThings(rewards)),
  command({ cmd, extra }, player) {
    const fields = readJson<Fields>(extra || '{}', 'A tester’s command') ?? {};
    return Object.hasOwn(commands, cmd) ? commands[cmd]!(player, fields) : NOT_HERE;
  },
  AddAttr({ pos, attributes }, player) {
    const heroes = player.get(Heroes);
    const hero = heroes.all.find(each => each.pos === pos);
    if (!pos || !hero) return REFUSED;
    const gained: [attr: number, value: number][] = [];
    attributes?.foreach((attr, value) => gained.push([attr, value]));
    heroes.strengthen(hero, gained);
    return { attributes };
  },
  /** A side without units is the player's own team. */
  testBattle({ attacks = [], defends = [] }, player) {
    const [one, other] = [attacks, defends].map(units =>
      units.length ? monsters(units.map(({ code }) => code)) : teamOf(player),
    );
    return testBattle(player, one!, other!);
  },
});

gm.handlers.command116 = (_request: object, player: Player) => openFeature(player, FeatureId.Qualifying);

// Those that have only a number.
for (const name of Object.keys(GmMsg.commands)) gm.handlers[name] ??= () => NOT_HERE;
