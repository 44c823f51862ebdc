import { expect, test } from 'vitest';
import { period } from '../../../world/game/activity/activity';
import { newcomer } from '../../../world/states/newcomer';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { EATYE } from '../../data/EATYE';
import { clock } from '../../engine/headless/drivers';
import { enterGame, logIn } from '../../testing';
import { ActModule } from '../ActModule';
import { BingoStep } from './bingo/bingoDraw';
import { FlipOp } from './cards/cardFlip';
import { ChapterStep } from './chapters/chapters';
import { FloorStep } from './floors/floorDraw';
import { LEVEL_FLOOR_DRAW, LevelStep } from './pyramid/levelFloors';
import { TagDrawStep } from './rings/tagDraw';

test.each<[id: number, action: object]>([
  [EATYE.Act340, { id: FloorStep.Choose, kind: 1, code: 151, isDefault: 1 }],
  [EATYE.Act343, { count: 10 }],
  [EATYE.Act348, { id: ChapterStep.Walk, num: 4 }],
  [EATYE.Act353, { flipOp: FlipOp.flip, id: 2, num: 101 }],
  [EATYE.Act356, { id: BingoStep.Draw, count: 10 }],
  [EATYE.Act384, { num: 10 }],
  [EATYE.Act413, { id: TagDrawStep.Ten }],
  [LEVEL_FLOOR_DRAW, { id: LevelStep.Draw, count: 10 }],
])('whoever has played activity %i to its end can begin anew when it comes again', (code, action) => {
  enterGame(newcomer);
  const data = () => JSON.stringify(ActModule.Ins.getData(code));
  const fresh = data();
  ActModule.Ins.doAction({ code, jsonArgs: JSON.stringify(action) });
  clock.advance(1);
  expect(data()).not.toBe(fresh);
  clock.set(1000 * period().endDt);
  ModuleRegistry.Ins.signOutAll();
  logIn();
  expect(data()).toBe(fresh);
});
