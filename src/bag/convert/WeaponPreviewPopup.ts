import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { QualityName } from '../../data/Quality';
import { Color } from '../../engine/Color';
import { RichText } from '../../engine/components/RichText';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import type { Magical } from '../../net/records/Magical';
import { levelRow, realmBonus } from '../../treasure/magic/magicRules';
import { sampleMagic } from '../../treasure/magic/sampleMagic';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { attrLines, traitLines } from './attrLines';

interface Args {
  /** The divine weapon that the player would get. */
  itemInfo: ItemEntity;
  /** The one that they would give for it: what it has of its own goes over to the new one. */
  selectedWeapon?: Magical;
}

/** What a divine weapon would be like that the player exchanges for one of theirs. */
@RegisterClass('WeaponPreviewPopup')
export class WeaponPreviewPopup extends PopupView<Args> {
  private readonly icon = this.c('itemIcon', ItemIcon);
  private readonly lb_name = this.c('lb_name', GameLabel);
  private readonly lb_quality = this.c('lb_quality', GameLabel);
  private readonly lb_desc = this.c('lb_desc', GameLabel);
  private readonly attrs = this.c('attrs', RichText);
  private readonly traits = this.c('traits', RichText);
  private readonly hints = this.g('hints');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(): void {
    const { itemInfo, selectedWeapon } = this.args;
    this.icon.loader = itemInfo;
    this.lb_name.string = itemInfo.name;
    this.lb_name.node.color = Color.fromHex(EntityConfigUtil.qualityColor(itemInfo.quality));
    this.lb_quality.string = `品质：${QualityName[itemInfo.quality]?.gradeName ?? ''}`;
    this.lb_desc.string = itemInfo.description;
    this.attrs.string = attrLines(listOf(levelRow(itemInfo.code, 1)?.attrs)).join('<br/>');
    this.traits.node.active = selectedWeapon !== undefined;
    this.hints.active = !selectedWeapon;
    if (!selectedWeapon) return;
    this.traits.string = traitLines(selectedWeapon, realmBonus(selectedWeapon)).join('<br/>');
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(WeaponPreviewPopup, () => {
  const selectedWeapon = sampleMagic();
  return { itemInfo: EntityFactory.Ins.createByType(EntityType.Magic, 110000202)!, selectedWeapon };
});
