import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { DurationFormat } from '../../../core/time/DurationFormat';
import { ServerClock } from '../../../core/time/ServerClock';
import { Color } from '../../../engine/Color';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { FIGHT } from '../championshipClock';
import { HighPVPModule } from '../HighPVPModule';
import { HighPVPModuleEventType } from '../HighPVPModuleEventType';
import { type KnockoutEvening, ScheduleStateType } from './knockoutEvenings';

const { unOpen, openIng, pass } = ScheduleStateType;

const looks = {
  [pass]: { text: '已结束', color: Color.fromHex('#f13758') },
  [openIng]: { text: '进行中', color: Color.fromHex('#6cffa3') },
  [unOpen]: { text: '未开始', color: Color.fromHex('#6cffa3') },
};

const dateOf = (time: number) => DurationFormat.formatTime(ServerClock.Ins.toZone(time) * 1000, 'M月d日');

/** An evening of the knockout; a tap leads to its matches. */
@RegisterClass('HighPVPCurBattleScheduleItemComp')
export class HighPVPCurBattleScheduleItemComp extends BaseItem<KnockoutEvening> {
  @field nameLb!: GameLabel;
  @field stateLb!: GameLabel;
  @field dateLb!: GameLabel;
  @field bg!: GameSprite;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.getComponent(ScaleButton), TouchEventType.Click, this.openBracket);
  }

  override onRefresh(): void {
    const { name, picture, start, state } = this.data;
    this.nameLb.string = name;
    this.bg.source = picture;
    this.dateLb.string = start ? `${dateOf(start)} ${FIGHT}:00` : '';
    this.stateLb.string = start ? looks[state].text : '';
    this.stateLb.node.color = looks[state].color;
    NodeUtil.setGrey(this.bg.node, state === unOpen);
  }

  private openBracket(): void {
    const { stage, state, isTop } = this.data;
    const { ShowOverview } = HighPVPModuleEventType;
    if (isTop) HighPVPModule.Ins.emit(ShowOverview);
    else if (state === unOpen) toast.show('比赛尚未开始');
    else HighPVPModule.Ins.emit(ShowOverview, stage);
  }
}
