import { beforeEach, expect, test, vi } from 'vitest';
import { answers } from '../../../world/game/server/answers';
import type { Player } from '../../../world/game/server/Player';
import { give } from '../../../world/game/things';
import { BagModule } from '../../bag/BagModule';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { clock } from '../../engine/headless/drivers';
import { enterGame } from '../../testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroAltarModule } from './HeroAltarModule';
import { HeroAltarModuleEventType } from './HeroAltarModuleEventType';
import { HeroAltarMsg, type SAltarInfo } from './HeroAltarMsg';
import { HeroAltarProxy } from './HeroAltarProxy';

const ITEM = 30000002;
const altar = (typ: number, quality: number) => ({ info: { typ, quality } });
const gain = (player: Player) => ({ reward: give(player, [[EntityType.Item, ITEM, 5]]) });

answers(HeroAltarMsg, {
  getAltarInfo: ({ typ }) => altar(typ, 1),
  placeHero: ({ typ }, player) => ({ ...altar(typ, 2), ...gain(player) }),
  collectSlot: ({ typ }, player) => ({ ...altar(typ, 3), ...gain(player) }),
  unlockSlot: () => ({}),
  slotAction: () => ({ err: 1 }),
  setQuality: ({ typ, quality }) => altar(typ, quality),
});

let player: Player;
beforeEach(() => {
  player = enterGame();
});

test('each answer tells how an altar stands; what heroes bring is credited, and shown when it is collected', () => {
  const before = BagModule.Ins.itemCount(ITEM);
  const told: unknown[] = [];
  HeroAltarModule.Ins.on(
    HeroAltarModuleEventType.Add,
    (_, [{ info }, ...args]: [{ info: SAltarInfo }, ...unknown[]]) => told.push(info.quality, ...args),
    told,
  );
  const state = () => {
    clock.advance(1);
    const gained = BagModule.Ins.itemCount(ITEM) - before;
    return [HeroAltarModule.Ins.getInfo(7)?.quality, gained, UIMgr.Ins.isOpen('RewardPopup')];
  };
  const proxy = HeroAltarProxy.Ins;
  proxy.getAltarInfo({ typ: 7 }, [() => told.push(HeroAltarModule.Ins.getInfo(7)?.quality)]);
  expect(state()).toEqual([1, 0, false]);
  proxy.placeHero({ typ: 7, pos: 1, altarEntry: { uuid: 'hero' } }, ['first', 'second']);
  expect(state()).toEqual([2, 5, false]);
  proxy.collectSlot({ typ: 7, pos: 1, uuid: 'hero' });
  UIMgr.Ins.close('RewardPopup');
  expect(state().slice(0, 2)).toEqual([3, 10]);
  proxy.setQuality({ typ: 7, quality: 4 });
  player.push(HeroAltarMsg, 'infoPush', altar(8, 5));
  expect([state()[0], HeroAltarModule.Ins.getInfo(8)?.quality]).toEqual([4, 5]);
  expect(told).toEqual([1, 2, 'first', 'second']);
});

test('an unlocked slot is told of, a refused action is not', () => {
  const say = vi.spyOn(toast, 'show').mockReturnValue();
  HeroAltarProxy.Ins.unlockSlot({ typ: 7, pos: 2 });
  HeroAltarProxy.Ins.slotAction({ typ: 7, pos: 2 });
  expect(say.mock.calls.flat()).toContain('解锁成功');
  expect(say.mock.calls.flat()).not.toContain('操作成功');
});
