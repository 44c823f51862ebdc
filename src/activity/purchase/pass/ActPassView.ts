import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { PassWindow } from './PassWindow';
import { samplePass } from './samplePass';

/** A pass in the hall. */
@RegisterClass('ActPassView')
export class ActPassView extends PassWindow(BaseActView) {
  override isFullScreen = true;
  private readonly banner = this.c('banner', GameSprite);
  private readonly title = this.c('title', GameSprite);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);

  /** How the player gets further. */
  protected get tip(): string {
    return `赢得冒险战斗，获得${this.pass.title}的经验`;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const [picture] = this.pass.pictures;
    if (picture) this.banner.source = ResPath.extPath('123', picture);
    this.badge.source = ResPath.iconPath('medal');
    this.setTitleImage(this.title);
    this.lb_tip.string = this.tip;
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.helpBtn, TouchEventType.Click, this.showHelp);
  }

  protected override onJump(): void {
    ActModule.Ins.closeAct(this.code);
    UIMgr.Ins.open('TaskPopup', ViewLayerType.Window);
  }
}

sampleArgs(ActPassView, () => samplePass(EATYE.Act123));
