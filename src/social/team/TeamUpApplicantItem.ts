import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { field } from '../../engine/fields';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpPersonItem } from './TeamUpPersonItem';

/** Somebody who has applied to the player's team. */
@RegisterClass('TeamUpApplicantItem')
export class TeamUpApplicantItem extends TeamUpPersonItem {
  @field yesBtn!: ColorBtn;
  @field noBtn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.yesBtn, TouchEventType.Click, () => {
      TeamUpModule.Ins.agreeApply(this.data.teamType, this.data.player.roleId);
    });
    this.listen(this.noBtn, TouchEventType.Click, () => {
      TeamUpModule.Ins.refuseApply(this.data.teamType, this.data.player.roleId);
    });
  }
}
