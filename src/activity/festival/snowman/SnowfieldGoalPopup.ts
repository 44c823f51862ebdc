import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { RichText } from '../../../engine/components/RichText';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import type { SnowfieldGoalItem, SnowfieldGoalRow } from './SnowfieldGoalItem';
import type { SnowmanGoalArgs } from './SnowmanGoalPopup';
import { sampleSnowmen, sampleSnowmenData } from './sampleSnowmen';
import { goalState, listedFields, type SnowmanConfig, type SnowmanData } from './snowmen';

/** The goals of this field, of those before it and of the next ones. */
@RegisterClass('SnowfieldGoalPopup')
export class SnowfieldGoalPopup extends BaseActPopup<SnowmanConfig, SnowmanData, SnowmanGoalArgs> {
  readonly list = this.c('list', ScrollListView<SnowfieldGoalItem>);
  private readonly lb_time = this.c('lb_time', GameLabel);
  private readonly bestPicture = this.c('bestPicture', GameSprite);
  private readonly bestText = this.c('bestText', RichText);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: SnowmanGoalArgs): void {
    super.refresh(args);
    const { info, data } = this;
    this.startCountdown(this.lb_time);
    if (!info?.config || !data) return;
    const { bestLevel = 0 } = data;
    this.bestPicture.source = bestLevel ? ResPath.extPath('snowman', `${bestLevel}.png`) : '';
    this.bestText.string = `最高已堆出<color=#ffd98a>${bestLevel}</color>级雪人`;
    this.list.updateItems(
      listedFields(info.config, data).map((field): SnowfieldGoalRow => {
        const [id, , rewards, level] = field;
        const status = goalState(field, data);
        return { actId: this.code, id, title: `${id}级雪场目标`, ext: { level }, status, rewards, btnFunc: this.claim };
      }),
    );
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private readonly claim = ({ id, status }: SnowfieldGoalRow): void => {
    if (status === GoodsState.CANGET) {
      this.close();
      this.args.claim(id!);
    } else toast.show(status === GoodsState.RECEIVED ? '已领取' : '未满足条件');
  };
}

sampleArgs(SnowfieldGoalPopup, () => ({
  ...sampleAct(EATYE.Act249, sampleSnowmen, sampleSnowmenData),
  claim() {},
}));
