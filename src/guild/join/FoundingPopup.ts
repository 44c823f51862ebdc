import { readJson } from '../../core/base/readJson';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { toast } from '../../core/open/toast';
import { FeatureId } from '../../data/FeatureId';
import { EditBox } from '../../engine/components/EditBox';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { GuildModule } from '../GuildModule';
import { GuildModuleEventType } from '../GuildModuleEventType';
import { GuildPopupBase } from '../GuildPopupBase';
import { longestNotice, randomDeclaration, randomGuildName } from '../guildTexts';

/** Base of windows that found a guild: its name, its declaration and the price. What the player has written stays. */
export abstract class FoundingPopup extends GuildPopupBase {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly nameEdt = this.c('nameEdt', EditBox);
  private readonly random_name_btn = this.c('random_name_btn', ColorBtn);
  private readonly noticeEdt = this.c('noticeEdt', EditBox);
  private readonly costIcon = this.c('costIcon', GameSprite);
  private readonly costLb = this.c('costLb', GameLabel);
  protected readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.random_name_btn, TouchEventType.Click, () => {
      this.nameEdt.string = randomGuildName();
    });
    this.listen(GuildModule.Ins, GuildModuleEventType.GuildCreated, () => {
      toast.show('创建成功');
      GuildModule.Ins.requestBase();
      this.close(true);
    });
    // one that the player had asked may have let them in meanwhile
    this.listen(GuildModule.Ins, GuildModuleEventType.BaseInfoLoaded, () => {
      if (GuildModule.Ins.isInGuild()) this.close(true);
    });
  }

  protected showForm(): void {
    this.noticeEdt.placeholder = `请输入门派宣言（${longestNotice()}字以内）`;
    this.nameEdt.string ||= randomGuildName();
    this.noticeEdt.string ||= randomDeclaration();
    const [kind = 0, code = 0, num = 0] = priceOfGuild();
    this.costIcon.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    this.costLb.string = String(num);
  }

  /** Why that can't be a guild's name and declaration. */
  protected refusal(): string | undefined {
    if (!this.nameEdt.string) return '名称不能为空';
    if (!this.noticeEdt.string) return '宣言不能为空';
    return this.noticeEdt.string.length > longestNotice() ? `宣言字数不得超过${longestNotice()}个` : undefined;
  }

  protected requestWith(banner: { flagBg: string; flagIcon: string }) {
    const { needLevel = 0 } = FunctionOpenMgr.Ins.checkOpen(FeatureId.Guild, false).ext;
    return {
      name: this.nameEdt.string,
      notice: this.noticeEdt.string,
      ...banner,
      joinSetting: { freeJoin: false, minPower: 0, minLevel: needLevel },
      extraText: ConfigUtil.getConfig<string>('guildCreateExtraText') ?? '',
    };
  }
}

function priceOfGuild(): readonly number[] {
  return readJson<number[][]>(ConfigUtil.getConfig<string>('guildCreateCost'), 'The price of a guild')?.[0] ?? [];
}
