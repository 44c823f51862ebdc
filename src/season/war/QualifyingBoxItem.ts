import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { TweenHolder } from '../../ui/widgets/TweenHolder';
import { QualifyingModule } from './QualifyingModule';
import type { DailyRewardRow } from './qualifyingTables';

interface DailyBox {
  cfg: DailyRewardRow;
  /** From 1. */
  index: number;
  onTap(row: DailyRewardRow, box: Node): void;
}

/** Of the boxes' pictures: each is better than the one before. */
const colors = ['green', 'blue', 'purple', 'orange', 'red'];

/** A box for the challenges of a day. It shakes as long as it can be opened. */
@RegisterClass('QualifyingBoxItem')
export class QualifyingBoxItem extends BaseItem<DailyBox> {
  @field box!: GameSprite;
  @field button!: ScaleButton;
  @field shake!: TweenHolder;
  @field tick!: Node;
  @field need!: GameLabel;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, () => this.data.onTap(this.data.cfg, this.node));
  }

  override onRefresh(): void {
    const { cfg, index } = this.data;
    const { code, key } = cfg;
    const { info, isDailyRewardClaimed } = QualifyingModule.Ins;
    const isOpen = isDailyRewardClaimed(code);
    const color = colors[index - 1] ?? colors.at(-1);
    this.box.source = ResPath.uiPath(`qualifying/${isOpen ? 'emptied_' : ''}chest_${color}`);
    this.tick.active = isOpen;
    this.need.string = `${key}次`;
    this.shake.stop();
    this.box.node.angle = 0;
    if (!isOpen && (info?.todayChallenges ?? 0) >= key) this.startShaking();
  }

  private startShaking(): void {
    this.shake.tween = tween(this.box.node)
      .to(0.1, { angle: -5 })
      .to(0.1, { angle: 5 })
      .repeat(3)
      .to(0.05, { angle: 0 })
      .delay(0.4)
      .repeatForever()
      .start();
  }
}
