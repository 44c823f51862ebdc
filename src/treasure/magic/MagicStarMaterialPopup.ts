import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import type { Magical } from '../../net/records/Magical';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { keysOf } from '../materialKeys';
import { MagicModule } from './MagicModule';
import { MagicModuleEventType } from './MagicModuleEventType';
import type { MagicMaterial, MagicStarMaterialItem } from './MagicStarMaterialItem';
import { isWearable, suitsStar } from './magicRules';
import { sampleMagic } from './sampleMagic';

interface Args {
  /** Whose star it is for. */
  magicInfo: Magical;
  needNum: number;
  /** Keys of what is chosen already. */
  chosen: readonly string[];
  /** `last` is what the player has added last, if anything. */
  onConfirm(chosen: readonly string[], last: Magical | undefined): void;
}

/** The player chooses what a star takes: other weapons of the same name, or what stands for them. */
@RegisterClass('MagicStarMaterialPopup')
export class MagicStarMaterialPopup extends PopupView<Args> {
  private readonly countLabel = this.c('countLabel', GameLabel);
  private readonly list = this.c('materials', ScrollListView<MagicStarMaterialItem>);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private chosen = new Set<string>();
  private last?: Magical;

  override onOpen({ chosen }: Args): void {
    this.chosen = new Set(chosen);
    this.last = undefined;
    this.list.items = [];
  }

  protected override onShow(): void {
    this.listen(MagicModule.Ins, MagicModuleEventType.WeaponsChanged, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
  }

  override refresh(): void {
    const materials = this.listMaterials();
    const there = new Set(materials.map(({ key }) => key));
    for (const key of this.chosen) if (!there.has(key)) this.chosen.delete(key);
    this.list.updateItems(materials);
    this.countLabel.string = `已选择：${this.chosen.size}/${this.args.needNum}`;
  }

  /** What stands for any weapon comes first, and what was grown comes last. */
  private listMaterials(): MagicMaterial[] {
    const { magicInfo: weapon } = this.args;
    const isListed = (other: Magical) => other.uuid !== weapon.uuid && !other.heroUuid && suitsStar(weapon, other);
    const rank = (other: Magical) => Number(isWearable(other)) * 2 + Number(!other.fresh);
    const others = MagicModule.Ins.weapons.filter(isListed).sort((a, b) => rank(a) - rank(b) || a.code - b.code);
    return others.flatMap(magicInfo =>
      keysOf(magicInfo).map(key => {
        return { key, magicInfo, selected: this.chosen.has(key), locked: !magicInfo.fresh, onClick: this.choose };
      }),
    );
  }

  private readonly choose = (key: string, weapon: Magical): void => {
    DoubleTap.Ins.noteTurn();
    if (!weapon.fresh) toast.show('培养过的神兵不能作为材料');
    else if (this.chosen.delete(key)) this.refresh();
    else if (this.chosen.size >= this.args.needNum) toast.show('数量已足够');
    else {
      this.chosen.add(key);
      this.last = weapon;
      this.refresh();
    }
  };

  private confirm(): void {
    if (this.chosen.size < this.args.needNum) {
      toast.show('材料数量不足');
      return;
    }
    this.args.onConfirm([...this.chosen], this.last);
    this.close();
  }
}

sampleArgs(MagicStarMaterialPopup, () => {
  sampleMagic();
  const magicInfo = MagicModule.Ins.getWeapon('worn')!;
  return { magicInfo, needNum: 3, chosen: ['gem#1'], onConfirm() {} };
});
