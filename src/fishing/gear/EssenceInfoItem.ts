import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { QualityNameColor } from '../../data/Quality';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { HeroModule } from '../../hero/HeroModule';
import { HeroTable } from '../../hero/HeroTable';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Fish } from '../../net/records/Fish';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { EssenceQualityStyle } from '../EssenceQualityStyle';
import { SpiritTable } from '../fishingTables';
import { formatAge } from '../formatAge';
import { EssenceGearModule } from './EssenceGearModule';
import { attrsOf } from './jarRules';

/** Everything about one spirit. It fills what the prefab has of these. */
@RegisterClass('EssenceInfoItem')
export class EssenceInfoItem extends BaseComponent {
  @field frame?: GameSprite;
  @field icon?: GameSprite;
  @field nameLabel?: Label;
  @field ageLabel?: Label;
  @field attrLabel?: Label;
  /** On a panel of its own, which goes with it. */
  @field speciesLabel?: Label;
  /** A hero has it in its jar. */
  @field wornMark?: Node;
  @field wearerLabel?: Label;

  /** Without one, or with one that our tables don't know, the cell is empty. */
  set fish(spirit: Fish | undefined) {
    const row = spirit && SpiritTable.get(spirit.code);
    const { name = '', quality = 0, icon, speciesText = '' } = row ?? {};
    const style = EssenceQualityStyle[quality];
    if (this.frame) this.frame.source = style?.frame ?? '';
    if (this.icon) this.icon.source = icon ? ResPath.iconPath(icon) : '';
    write(this.nameLabel, name, style?.color);
    write(this.ageLabel, row ? formatAge(spirit!.age) : '');
    write(this.attrLabel, row ? attrText(spirit!) : '');
    write(this.speciesLabel, speciesText);
    if (this.speciesLabel) this.speciesLabel.node.parent!.opacity = row ? 255 : 0;
    if (this.wornMark) this.wornMark.active = row !== undefined && EssenceGearModule.Ins.isWorn(spirit!.uuid);
    const wearer = row && HeroModule.Ins.getHero(EssenceGearModule.Ins.wearerOf(spirit!.uuid) ?? '');
    const { quality: heroQuality = 0 } = HeroTable.get(wearer?.code ?? 0) ?? {};
    write(this.wearerLabel, wearer ? HeroModule.Ins.heroName(wearer.code) : '', QualityNameColor[heroQuality]);
  }
}

function write(label: Label | undefined, text = '', color?: string): void {
  if (!label) return;
  label.string = text;
  if (color) label.node.color = Color.fromHex(color);
}

function attrText({ attrs }: Fish): string {
  const lines = attrsOf(attrs).map(
    ([id, value]) => `${EntityConfigUtil.attrName(id)}+${EntityConfigUtil.attrText(id, value)}`,
  );
  return lines.join('\n') || '暂无属性';
}
