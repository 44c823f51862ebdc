import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildOpKind } from '../GuildEnum';
import { GuildModule } from '../GuildModule';
import { GuildPopupBase } from '../GuildPopupBase';
import { GuildProxy } from '../GuildProxy';
import { sampleMembers } from './sampleMembers';

/** Tells what it means to leave the guild. Once the server agrees, `GuildModule` closes all windows of the guild. */
@RegisterClass('GuildQuitPopup')
export class GuildQuitPopup extends GuildPopupBase {
  private readonly cooldownLb = this.c('cooldownLb', GameLabel);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly waysOut = [this.c('closeBtn', ColorBtn), this.c('cancelBtn', ColorBtn)];

  protected override onShow(): void {
    for (const button of this.waysOut) this.listen(button, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, () => {
      GuildProxy.Ins.operate({ opKind: GuildOpKind.Quit, id: GuildModule.Ins.guildInfo?.guild?.id });
    });
  }

  override refresh(): void {
    const cooldown = TimeMgr.Ins.formatDuration(ConfigUtil.getConfig('guildRejoinCooldown'));
    this.cooldownLb.string = `2.退出门派后${cooldown}内无法加入其他门派，新创建门派不受影响`;
  }
}

sampleArgs(GuildQuitPopup, sampleMembers);
