import { RegisterClass } from '../../core/base/RegisterClass';
import { Switch } from '../../data/SwitchKey';
import { isOn } from '../../platform/community/communitySwitches';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { ActArgs } from '../view/ActWindow';
import { SignInPanel } from './SignInPanel';
import { sampleProgress } from './sampleProgress';

@RegisterClass('SignInRewardView')
export class SignInRewardView extends SignInPanel {
  readonly desc = this.c('desc', GameLabel);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    if (isOn(Switch.CommunityLikeGate)) this.desc.string = '每日进入游戏圈并点赞2次，即可完成当日签到';
  }

  protected override onShow(): void {
    super.onShow();
    if (isOn(Switch.CommunityLikeGate)) this.askWhenBack();
  }
}

sampleArgs(SignInRewardView, sampleProgress);
