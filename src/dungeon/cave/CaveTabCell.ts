import { RegisterClass } from '../../core/base/RegisterClass';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { daysText, isOpenToday, untilMidnight } from './caveDays';
import type { DemonCaveRow } from './caveTables';

export interface CaveTabData {
  cave: DemonCaveRow;
  selected: boolean;
}

/** A cave above the list of its stages. It can be chosen on the days on which it is open. */
@RegisterClass('CaveTabCell')
export class CaveTabCell extends BaseItem<CaveTabData> {
  @field picture!: GameSprite;
  @field nameTxt!: GameLabel;
  @field timeTxt!: GameLabel;
  @field frame!: Node;

  override get selected(): boolean {
    return super.selected;
  }

  override set selected(selected: boolean) {
    super.selected = selected;
    this.frame.active = selected;
  }

  override onEnable(): void {
    super.onEnable();
    this.schedule(this.showTime, 1);
  }

  override onDisable(): void {
    super.onDisable();
    this.unschedule(this.showTime);
  }

  override onRefresh(): void {
    const { caveName, picture } = this.data.cave;
    this.nameTxt.string = caveName || '--';
    this.picture.source = picture && ResPath.uiPath(`cave/${picture}`);
    NodeUtil.setGrey(this.node, !isOpenToday(this.data.cave));
    this.showTime();
  }

  private readonly showTime = (): void => {
    const { cave } = this.data;
    const left = () => `${TimeMgr.Ins.formatHMS(untilMidnight())}后结束`;
    this.timeTxt.string = isOpenToday(cave) ? left() : daysText(cave);
  };

  override onTouch(): void {
    if (!isOpenToday(this.data.cave)) toast.show(daysText(this.data.cave));
    else if (!this.selected) super.onTouch();
  }
}
