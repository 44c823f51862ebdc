import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { HeroModule } from '../../hero/HeroModule';
import { sampleHeroes } from '../../hero/sampleHeroes';
import type { Fish } from '../../net/records/Fish';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { betterSpirit } from '../betterSpirit';
import { SpiritKind } from '../FishingEnum';
import { SpiritKindTable } from '../fishingTables';
import { EssenceChooseItem, type JarChoice } from './EssenceChooseItem';
import { EssenceGearModule } from './EssenceGearModule';
import { EssenceGearModuleEventType } from './EssenceGearModuleEventType';
import { kindOf } from './jarRules';
import { sampleJars } from './sampleJars';
import { isTaken, levelOfJar, putIntoJar, type ShownJar, spiritsInJar, takeOutOfJar } from './shownJar';

interface EssenceChooseArgs extends ShownJar {
  /** `SpiritKind` */
  kind: number;
  /** Among the places for that kind, from 1. */
  pos: number;
}

/** The player chooses a spirit for a place in a hero's jar. */
@RegisterClass('EssenceChoosePopup')
export class EssenceChoosePopup extends PopupView<EssenceChooseArgs> {
  private readonly current = this.g('current');
  private readonly currentItem = this.c('currentSpirit', EssenceChooseItem);
  private readonly currentKind = this.c('currentKind', GameLabel);
  private readonly owned = this.c('owned', GameLabel);
  private readonly list = this.c('spirits', ScrollListView<EssenceChooseItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(EssenceGearModule.Ins, EssenceGearModuleEventType.GearChanged, this.refresh);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const jar = this.args;
    const { kind, pos } = jar;
    const worn = spiritsInJar(jar).find(spirit => spirit.pos === pos && kindOf(spirit) === kind);
    const free = EssenceGearModule.Ins.spiritsOfKind(kind).filter(({ uuid }) => !isTaken(jar, uuid));
    const { name = '' } = SpiritKindTable.get(kind) ?? {};
    this.current.active = worn !== undefined;
    this.currentKind.string = name;
    if (worn) this.currentItem.data = this.choice(worn, takeOutOfJar);
    this.owned.string = `拥有${name}：${free.length}`;
    this.list.updateItems(free.sort(betterSpirit).map(spirit => this.choice(spirit, putIntoJar)));
  }

  private choice(spirit: Fish, act: typeof putIntoJar): JarChoice {
    const { args: jar } = this;
    const choose = () => {
      act(jar, jar.kind, jar.pos, spirit.uuid);
      this.close();
    };
    return { spirit, level: levelOfJar(jar), choose };
  }
}

sampleArgs(EssenceChoosePopup, () => {
  sampleHeroes();
  sampleJars();
  return { heroUuid: HeroModule.Ins.placedHeroes()[0]!.uuid, kind: SpiritKind.Small, pos: 1 };
});
