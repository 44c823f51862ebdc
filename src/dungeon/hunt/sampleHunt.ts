import { HeroModule } from '../../hero/HeroModule';
import { sampleHeroes } from '../../hero/sampleHeroes';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { MineGameState } from './MineClearanceEnum';
import { MineClearanceModule } from './MineClearanceModule';
import { MineHero, MineInfo } from './MineClearanceMsg';
import { positions } from './mineBoard';

/** Of `MineEventTable`: the boss, two boxes, and mines; everything else is empty. */
const hidden: Readonly<Record<number, number>> = { 3: 204, 9: 104, 16: 114, 28: 124, 5: 2, 12: 2, 20: 2, 23: 2, 26: 2 };
const covered: readonly number[] = [1, 5, 6, 10, 11, 12, 20, 21, 25, 26, 27, 28, 30];

/** On the fourth floor: a mine has gone off, a hero has fallen, and the boss waits. */
export function sampleHunt(): void {
  sampleHeroes();
  const cells = positions.map(pos => ({
    pos,
    eventId: hidden[pos] ?? 1,
    isTurn: !covered.includes(pos),
    isPass: pos === 16,
  }));
  const info = { status: MineGameState.Gaming, enterCount: 1, floorNo: 4, cells };
  MineClearanceModule.Ins.setInfo(ProtoCodec.create(MineInfo, info));
  const lives = [12000, 5200, 0, 900];
  const heroes = HeroModule.Ins.placedHeroes().map((hero, i) =>
    ProtoCodec.create(MineHero, { hero, life: lives[i], isAlive: lives[i] !== 0, reviveCount: i }),
  );
  MineClearanceModule.Ins.setTeam(heroes);
  MineClearanceModule.Ins.setPool(HeroModule.Ins.heroes.map(hero => ProtoCodec.create(MineHero, { hero })));
}
