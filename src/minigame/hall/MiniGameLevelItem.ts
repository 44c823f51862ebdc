import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { BtnColor } from '../../data/BtnColor';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { toRecords } from '../../ui/common/item/ItemGrid';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import { UIMgr } from '../../ui/view/UIMgr';
import type { MiniGameLevelRow } from './MiniGameLevelTable';
import { MiniGameModule } from './MiniGameModule';

export enum MiniGameLevelStatus {
  Locked = 1,
  CanPlay = 2,
  Passed = 3,
}

export interface MiniGameLevelData {
  row: MiniGameLevelRow;
  status: MiniGameLevelStatus;
}

/** Of the start button, above the one for the ranking. */
export const START_Y = 34;

/** A level of a game in the hall. */
@RegisterClass('MiniGameLevelItem')
export class MiniGameLevelItem extends BaseItem<MiniGameLevelData> {
  @field title!: Label;
  @field rewards!: LayoutListView;
  @field startBtn!: ColorBtn;
  @field rankBtn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.startBtn, TouchEventType.Click, this.play);
    this.listen(this.rankBtn, TouchEventType.Click, this.showRanking);
  }

  override onRefresh(): void {
    const { row, status } = this.data;
    const isLocked = status === MiniGameLevelStatus.Locked;
    const isPass = status === MiniGameLevelStatus.Passed;
    this.title.string = `突破第${row.level}关`;
    this.rewards.items = toRecords(row.rewards).map(entity => ({ entity, isPass }));
    this.startBtn.string = isLocked ? '暂未解锁' : '开始关卡';
    this.startBtn.color = isLocked ? BtnColor.GRAY : BtnColor.YELLOW;
    this.startBtn.node.y = isLocked ? 0 : START_Y;
    this.rankBtn.node.active = !isLocked;
  }

  private play(): void {
    const { row, status } = this.data;
    if (status !== MiniGameLevelStatus.Locked) MiniGameModule.Ins.playLevel(row.kind, row.level);
  }

  private showRanking(): void {
    const { kind, level } = this.data.row;
    UIMgr.Ins.open('MiniGameRankPopup', ViewLayerType.Window, { kind, level });
  }
}
