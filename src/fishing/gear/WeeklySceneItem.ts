import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';

export interface WeeklyScene {
  cfg: { code: number; name?: string; picture?: string; weekDays: readonly number[] };
  open: boolean;
  selected: boolean;
}

/** Of name and time, in turn. */
const colors = [
  ['#bbf88a', '#65e981'],
  ['#ffda68', '#ffac4a'],
  ['#6dfae8', '#5adcf8'],
] as const;

/** A place that is open on some days of the week. */
@RegisterClass('WeeklySceneItem')
export class WeeklySceneItem extends BaseItem<WeeklyScene> {
  @field picture!: GameSprite;
  @field name_lb!: Label;
  @field time_lb!: Label;
  @field mark!: Node;
  private timer = 0;

  override get selected(): boolean {
    return this.data?.selected ?? false;
  }

  override set selected(selected: boolean) {
    if (this.data) this.data.selected = selected;
    this.mark.active = selected;
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-end', this.onTap);
    if (this.data) this.onRefresh();
  }

  override onDisable(): void {
    super.onDisable();
    TimerMgr.Ins.remove(this.timer);
  }

  override onRefresh(): void {
    const { cfg, open, selected } = this.data;
    const [name, time] = colors[cfg.code % colors.length]!;
    this.name_lb.node.color = Color.fromHex(name);
    this.time_lb.node.color = Color.fromHex(time);
    this.name_lb.string = cfg.name || '--';
    this.picture.source = cfg.picture ? ResPath.iconPath(`scene/${cfg.picture}`) : '';
    NodeUtil.setGrey(this.node, !open);
    this.selected = selected;
    TimerMgr.Ins.remove(this.timer);
    this.showTime();
    if (open) this.timer = TimerMgr.Ins.loop(1, () => this.showTime());
  }

  private showTime(): void {
    const { cfg, open } = this.data;
    const days = cfg.weekDays.map(day => TimeMgr.Ins.weekDayChar[day]).join('、');
    this.time_lb.string = open
      ? `${TimeMgr.Ins.formatHMS(TimeMgr.Ins.secondsUntil([24, 0, 0]))}后结束`
      : `每周${days}开启`;
  }

  private onTap(): void {
    if (this.selected) return;
    if (this.data.open) this.node.emit(ListViewEnum.ItemSelected, this.index, true);
    else toast.show(this.time_lb.string);
  }
}
