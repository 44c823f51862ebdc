import { bool, type Decoded, list, map, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { heroCopy } from '../../net/records/heroCopy';
import { SCost, SReward } from '../../net/records/SReward';
import { VehicleInfo } from '../../net/records/Vehicle';
import type { MineGameState, MineHeroChangeKind } from './MineClearanceEnum';

export const MineCell = message({
  /** From 1, row by row from the top left. */
  pos: u32(1),
  /** In `MineEventTable`. It is known of covered cells, too. */
  eventId: u32(2),
  /** The cell is open. */
  isTurn: bool(3),
  /** The box is claimed. */
  isPass: bool(4),
  ext: text(5),
});
export interface MineCell extends Decoded<typeof MineCell> {}

export const MineInfo = message({
  status: u32<MineGameState>(1),
  /** Hunts that can still begin. */
  enterCount: u32(2),
  /** 0 while nobody hunts. */
  floorNo: u32(3),
  extra: u32(4),
  cells: list(5, MineCell),
});
export interface MineInfo extends Decoded<typeof MineInfo> {}

const info = { info: one(2, MineInfo) };

/** Server module 81: the tomb. What it refuses is refused without a word. */
export const MineClearanceMsg = serverModule(81, {
  getInfo: query(3, {}, info),
  openCell: ask(5, { pos: u32(1) }, info, { handleErrors: true }),
  /** Claims a box, fights the boss, or goes down to the next floor. The battle brings its reward itself. */
  cellEvent: ask(7, { pos: u32(1) }, { ...info, reward: one(3, SReward) }, { handleErrors: true }),
  /** With uuids by position. */
  start: ask(9, { formation: map(1, u32, text) }, info, { once: true }),
});

/** A hero as it was when the hunt began, and what it wears. Its `pos` is that in the hunting team. */
export const MineHero = message({
  ...heroCopy,
  /** Whole points. */
  life: u64(8),
  reviveCount: u32(9),
  bookInfo: one(10, VehicleInfo),
});
export interface MineHero extends Decoded<typeof MineHero> {}

const heroes = { heroes: list(2, MineHero) };

/** Server module 82: who hunts. */
export const MineClearanceFightMsg = serverModule(82, {
  getTeam: query(2, {}, heroes),
  heroUp: ask(4, { uuid: text(1) }, heroes),
  /** The hero, and perhaps who takes its place. */
  changeHero: ask(6, { uuids: list(1, text), kind: u32<MineHeroChangeKind>(2) }, heroes),
  /** Uuids by position. */
  setOrder: ask(8, { formation: map(1, u32, text) }, heroes),
  revive: ask(10, { uuid: list(1, text) }, { ...heroes, cost: one(3, SCost) }),
  /** Who may hunt. */
  getPool: query(12, {}, heroes),
  /** Of a mine it comes before the answer that opens the cell. */
  heroesPush: push(14, { heroes: list(1, MineHero) }),
});
