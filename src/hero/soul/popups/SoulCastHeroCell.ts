/*
 * Draws one hero in the selection: icon, name in the colour of its quality, stage and tick. The
 * stage is asked of SoulCastModule at each refresh, while the choice comes in with the data, so
 * the list has to be given new data when another hero is chosen.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { EntityType } from '../../../data/EntityType';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { Hero } from '../../../net/records/Hero';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { HeroGrowthRule } from '../../growth/HeroGrowthRule';
import { HeroModule } from '../../HeroModule';
import { SoulCastModule } from '../SoulCastModule';
import { SoulCastState } from '../SoulCastState';

/**
 * The cell doesn't decide on the choice itself; the popup sets it for each hero when it fills the
 * list.
 */
export interface CastCandidate {
  hero: Hero;
  isChosen: boolean;
}

@RegisterClass('SoulCastHeroCell')
export class SoulCastHeroCell extends BaseItem<CastCandidate> {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  /** Realm and element: 2-3. */
  @field stageLabel!: Label;
  @field check!: Node;

  override onRefresh(): void {
    const { hero, isChosen } = this.data;
    const { code, uuid } = hero;
    const stage = SoulCastModule.Ins.stageOf(uuid);
    this.icon.data = { kind: EntityType.Hero, code, uuid };
    // Without a known name only the grade text is left.
    this.nameLabel.string = (HeroModule.Ins.heroName(code) ?? '') + HeroGrowthRule.gradeText(hero);
    this.nameLabel.node.color = Color.fromHex(HeroGrowthRule.qualityColor(code));
    // realmOf counts from 0 and gets 1 added, castOf is shown as it is: realm 1 and cast 3 read
    // "2-3". A hero at stage 0 shows nothing.
    this.stageLabel.string = stage ? `${SoulCastState.realmOf(stage) + 1}-${SoulCastState.castOf(stage)}` : '';
    this.check.active = isChosen;
    NodeUtil.setMaterialSwitch(this.icon.node, isChosen);
  }
}
