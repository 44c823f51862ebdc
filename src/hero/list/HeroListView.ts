import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { BagProxy } from '../../bag/BagProxy';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import type { Hero } from '../../net/records/Hero';
import type { SReward } from '../../net/records/SReward';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ClassTabs } from '../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { sampleHeroes } from '../sampleHeroes';
import type { HeroListCell } from './HeroListCell';
import { canCompose, type HeroEntry, heroEntries } from './heroEntries';
import { sortedHeroes } from './heroOrder';

/** All heroes of the player, and those whom they could have. */
@RegisterClass('HeroListView')
export class HeroListView extends View {
  override isFullScreen = true;
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<HeroListCell>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** Of all classes. */
  private heroes: readonly Hero[] = [];

  protected override onInit(): void {
    this.classes.onSelect = () => {
      this.list.items = this.entries;
    };
    this.list.addClickHandler((_, _index, entry) => this.onTap(entry!));
  }

  override onOpen(): void {
    this.classes.reset();
    this.list.items = []; // begins at its top
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, () => this.refresh());
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.showEntries);
    this.listen(BagModule.Ins, BagModuleEventType.Composed, this.onComposed);
  }

  override refresh(): void {
    const { heroes, canGrow } = HeroModule.Ins;
    this.heroes = sortedHeroes(heroes, { first: canGrow });
    this.showEntries();
  }

  private get entries(): HeroEntry[] {
    return heroEntries(this.heroes, heroClass => this.classes.shows(heroClass));
  }

  private showEntries(): void {
    this.list.updateItems(this.entries);
  }

  /** The hero's window pages through all heroes, whatever class is chosen here. */
  private onTap({ hero, fragment }: HeroEntry): void {
    if (hero) UIMgr.Ins.open('HeroDetailView', ViewLayerType.Window, { hero, heroList: this.heroes });
    else if (canCompose(fragment)) BagProxy.Ins.compose({ code: fragment.code, num: 1 }, [{ noPopup: true }]);
    else toast.show('碎片不足');
  }

  private onComposed(_: BagModule, [{ rewardInfo }]: [{ rewardInfo?: SReward }]): void {
    const code = rewardInfo?.heros?.[0]?.code;
    if (code) UIMgr.Ins.open('ObtainPopup', ViewLayerType.Window, { code });
  }
}

/** One who isn't there yet can be composed, another one lacks fragments. */
function sampleList(): void {
  sampleHeroes();
  HeroModule.Ins.removeHero('110');
  const items = [30800110, 30800001].map((code, i) => ({ code, uuid: `${code}`, num: 20 - 16 * i }));
  BagModule.Ins.setAll(items);
}

sampleArgs(HeroListView, () => void sampleList());
