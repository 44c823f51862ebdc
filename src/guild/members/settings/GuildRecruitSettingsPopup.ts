import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { GuildBanner } from '../../GuildBanner';
import { GuildModule } from '../../GuildModule';
import { GuildModuleEventType } from '../../GuildModuleEventType';
import { GuildPopupBase } from '../../GuildPopupBase';
import { GuildProxy } from '../../GuildProxy';
import { allCloths, allEmblems } from '../../join/GuildFlagItem';
import { GuildFlagPages } from '../../join/GuildFlagPages';
import { sampleMembers } from '../sampleMembers';
import { JoinConditions } from './JoinConditions';

/** Who may join the player's guild, and its banner, which is chosen by turning pages: the server alone decides on it. */
@RegisterClass('GuildRecruitSettingsPopup')
export class GuildRecruitSettingsPopup extends GuildPopupBase {
  private readonly banner = this.c('banner', GuildBanner);
  private readonly cloths = this.c('cloths', GuildFlagPages);
  private readonly emblems = this.c('emblems', GuildFlagPages);
  private readonly conditions = this.c('conditions', JoinConditions);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  /** A guild may have a piece that has no page: it keeps it until a page is turned. */
  private chosen = { flagBg: '', flagIcon: '' };

  protected override onInit(): void {
    this.cloths.onTurned = () => this.show({ ...this.chosen, flagBg: this.cloths.chosen });
    this.emblems.onTurned = () => this.show({ ...this.chosen, flagIcon: this.emblems.chosen });
  }

  override onOpen(): void {
    const { flagBg, flagIcon, joinSetting } = GuildModule.Ins.guildInfo?.guild ?? {};
    const cloths = allCloths().map(({ bgRow }) => bgRow!.flagBg);
    const emblems = allEmblems().map(({ iconRow }) => iconRow!.flagIcon);
    this.cloths.setPieces(cloths, flagBg);
    this.emblems.setPieces(emblems, flagIcon);
    this.show({ flagBg: flagBg || this.cloths.chosen, flagIcon: flagIcon || this.emblems.chosen });
    this.conditions.freeJoin = joinSetting?.freeJoin ?? false;
    this.conditions.powerEdt.string = `${joinSetting?.minPower ?? 0}`;
  }

  protected override onShow(): void {
    for (const event of [GuildModuleEventType.FlagChanged, GuildModuleEventType.JoinSettingChanged]) {
      this.listen(GuildModule.Ins, event, () => {
        toast.show('修改成功');
        this.close();
      });
    }
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private show(banner: { flagBg: string; flagIcon: string }): void {
    this.chosen = banner;
    this.banner.show(banner);
  }

  private confirm(): void {
    const { freeJoin, minPower } = this.conditions;
    const { minLevel = 0 } = GuildModule.Ins.guildInfo?.guild?.joinSetting ?? {};
    if (minPower === undefined) {
      toast.show('请输入申请战力');
      return;
    }
    const banner = this.chosen;
    GuildProxy.Ins.setJoinSetting({ joinSetting: { freeJoin, minPower, minLevel }, extraText: '' });
    GuildProxy.Ins.setFlag(banner);
    this.closeIfLost();
  }
}

sampleArgs(GuildRecruitSettingsPopup, sampleMembers);
