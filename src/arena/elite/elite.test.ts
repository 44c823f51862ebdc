import { expect, test, vi } from 'vitest';
import { answers } from '../../../world/game/server/answers';
import { charge, give } from '../../../world/game/things';
import { BagModule } from '../../bag/BagModule';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { enterGame } from '../../testing';
import { EliteArenaMsg } from './EliteArenaMsg';
import { EliteArenaProxy } from './EliteArenaProxy';

const ITEM = 30000002;

answers(EliteArenaMsg, {
  vote: ({ num }, player) => ({ cost: charge(player, [[EntityType.Item, ITEM, num]]) }),
});

test('who supports a player is told so, and has paid for it', () => {
  give(enterGame(), [[EntityType.Item, ITEM, 5]]);
  const show = vi.spyOn(toast, 'show');
  const before = BagModule.Ins.itemCount(ITEM);
  EliteArenaProxy.Ins.vote({ roleId: 100_884, num: 2 });
  expect([show.mock.calls, before - BagModule.Ins.itemCount(ITEM)]).toEqual([[['支持成功']], 2]);
});
