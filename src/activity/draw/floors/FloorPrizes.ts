import type { Thing } from '../../../bag/item/ItemTable';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { stopTweens, tween } from '../../../engine/tween';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { IconClickType } from '../../../net/entity/IconClickType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { NodeOwner } from '../../../ui/view/NodeOwner';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { type FloorData, type FloorRewards, specialsOf } from './floorDraw';

const entityOf = (thing: Thing | undefined) => thing && EntityFactory.Ins.createByType(thing[0], thing[1]);

/** The best that a floor has: the final reward that the player has chosen, and perhaps a special one. */
export class FloorPrizes extends NodePanel {
  private readonly addBtn = this.c('addBtn', ColorBtn);
  private readonly changeBtn = this.c('changeBtn', ColorBtn);
  private readonly finalIcon = this.c('finalIcon', GameSprite);
  private readonly specialPlace = this.g('specialPlace');
  private readonly specialBtn = this.c('specialBtn', ColorBtn);
  private readonly specialIcon = this.c('specialIcon', GameSprite);
  private readonly glow = this.c('chosenGlow', SpinePlayer);
  private readonly star = this.c('chosenStar', SpinePlayer);
  private readonly tip = this.g('specialTip');
  private readonly tipIcon = this.c('specialTipIcon', GameSprite);
  private specials: readonly Thing[] = [];
  /** The floors on which the player has been told of their special reward. */
  private readonly told = new Set<number>();

  listenTo(view: NodeOwner, choose: () => void): void {
    for (const button of [this.addBtn, this.changeBtn]) view.listen(button, TouchEventType.Click, choose);
    view.listen(this.specialBtn, TouchEventType.Click, () => {
      const { width, height } = this.specialBtn.node;
      const place = { ...this.specialBtn.node.toWorld(), width, height };
      for (const thing of this.specials) entityOf(thing)?.showTip(IconClickType.Detial, place);
    });
  }

  show(data: FloorData, rewards: FloorRewards): void {
    const code = data.finalInfo?.code ?? 0;
    this.changeBtn.node.active = code !== 0;
    this.finalIcon.source = entityOf(rewards.final.get(code))?.icon ?? '';
    this.addBtn.node.active = code === 0;
    stopTweens(this.addBtn.node);
    this.addBtn.node.opacity = 255;
    if (!code) NodeUtil.blink(this.addBtn.node, 1).start();

    const ids = specialsOf(data, rewards);
    const last = ids.at(-1) ?? 0;
    this.specials = ids.map(id => rewards.special.get(id)!);
    this.specialPlace.active = last > 0 && !data.zMap?.includes(last);
    this.specialIcon.source = entityOf(rewards.special.get(last))?.icon ?? '';
  }

  /** Who comes to a floor is told once that it has a special reward. */
  showTip(data: FloorData, rewards: FloorRewards): void {
    const { floor = 0, zMap = [] } = data;
    const id = specialsOf(data, rewards).at(-1);
    if (!id || zMap.some(Boolean) || this.told.has(floor)) return;
    this.told.add(floor);
    this.tip.active = true;
    this.tip.setScale(0);
    this.tipIcon.source = entityOf(rewards.special.get(id))?.icon ?? '';
    tween(this.tip)
      .delay(0.3)
      .to(0.3, { scale: 1 })
      .delay(2)
      .call(() => {
        this.tip.active = false;
      })
      .start();
  }

  /** The player has chosen. */
  celebrate(withStar: boolean): void {
    this.glow.node.active = true;
    this.glow.play('idle', false, true);
    if (!withStar) return;
    tween(this.star.node)
      .delay(0.8)
      .call(() => {
        this.star.node.active = true;
        this.star.play('idle', false, true);
      })
      .start();
  }

  rest(): void {
    for (const node of [this.tip, this.glow.node, this.star.node]) {
      stopTweens(node);
      node.active = false;
    }
  }
}
