import { beforeEach, expect, test, vi } from 'vitest';
import { SoulFishing } from '../../../world/game/fishing/fishing';
import type { Player } from '../../../world/game/server/Player';
import { give } from '../../../world/game/things';
import { TaskModule } from '../../bag/task/TaskModule';
import { EntityType } from '../../data/EntityType';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { HeroModule } from '../../hero/HeroModule';
import { enterGame } from '../../testing';
import { SkippableTipPopup } from '../../ui/common/dialog/SkippableTipPopup';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { FishingModule } from '../FishingModule';
import { EssenceGearProxy } from '../gear/EssenceGearProxy';
import { EssenceBagItem } from './EssenceBagItem';
import { EssenceBagPopup } from './EssenceBagPopup';

const CARP = 160000001;
const SHELL = 160000003;

let player: Player;
let bag: EssenceBagPopup;

const cells = () => bag.root!.getComponentsInChildren(EssenceBagItem).sort((a, b) => a.index - b.index);
const chosen = () => cells().find(({ data }) => data.isChosen)?.data.fish;
const press = (name: string) => {
  tap(bag.g(name));
  clock.advance(1);
};

/** The world tells the bag what it has gained. */
function gain(code: number): void {
  give(player, [[EntityType.Fish, code, 1]]);
  FishingModule.Ins.onReset();
  clock.advance(0.5);
}

beforeEach(() => {
  player = enterGame();
  player.get(SoulFishing).spirits = [];
  gain(CARP);
  gain(SHELL);
  vi.spyOn(TaskModule.Ins, 'bountyTasks').mockReturnValue([]); // nobody looks for them
  bag = openView(EssenceBagPopup);
  clock.advance(1);
});

test('the chosen spirit stays the chosen one when a better one comes, and that one is sold', () => {
  const { uuid } = chosen()!;
  gain(160000008);
  expect(chosen()?.uuid).toBe(uuid);
  press('actionBtn');
  tap(UIMgr.Ins.getView(SkippableTipPopup)!.g('confirmBtn'));
  clock.advance(1);
  expect(FishingModule.Ins.getFish(uuid)).toBeUndefined();
  expect(player.get(SoulFishing).spirits).toHaveLength(2);
});

test('a spirit in a jar is taken out there before anything else', () => {
  const heroUuid = HeroModule.Ins.placedHeroes()[0]!.uuid;
  const { uuid } = chosen()!;
  EssenceGearProxy.Ins.wear({ heroUuid, fishUuid: uuid, pos: 1 });
  clock.advance(0.5);
  press('actionBtn');
  expect([chosen()?.uuid, cells().length, UIMgr.Ins.isOpen(SkippableTipPopup)]).toEqual([uuid, 2, false]);
  press('actionBtn');
  expect(UIMgr.Ins.isOpen(SkippableTipPopup)).toBe(true);
});
