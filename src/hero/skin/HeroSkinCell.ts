import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { Quality, QualityFrame } from '../../data/Quality';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { HeroModelRow } from '../HeroModelTable';
import { gradeWord } from './gradeWord';

/** A look that can be chosen. */
export interface LookEntry {
  look: HeroModelRow;
  /** What everybody begins with. */
  isClassic: boolean;
  isSelected?: boolean;
  isWorn?: boolean;
  isOwned?: boolean;
  /** The player doesn't have it, but can pay for it. */
  canUnlock?: boolean;
}

/** One of the looks to choose from. Those that the player doesn't have are grey, or dark when they could have them. */
@RegisterClass('HeroSkinCell')
export class HeroSkinCell extends BaseItem<LookEntry> {
  @field frame!: GameSprite;
  @field headIcon!: GameSprite;
  @field nameLabel!: Label;
  @field gradeLabel!: Label;
  @field wornMark!: Node;
  @field selectMark!: Node;
  @field redDot!: Node;

  override onRefresh(): void {
    const { look, isClassic, isSelected = false, isWorn = false, isOwned = true, canUnlock = false } = this.data;
    this.frame.source = QualityFrame[isClassic ? Quality.White : look.grade] ?? '';
    this.headIcon.source = ResPath.iconPath(look.skinIcon);
    this.nameLabel.string = look.name;
    this.gradeLabel.string = gradeWord(look, isClassic);
    this.wornMark.active = isWorn;
    this.selectMark.active = isSelected;
    this.redDot.active = canUnlock;
    for (const { node } of [this.frame, this.headIcon]) {
      NodeUtil.setGrey(node, !isOwned && !canUnlock);
      NodeUtil.setMaterialSwitch(node, !isOwned && canUnlock);
    }
  }
}
