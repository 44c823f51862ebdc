import {
  BossDamageRewardTable,
  type BossRow,
  BossTable,
  BossTierTable,
  CalamityRewardTable,
  type DamageBox,
  StarBossTable,
} from '../../../src/boss/bossTables';
import { CalamityMsg } from '../../../src/boss/calamity/CalamityMsg';
import { StarBossMsg } from '../../../src/boss/star/StarBossMsg';
import { WorldBossMsg } from '../../../src/boss/world/WorldBossMsg';
import type { DataTable } from '../../../src/core/tables/defineTable';
import { UnitKind } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { FeatureId } from '../../../src/data/FeatureId';
import { RankType } from '../../../src/data/RankType';
import { today, weekday, weekOf } from '../../clock';
import { filled, settingOf, thingsIn } from '../../tables/filled';
import { countsAttempts } from '../attempts';
import { battleOf, monsters, showBattle, teamOf } from '../battle/battles';
import { Formations } from '../battle/formations';
import { Deed, did } from '../deeds';
import { type Guild, Membership } from '../guild/Guilds';
import { isPlayed, playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import { purchasePrice } from '../prices';
import { ranked, rankedGuilds, strengthOf } from '../rankings';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { settles } from '../settlements';
import { charge, give, summed } from '../things';

const REFUSED = { err: 1 };
/** In times of the player's power: more than they can take in the rounds of a battle, but they see that it falls. */
const LIFE = 10;

/** What somebody has reached with one boss. */
class Strikes {
  best = 0;
  /** That are open. */
  readonly boxes: number[] = [];
}

class DailyStrikes extends Strikes {}

class WeeklyStrikes extends Strikes {}

/** Challenges of today. */
class CalamityTimes {
  leftTimes = settingOf('calamityFreeTimes');
  boughtTimes = 0;
}

class StarStrikes extends Strikes {
  /** All damage of the day. */
  score = 0;
  times = 0;
  buy = 0;
  chosenIdx = 0;
}

countsAttempts(FeatureId.Calamity, {
  message: CalamityMsg,
  set(player, used, most = settingOf<number>('calamityFreeTimes')) {
    player.today(CalamityTimes).leftTimes = Math.max(0, most - used);
  },
});
countsAttempts(FeatureId.StarBoss, {
  message: StarBossMsg,
  set: (player, used) => void (player.today(StarStrikes).times = used),
});

// ---------------------------------------------------------------- battles

type Places = Pick<BossRow, 'pos1' | 'pos2' | 'pos3' | 'pos4' | 'pos5' | 'pos6'>;

const unitsOf = ({ pos1, pos2, pos3, pos4, pos5, pos6 }: Places) =>
  [pos1, pos2, pos3, pos4, pos5, pos6].map(place => place?.[0] ?? 0);

function fightBoss(player: Player, type: BattleType, units: readonly number[], funcId: FeatureId, teamId?: number) {
  const heroes = player.get(Formations).heroesOf(funcId, teamId);
  const { roleId, fighters } = monsters(units);
  const life = Math.max(1_000_000, LIFE * powerOf(player));
  const tough = fighters.map(unit => ({ ...unit, kind: UnitKind.Boss, life, lifeMax: life }));
  did(player, Deed.BossFought);
  return battleOf(type, teamOf(player, heroes), { roleId, fighters: tough });
}

type BossBattle = ReturnType<typeof fightBoss>;

/** Opens each box once. What is in it comes with the battle. */
function strike<Row extends DamageBox>(
  player: Player,
  strikes: Strikes,
  battle: BossBattle,
  table: DataTable<Row>,
  isOfBoss: (row: Row) => boolean,
): void {
  const { damage } = battle;
  strikes.best = Math.max(strikes.best, damage);
  const opened = [...filled(table).store.getValues()].filter(
    row => isOfBoss(row) && row.hurt <= damage && !strikes.boxes.includes(row.code),
  );
  strikes.boxes.push(...opened.map(({ code }) => code));
  const rewards = summed(opened.flatMap(({ code }) => thingsIn(table, code, 'rewards')));
  showBattle(player, { ...battle, reward: rewards.length ? give(player, rewards) : undefined });
}

const keyOf = ({ battleData }: BossBattle) => JSON.stringify({ battleUuid: battleData.uuid });

/** Those who are made up do as much damage as they have power. */
const powerOf = (player: Player) => player.get(PlayerRole).info.power;
const damageBy = (bestOf: (player: Player) => number) => (player: Player) =>
  isPlayed(player.roleId) ? bestOf(player) : strengthOf(player) && powerOf(player);

// ---------------------------------------------------------------- the world boss

const worldInfo = (player: Player) => {
  const { best, boxes } = player.today(DailyStrikes);
  return { maxHurt: best, rewardedIds: boxes };
};

export const worldBoss = answers(WorldBossMsg, {
  getInfo: (_request, player) => ({ player: worldInfo(player) }),
  challenge({ code }, player) {
    const tier = filled(BossTierTable).get(weekday());
    if (tier?.code !== code) return REFUSED;
    const battle = fightBoss(player, BattleType.WorldBoss, unitsOf(tier), FeatureId.BossEvent);
    strike(player, player.today(DailyStrikes), battle, BossDamageRewardTable, ({ group }) => group === code);
    return { player: worldInfo(player), key: keyOf(battle) };
  },
});

ranked(
  RankType.WorldBossRank,
  damageBy(player => player.today(DailyStrikes).best),
);

// ---------------------------------------------------------------- the calamity

/** Another boss each week. */
const thisCalamity = () => 1 + (weekOf(today()) % filled(BossTable).store.length);

const damageOfGuild = ({ members }: Guild) =>
  [...members.keys()]
    .map(playerOf)
    .reduce((sum, one) => sum + (isPlayed(one.roleId) ? one.thisWeek(WeeklyStrikes).best : powerOf(one)), 0);

const calamityInfo = (player: Player) => {
  const { best, boxes } = player.thisWeek(WeeklyStrikes);
  const { guild } = player.get(Membership);
  return {
    info: { maxHurt: best, boxes, ...player.today(CalamityTimes) },
    guildStanding: guild && { maxHurt: damageOfGuild(guild), warId: 1 },
  };
};

export const calamity = answers(CalamityMsg, {
  getInfo: (_request, player) => ({ ...calamityInfo(player), boss: { code: thisCalamity() } }),
  challenge(_request, player) {
    const times = player.today(CalamityTimes);
    const boss = filled(BossTable).get(thisCalamity());
    const cost = times.leftTimes ? {} : charge(player, purchasePrice(FeatureId.Calamity, times.boughtTimes));
    if (!boss || !cost || !player.get(Membership).guild) return REFUSED;
    if (times.leftTimes) times.leftTimes--;
    else times.boughtTimes++;
    const battle = fightBoss(player, BattleType.Calamity, unitsOf(boss), FeatureId.BossEvent);
    const strikes = player.thisWeek(WeeklyStrikes);
    strike(player, strikes, battle, CalamityRewardTable, ({ bossCode }) => bossCode === boss.code);
    return { ...calamityInfo(player), key: keyOf(battle), cost };
  },
});

ranked(
  RankType.CalamityRank,
  damageBy(player => player.thisWeek(WeeklyStrikes).best),
);
rankedGuilds(RankType.CalamityListRank, damageOfGuild);
settles(RankType.CalamityRank, { name: '灾劫四起个人伤害排行', each: 'week' });
settles(RankType.CalamityListRank, { name: '灾劫四起门派伤害排行', each: 'week' });

// ---------------------------------------------------------------- the star bosses

const todaysStars = () => filled(StarBossTable).get(weekday());

const starInfo = (player: Player) => {
  const { best, times, buy, chosenIdx } = player.today(StarStrikes);
  return { damage: best, times, buy, chosenIdx };
};

export const starBoss = answers(StarBossMsg, {
  getInfo: (_request, player) => ({ info: starInfo(player) }),
  chooseBoss({ bossIdx }, player) {
    const today = player.today(StarStrikes);
    if (today.chosenIdx || !todaysStars()?.pos?.[bossIdx - 1]) return REFUSED;
    today.chosenIdx = bossIdx;
    return {};
  },
  challenge({ buy }, player) {
    const today = player.today(StarStrikes);
    const { pos = [], heroClass = [] } = todaysStars() ?? {};
    const i = pos.length > 1 ? today.chosenIdx - 1 : 0;
    const isFree = today.times < settingOf('starBossFreeTimes') + today.buy;
    const spent = isFree ? {} : buy && charge(player, purchasePrice(FeatureId.StarBoss, today.buy));
    if (!pos[i] || !spent) return REFUSED;
    today.times++;
    if (!isFree) today.buy++;
    const battle = fightBoss(player, BattleType.StarBoss, [0, 0, 0, ...pos[i][1]], heroClass[i]![0], 1);
    today.best = Math.max(today.best, battle.damage);
    today.score += battle.damage;
    showBattle(player, battle);
    return { battleUuid: battle.battleData.uuid, info: starInfo(player), spent };
  },
});

ranked(
  RankType.StarBossDamageRank,
  damageBy(player => player.today(StarStrikes).best),
);
ranked(
  RankType.StarBossScoreRank,
  damageBy(player => player.today(StarStrikes).score),
);
settles(RankType.StarBossDamageRank, { name: '魔星高照伤害排行', each: 'day' });
settles(RankType.StarBossScoreRank, { name: '魔星高照积分排行', each: 'day' });
