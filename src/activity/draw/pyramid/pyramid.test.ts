import { expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { line } from '../../../../world/game/server/testing';
import { BagModule } from '../../../bag/BagModule';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { enterGame } from '../../../testing';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActModule } from '../../ActModule';
import { putRewardAway } from '../../testing';
import { drawItem } from '../drawItem';
import { ActLevelFloorDrawView } from './ActLevelFloorDrawView';
import { floorsOf, LEVEL_FLOOR_DRAW, type LevelFloorData } from './levelFloors';
import { sampleLevels } from './sampleLevels';

const [, ITEM] = drawItem;

function begin() {
  const player = enterGame();
  const view = openView(ActLevelFloorDrawView, { actId: LEVEL_FLOOR_DRAW });
  const place = () => view.c('place', GameLabel).string;
  const got = () => ActModule.Ins.getData<LevelFloorData>(LEVEL_FLOOR_DRAW)!.gotIds!.length;
  const shown = () => UIMgr.Ins.getView(RewardPopup)?.args.rewards.length;
  const closeRewards = () => {
    putRewardAway();
  };
  const owned = () => [BagModule.Ins.itemCount(ITEM), player.get(Bag).count(ITEM)];
  return { player, view, place, got, shown, closeRewards, owned };
}

test('prizes are drawn floor by floor, and the one on top opens the next level', () => {
  const { view, place, got, shown, closeRewards, owned } = begin();
  const marker = view.g('marker');
  const low = marker.y;
  tap(view.g('tenBtn'));
  clock.advance(1);
  expect([shown(), marker.y]).toEqual([undefined, low]);
  clock.advance(2);
  expect([shown(), marker.y]).toEqual([10, low]);
  closeRewards();
  expect([place(), marker.y > low, marker.width]).toEqual(['第1关第3层', true, 300]);

  tap(view.g('skip'));
  tap(view.g('tenBtn'));
  clock.advance(0.2);
  expect([shown(), got(), owned()]).toEqual([5, 15, [485, 485]]);
  closeRewards();
  tap(view.g('onceBtn'));
  clock.advance(1);
  expect([shown(), owned()[0]]).toEqual([undefined, 485]); // first up to the next level

  tap(view.floors.itemComponentAt(4)!.cells.itemComponentAt(0)!.icon.node);
  clock.advance(1);
  expect([place(), got()]).toEqual(['第2关第1层', 0]);
  expect(floorsOf(sampleLevels, 4)).toEqual(floorsOf(sampleLevels, 1));
});

test('who leaves in the middle has their prizes, and a refusal leaves the buttons ready', () => {
  const { player, view, shown, closeRewards, owned } = begin();
  tap(view.g('tenBtn'));
  clock.advance(0.5);
  view.close();
  clock.advance(1);
  expect([shown(), owned()]).toEqual([10, [490, 490]]);
  closeRewards();

  openView(ActLevelFloorDrawView, { actId: LEVEL_FLOOR_DRAW });
  line.delay = 0.5;
  player.get(Bag).take(ITEM, 490); // the client hears of it later
  tap(view.g('onceBtn'));
  clock.advance(2);
  player.get(Bag).add(ITEM, 490);
  expect(shown()).toBe(undefined);
  tap(view.g('onceBtn'));
  clock.advance(2);
  expect(shown()).toBe(1);
});
