import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { type Tween, tween } from '../../engine/tween';
import type { HeroSpine } from '../../hero/model/HeroSpine';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { RewardListPopup } from '../../ui/common/reward/RewardListPopup';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { floorLayout } from './floorLayouts';
import type { UnderworldRewardRow } from './UnderworldRewardTable';
import { UnderworldTowerModule } from './UnderworldTowerModule';

export interface FloorCellData {
  row: UnderworldRewardRow;
}

/** Lower floors lie in front of higher ones. */
const FRONT = 10_000;

/** A ledge in the abyss. Until the player has passed it, somebody waits there, and a reward. */
@RegisterClass('UnderworldFloorCell')
export class UnderworldFloorCell extends BaseItem<FloorCellData> {
  @field ledge!: GameSprite;
  @field line!: Node;
  @field level!: GameLabel;
  @field enemy!: HeroSpine;
  /** With the reward above it. */
  @field mark!: Node;
  @field reward!: ItemIcon;
  private floating?: Tween;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.reward.node, 'touch-end', this.showRewards);
    const { node } = this.reward;
    this.floating ??= tween(node).by(0.8, { y: 15 }).by(0.8, { y: -15 }).repeatForever();
    node.y = 35;
    this.floating.start();
  }

  override onDisable(): void {
    super.onDisable();
    this.floating?.stop();
  }

  override onRefresh(): void {
    const { id, monsters, passReward } = this.data.row;
    const { ledge, ledgeAt, markAt, levelAt, enemyAt, looksLeft, lineAt } = floorLayout(id);
    const isPassed = id <= UnderworldTowerModule.Ins.floor;
    this.node.zIndex = FRONT - id;
    this.ledge.source = ledge;
    this.ledge.node.position = ledgeAt;
    this.level.string = String(id);
    this.level.node.position = levelAt;
    this.line.active = isPassed && lineAt !== undefined;
    if (lineAt) this.line.position = lineAt;

    const { node } = this.enemy;
    node.active = this.mark.active = !isPassed;
    node.position = enemyAt;
    node.scaleX = looksLeft ? -node.scaleY : node.scaleY;
    this.mark.position = markAt;
    if (isPassed) return;
    this.enemy.code = monsters?.[0]?.[0] ?? 0;
    this.reward.loader = passReward?.entites.first();
  }

  private showRewards(): void {
    const { id, passReward: rewards } = this.data.row;
    if (rewards) UIMgr.Ins.open(RewardListPopup, ViewLayerType.Window, { rewards, tip: `通过第${id}层可获得以下奖励` });
  }
}
