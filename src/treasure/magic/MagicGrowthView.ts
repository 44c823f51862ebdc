import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { FeatureId } from '../../data/FeatureId';
import type { Magical } from '../../net/records/Magical';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { askWhenSettled } from '../../ui/view/askWhenSettled';
import { PopupView } from '../../ui/view/PopupView';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { growthTabsOf, MagicGrowthTab } from './growthTabs';
import { MagicModule } from './MagicModule';
import { MagicModuleEventType } from './MagicModuleEventType';
import { MagicResetPopup } from './MagicResetPopup';
import { sampleMagic } from './sampleMagic';

interface Args {
  magicInfo: Magical;
  tab?: MagicGrowthTab;
}

/** 培养: what the player can do for a divine weapon, under tabs. */
@RegisterClass('MagicGrowthView')
export class MagicGrowthView extends PopupView<Args> {
  private readonly title = this.c('title', GameLabel);
  private readonly tabbar = this.c('tabbar', TabBar);
  private readonly host = this.c('host', SubViewHost);
  private readonly resetBtn = this.c('resetBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private tab = MagicGrowthTab.UpLevel;

  protected override onInit(): void {
    this.tabbar.onSelect = tab => {
      this.tab = tab;
      this.showTab();
    };
  }

  /** The tab's own view begins anew with another weapon. */
  override onOpen({ tab = MagicGrowthTab.UpLevel }: Args): void {
    this.tab = tab;
    this.host.closeView(this.host.getCurrent()?.name ?? '');
  }

  override refresh(): void {
    this.showTab();
  }

  protected override onShow(): void {
    this.listen(MagicModule.Ins, MagicModuleEventType.WeaponsChanged, this.onWeaponsChanged);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.resetBtn, TouchEventType.Click, () => askWhenSettled(() => this.reset()));
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.Magical });
    });
  }

  private get weapon(): Magical {
    const { magicInfo } = this.args;
    return MagicModule.Ins.getWeapon(magicInfo.uuid) ?? magicInfo;
  }

  private onWeaponsChanged(): void {
    if (MagicModule.Ins.getWeapon(this.args.magicInfo.uuid)) this.showTab();
    else this.close();
  }

  /** A weapon without that tab shows its first one. */
  private showTab(): void {
    const { uuid, code, heroUuid } = this.weapon;
    const tabs = growthTabsOf(code);
    const current = tabs.find(({ index }) => index === this.tab) ?? tabs[0]!;
    this.tab = current.index;
    this.title.string = current.title;
    this.tabbar.selectedIndex = current.index;
    this.tabbar.setData(tabs);
    tabs.forEach(({ hasDot }, i) => {
      this.tabbar.items[i]!.redDot.active = heroUuid !== '' && hasDot(uuid);
    });
    if (!this.host.isOpen(current.view)) this.host.open(current.view, { magicInfo: this.weapon });
  }

  private reset(): void {
    const { uuid, fresh } = this.weapon;
    if (fresh) toast.show('该神兵尚未培养，无需重置');
    else UIMgr.Ins.open(MagicResetPopup, ViewLayerType.Window, { uuid });
  }
}

sampleArgs(MagicGrowthView, () => {
  sampleMagic();
  return { magicInfo: MagicModule.Ins.getWeapon('begun')! };
});
