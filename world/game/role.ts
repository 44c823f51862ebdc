import { EntityType } from '../../src/data/EntityType';
import { VirtualItemType } from '../../src/data/VirtualItemType';
import { RoleMsg } from '../../src/player/RoleMsg';
import { RoleLevelTable } from '../../src/player/roleTables';
import { filled } from '../tables/filled';
import { PlayerFrames } from './frames';
import { answers } from './server/answers';
import type { Player } from './server/Player';
import { keeps } from './things';

/** Currencies that the game counts. */
const CurrencyCount = 22;
/** Of the paid currency, for each new level. */
const LEVEL_GIFT = 20;

/** `createTime` is server seconds. */
export const newRole = (roleId = 0, name = '', createTime = 0) => ({
  roleId,
  name,
  createTime,
  level: 1,
  exp: 0,
  power: 3650,
  avatar: '',
  frame: '',
});

/** The player's role, once they have entered the game. */
export class PlayerRole {
  info = newRole();
  /** By currency, from 1. Everybody begins with some 元宝 and 铜钱. */
  currencies: number[] = Object.assign(Array(CurrencyCount).fill(0), [1680, 52_000]);
  vip = { vipLevel: 0, exp: 0, vipGifts: '{}', pay: { payValue: 0, record: '{}', payAmount: 0 } };
}

/** The player's own record, and for everybody else a made-up one that is always the same. */
export function briefOf(roleId: number, player: Player) {
  const own = player.get(PlayerRole).info;
  if (own.roleId === roleId) return { ...own, serverName: '青云', serverNo: 1 };
  const level = 1 + (roleId % 60);
  return {
    roleId,
    name: `道友${roleId % 100_000}`,
    level,
    power: level * 1357,
    avatar: `hero/head_${1001 + (roleId % 20)}`,
    stage: level * 2,
    serverName: '青云',
    serverNo: 1,
  };
}

const playerOf = (roleId: number, player: Player) => ({ base: briefOf(roleId, player), heroes: [] });

export const role = answers(RoleMsg, {
  roleQuery(_request, player) {
    const { info, currencies, vip } = player.get(PlayerRole);
    return { info, counters: { currencies }, vip };
  },
  counterQuery: (_request, player) => ({ counters: { currencies: player.get(PlayerRole).currencies } }),
  setAvatar({ avatar }, player) {
    player.get(PlayerRole).info.avatar = avatar;
    return {};
  },
  rename({ name }, player) {
    player.get(PlayerRole).info.name = name;
    return { name };
  },
  wearFrame({ code }, player) {
    if (code && !player.get(PlayerFrames).owns(code)) return { err: 1 };
    player.get(PlayerRole).info.frame = code ? String(code) : '';
    return { frameId: code };
  },

  playerQuery: ({ roleId }, player) => ({ player: playerOf(roleId, player) }),
  playersQuery: ({ ids = [] }, player) => ({ players: ids.map(id => playerOf(id, player)) }),
  baseQuery: ({ roleId }, player) => ({ base: briefOf(roleId, player) }),
  basesQuery: ({ ids = [] }, player) => ({ bases: ids.map(id => briefOf(id, player)) }),
  detailQuery: () => ({ detail: {} }),
  /** Nobody serves anybody. */
  relationQuery: () => ({ relation: 0 }),
  relationsQuery: ({ ids = [] }) => ({ relations: ids.map(roleId => ({ roleId })) }),
});

const entry = (kind: EntityType, code: number, num: number) => [{ kind, code, num }];

keeps(EntityType.Currency, {
  add(player, code, num) {
    player.get(PlayerRole).currencies[code - 1]! += num;
    return { currencies: entry(EntityType.Currency, code, num) };
  },
  count: (player, code) => player.get(PlayerRole).currencies[code - 1] ?? 0,
  take(player, code, num) {
    player.get(PlayerRole).currencies[code - 1]! -= num;
    return { currencies: entry(EntityType.Currency, code, num) };
  },
});

keeps(EntityType.Exp, {
  knows: code => code === VirtualItemType.RoleExp,
  add: (player, _code, num) => ({ exp: gainExp(player, num) }),
});

/**
 * Experience for an `SReward`, which the answer has to bring. New levels are told before it.
 *
 *     return { reward: { exp: gainExp(player, 300) } };
 */
export function gainExp(player: Player, amount: number) {
  const { info, currencies } = player.get(PlayerRole);
  const oldLevel = info.level;
  info.exp += amount;
  for (let need = neededExp(oldLevel); info.exp >= need; need = neededExp(info.level)) {
    info.exp -= need;
    info.level++;
  }
  const gift = (info.level - oldLevel) * LEVEL_GIFT;
  if (gift) {
    currencies[0]! += gift;
    const gained = { currencies: entry(EntityType.Currency, 1, gift) };
    player.push(RoleMsg, 'levelUpPush', { level: info.level, oldLevel, gained });
  }
  return entry(EntityType.Exp, VirtualItemType.RoleExp, amount);
}

const neededExp = (level: number) => filled(RoleLevelTable).get(level)?.exp ?? Number.POSITIVE_INFINITY;
