import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { isSlotOpen } from '../../../equip/rune/runeSlots';
import { HeroDetailTab } from '../../../hero/detail/HeroDetailTab';
import { HeroStage } from '../../../hero/detail/HeroStage';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';
import { SubViewHost } from '../../../ui/view/SubViewHost';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { TabBar } from '../../../ui/widgets/TabBar';
import { LineupModule } from './LineupModule';
import { LineupModuleEventType } from './LineupModuleEventType';
import { sampleLineup } from './sampleLineup';

interface LineupHeroArgs {
  teamId: number;
  /** The player's own hero. */
  mainUuid: string;
  tab?: HeroDetailTab;
}

const { UpLevel, Equip, Rune } = HeroDetailTab;
const panels = {
  [UpLevel]: { text: '培养', title: '培 养', view: 'HeroGradePanel' },
  [Equip]: { text: '装备', title: '装 备', view: 'HeroEquipPanel' },
};

/** A hero as it stands in a line-up. The player chooses here what it wears there. */
@RegisterClass('LineupHeroPopup')
export class LineupHeroPopup extends PopupView<LineupHeroArgs> {
  override fitToSafeArea = true;
  override popScale = false;
  private readonly stage = new HeroStage();
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly title = this.c('title', GameLabel);
  private readonly host = this.c('host', SubViewHost);
  private readonly tabbar = this.c('tabbar', TabBar);
  private tab: keyof typeof panels = UpLevel;

  protected override onInit(): void {
    this.stage.init(this.g('stage'));
    this.tabbar.onSelect = index => {
      this.choose(index, this.args);
      this.refresh();
    };
  }

  override onOpen(args: LineupHeroArgs): void {
    const tabs = ([UpLevel, Equip] as const).map(index => ({ index, text: panels[index].text }));
    this.tabbar.setData(isSlotOpen(1) ? [...tabs, { index: Rune, text: '符文' }] : tabs);
    this.host.closeView(this.host.getCurrent()?.name ?? ''); // it may show another hero
    this.tab = UpLevel;
    this.choose(args.tab ?? UpLevel, args);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, this.onChanged);
    this.listen(LineupModule.Ins, LineupModuleEventType.LineupChanged, this.onChanged);
  }

  private onChanged(): void {
    this.refresh();
    this.host.getCurrent()?.redraw();
  }

  /** Runes have a window of their own; below it the last panel stays. */
  private choose(index: HeroDetailTab, { teamId, mainUuid: myHeroUuid }: LineupHeroArgs): void {
    if (index in panels) this.tab = index as keyof typeof panels;
    else UIMgr.Ins.open('HeroAttrPopup', ViewLayerType.Window, { teamId, myHeroUuid });
    this.tabbar.select(this.tab, false);
  }

  override refresh(): void {
    const { teamId, mainUuid: myHeroUuid } = this.args;
    const hero = LineupModule.Ins.effectiveHero(teamId, myHeroUuid);
    const { title, view } = panels[this.tab];
    if (hero) this.stage.show(hero);
    this.title.string = title;
    if (!this.host.isOpen(view)) this.host.open(view, { teamId, myHeroUuid });
  }
}

sampleArgs(LineupHeroPopup, () => ({ ...sampleLineup(), tab: Equip }));
