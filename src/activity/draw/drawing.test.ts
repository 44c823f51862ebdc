import { expect, test } from 'vitest';
import { offer } from '../../../world/game/activity/activity';
import { Bag } from '../../../world/game/bag/bag';
import { line } from '../../../world/game/server/testing';
import { charge, give } from '../../../world/game/things';
import { BagModule } from '../../bag/BagModule';
import type { Thing } from '../../bag/item/ItemTable';
import { RegisterClass } from '../../core/base/RegisterClass';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { comp, node } from '../../engine/prefab';
import { enterGame } from '../../testing';
import { RewardPopup } from '../../ui/common/reward/RewardPopup';
import { costButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import type { ActAnswer, ActRequest } from '../ActActions';
import { BaseActView } from '../view/BaseActView';
import { HeldReward } from '../view/HeldReward';
import { DrawButtons } from './DrawButtons';
import { drawItem } from './drawItem';
import { SkipTick } from './SkipTick';

/** An id that no real activity has. */
const ACT = 900_021;
const [, ITEM] = drawItem;
const PRIZE = 30000002;
const prize: Thing = [3, PRIZE, 1];

registerPrefabs({
  './SampleDrawView.prefab.ts': {
    default: node(
      'SampleDrawView',
      { size: [720, 1076] },
      costButton('onceBtn', '', { at: [-200, 0] }),
      costButton('tenBtn', '', { at: [200, 0] }),
      checkBox('skip', '跳过动画', { at: [0, 200] }),
      node('effect', comp(SpinePlayer)),
    ),
  },
});

@RegisterClass('SampleDrawView')
class SampleDrawView extends BaseActView<Thing> {
  readonly tick = new SkipTick(this, 'sampleDrawSkip', 'skip');
  private readonly effect = this.c('effect', SpinePlayer);
  private readonly held = new HeldReward();
  readonly draws = new DrawButtons(this, count => this.actNotifyFirst({ count }));

  override refresh(): void {
    super.refresh();
    this.draws.price = this.info?.config ?? undefined;
  }

  protected override onShow(): void {
    super.onShow();
    this.draws.listen();
    this.tick.listen();
    this.untilHidden(() => this.held.show());
  }

  override onActionResult(_request: ActRequest, answer: ActAnswer): void {
    this.held.keep(answer);
    if (this.tick.isOn) this.onSeen();
    else this.effect.playOnce('idle', () => this.onSeen());
  }

  override onActionRefused(request: ActRequest): void {
    super.onActionRefused(request);
    this.draws.rest();
  }

  private onSeen(): void {
    this.draws.rest();
    this.held.show({ againCfg: this.tick.again(this.draws) });
  }
}

offer<Thing, object, { count: number }>(ACT, {
  config: drawItem,
  dataOf: () => ({}),
  act(player, { count }) {
    const cost = charge(player, [drawItem], count);
    return cost && { cost, reward: give(player, [prize], count) };
  },
});

function begin() {
  const bag = enterGame().get(Bag);
  UserCacheMgr.Ins.login('drawer');
  const before = [bag.count(ITEM), bag.count(PRIZE)] as const;
  const view = openView(SampleDrawView, { actId: ACT });
  const gained = () => [BagModule.Ins.itemCount(ITEM) - before[0], BagModule.Ins.itemCount(PRIZE) - before[1]];
  const shown = () =>
    UIMgr.Ins.getView(RewardPopup)
      ?.args.rewards.entites.toArray()
      .map(({ num }) => num);
  return { bag, view, gained, shown };
}

test('ten draws bring their rewards once, also when the window closes while the effect plays', () => {
  const { view, gained, shown } = begin();
  tap(view.g('tenBtn'));
  tap(view.g('onceBtn')); // not before the first ones have been seen
  clock.advance(1);
  expect([gained(), UIMgr.Ins.isOpen(RewardPopup)]).toEqual([[-10, 0], false]);
  view.close();
  clock.advance(1);
  expect([gained(), shown()]).toEqual([[-10, 10], [10]]);
  UIMgr.Ins.close(RewardPopup);
  clock.advance(10);
  expect([gained(), UIMgr.Ins.isOpen(RewardPopup)]).toEqual([[-10, 10], false]);

  openView(SampleDrawView, { actId: ACT });
  tap(view.g('skip'));
  tap(view.g('onceBtn'));
  clock.advance(1);
  expect([gained(), shown()]).toEqual([[-11, 11], [1]]);
  const { againCfg } = UIMgr.Ins.getView(RewardPopup)!.args;
  againCfg!.drawAgain!(10);
  clock.advance(1);
  expect([gained(), shown()]).toEqual([[-21, 21], [10]]);
});

test('a refused draw, and one whose answer is lost, leave the buttons ready', () => {
  const { bag, view, gained } = begin();
  tap(view.g('skip'));
  line.delay = 0.5;
  tap(view.g('tenBtn'));
  bag.take(ITEM, bag.count(ITEM) - 5); // before the request has arrived
  clock.advance(2);
  line.delay = Number.POSITIVE_INFINITY;
  tap(view.g('onceBtn'));
  clock.advance(30);
  line.delay = 0;
  tap(view.g('onceBtn'));
  clock.advance(2);
  expect(gained()[1]).toBeGreaterThan(0);
});
