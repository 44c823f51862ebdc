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
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';
import { SpiritKindTable } from '../fishingTables';
import { EssenceChooseItem, type JarChoice } from './EssenceChooseItem';
import { EssenceGearModule } from './EssenceGearModule';
import { EssenceGearModuleEventType } from './EssenceGearModuleEventType';
import { EssenceGearProxy } from './EssenceGearProxy';
import { sampleJars } from './sampleJars';

interface EssenceChooseArgs {
  heroUuid: string;
  /** `SpiritKind` */
  kind: number;
  /** Among the places for that kind, from 1. */
  pos: number;
}

/** Heights of the list. */
const BELOW_CURRENT = 570;
const ALONE = 785;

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
    this.listen(FishingModule.Ins, FishingModuleEventType.SpiritsChanged, this.refresh);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { heroUuid, kind, pos } = this.args;
    const jars = EssenceGearModule.Ins;
    const worn = FishingModule.Ins.getFish(jars.slotAt(heroUuid, kind, pos)?.uuid ?? '');
    const free = jars.spiritsOfKind(kind).filter(({ uuid }) => !jars.isWorn(uuid));
    const { name = '' } = SpiritKindTable.get(kind) ?? {};
    this.current.active = worn !== undefined;
    this.currentKind.string = name;
    this.list.node.height = worn ? BELOW_CURRENT : ALONE;
    if (worn) {
      this.currentItem.data = this.choice(worn, fishUuid => EssenceGearProxy.Ins.takeOff({ heroUuid, fishUuid }));
    }
    this.owned.string = `拥有${name}：${free.length}`;
    this.list.updateItems(
      free
        .sort(betterSpirit)
        .map(spirit => this.choice(spirit, fishUuid => EssenceGearProxy.Ins.wear({ heroUuid, fishUuid, pos }))),
    );
  }

  private choice(spirit: Fish, act: (uuid: string) => void): JarChoice {
    const choose = () => {
      act(spirit.uuid);
      this.close();
    };
    return { spirit, level: EssenceGearModule.Ins.getHeroGear(this.args.heroUuid).level, choose };
  }
}

sampleArgs(EssenceChoosePopup, () => {
  sampleHeroes();
  sampleJars();
  return { heroUuid: HeroModule.Ins.placedHeroes()[0]!.uuid, kind: SpiritKind.Small, pos: 1 };
});
