import type { Thing } from '../../../bag/item/ItemTable';
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { field } from '../../../engine/fields';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { toValues } from '../../../net/entity/RewardList';
import { RewardListPopup } from '../../../ui/common/reward/RewardListPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { BoardCellHolder, BoardCellVo } from '../../../ui/widgets/BoardCellHolder';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ItemTipCountPopup } from './ItemTipCountPopup';

/** Up and down again, in two seconds. */
const FLOAT = 15;
/** Seconds in which a reward pops up, and fades away. */
const [POP, FADE] = [0.4, 0.4];
const RISE = 100;

/** What can be won on one place of a board. */
export class BoardRewardVo extends BoardCellVo {
  /** The place. */
  index = -1;
  rewards: readonly Thing[] = [];
  /** Path of the building that stands there; empty for a single reward. */
  building = '';
  buildScale = 1;
  isFloat = true;
  isShowNum = true;
}

/** The nodes of a `BoardRewardCell`. */
@RegisterClass('BoardRewardParts')
export class BoardRewardParts extends BaseComponent {
  @field building!: GameSprite;
  /** Behind the building, and around it. */
  @field glow!: Node;
  @field shine!: SpinePlayer;
  @field pickup!: SpinePlayer;
  /** The single thing, with everything that belongs to it. */
  @field reward!: Node;
  @field icon!: GameSprite;
  @field num!: GameLabel;
  @field marker!: Node;
}

/** A place of a board where something can be won. A tap tells what. */
export class BoardRewardCell extends BoardCellHolder<BoardRewardVo> {
  private parts!: BoardRewardParts;
  /** Of the reward, while it doesn't float. */
  private restY = 0;

  override init(vo: BoardRewardVo, entity: Node, parent: Node): void {
    super.init(vo, entity, parent);
    const parts = entity.getComponent(BoardRewardParts)!;
    this.parts = parts;
    this.restY = parts.reward.y;
    const { isBuild } = this;
    for (const node of [parts.building.node, parts.glow, parts.shine.node]) node.active = isBuild;
    parts.reward.active = !isBuild;
    if (isBuild) {
      parts.building.source = vo.building;
      entity.setScale(vo.buildScale);
      return;
    }
    const [[kind, code, num] = [0, 0, 0]] = vo.rewards;
    parts.icon.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    parts.num.string = `X${num}`;
    parts.num.node.active = vo.isShowNum;
    parts.marker.active = vo.isFloat;
  }

  get isBuild(): boolean {
    return this.vo!.building !== '';
  }

  private get touched(): Node {
    return this.isBuild ? this.parts.building.node : this.parts.reward;
  }

  override show(): void {
    const { reward } = this.parts;
    this.touched.on('touch-end', this.onTap, this);
    if (!this.vo!.isFloat || this.isBuild) return;
    tween(reward)
      .to(1, { y: this.restY + FLOAT })
      .to(1, { y: this.restY })
      .repeatForever()
      .start();
  }

  /** What it plays ends, and nobody is told. */
  override hide(): void {
    const { reward, pickup } = this.parts;
    this.touched.off('touch-end', this.onTap, this);
    stopTweens(reward);
    reward.y = this.restY;
    pickup.setCompletionListener(undefined);
    pickup.node.active = false;
  }

  /** The building opens. */
  playPickup(onEnd: () => void): void {
    const { pickup } = this.parts;
    pickup.node.active = true;
    pickup.playOnce('idle', () => {
      pickup.node.active = false;
      onEnd();
    });
  }

  /** A copy of the reward rises over the board and fades away. */
  flyReward(layer: Node): void {
    const { reward } = this.parts;
    const copy = instantiate(reward);
    const { x, y } = layer.toLocal(reward.toWorld());
    const { scaleX, scaleY } = copy;
    copy.getChild('rewardNum')!.active = true;
    copy.setPosition(x, y + 40);
    copy.setScale(0);
    layer.addChild(copy);
    tween(copy)
      .to(POP + FADE, { y: y + 40 + RISE }, { easing: 'sineOut' })
      .start();
    tween(copy)
      .to(POP, { scaleX: scaleX + 0.15, scaleY: scaleY + 0.15 }, { easing: 'backOut' })
      .to(FADE, { opacity: 0, scaleX, scaleY })
      .call(() => copy.destroy())
      .start();
  }

  override destroy(): void {
    this.hide();
    super.destroy();
  }

  private onTap(): void {
    const rewards = EntityFactory.Ins.createRewardList(toValues(this.vo!.rewards));
    if (!rewards) return;
    const [data] = rewards.entites;
    if (rewards.length > 1) {
      UIMgr.Ins.open(RewardListPopup, ViewLayerType.Window, { rewards, tip: '停留在此处可获得以下奖励' });
    } else UIMgr.Ins.open(ItemTipCountPopup, ViewLayerType.Window, { data: data! });
  }
}
