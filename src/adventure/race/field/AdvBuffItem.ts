import { RegisterClass } from '../../../core/base/RegisterClass';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';

interface RunningBuff {
  icon: string;
  endDt: number;
  onTap(): void;
}

/** A buff of the player's team, with the time that it still lasts. */
@RegisterClass('AdvBuffItem')
export class AdvBuffItem extends BaseItem<RunningBuff> {
  @field icon!: GameSprite;
  @field time!: GameLabel;

  override onRefresh(): void {
    this.icon.source = this.data.icon;
    this.showTime();
  }

  override onEnable(): void {
    super.onEnable();
    this.schedule(this.showTime, 1);
  }

  override onDisable(): void {
    super.onDisable();
    this.unschedule(this.showTime);
  }

  override onTouch(): void {
    this.data.onTap();
  }

  private readonly showTime = (): void => {
    const left = (this.data?.endDt ?? 0) - TimeMgr.Ins.serverTime();
    this.time.string = TimeMgr.Ins.formatCountdown(left);
  };
}
