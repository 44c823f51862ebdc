import { entityOf } from '../../battle/formation/board/HeroHeadItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { QualityFrame } from '../../data/Quality';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';

export interface TrialStageData {
  /** Among all, from 0. */
  index: number;
  /** Of whoever leads the enemies; 0 for nobody. */
  code: number;
  selected: boolean;
  hasPass: boolean;
}

/** A stage of a trial, or a floor of a challenge. */
@RegisterClass('HeroTrialStageCell')
export class HeroTrialStageCell extends BaseItem<TrialStageData> {
  @field frame!: GameSprite;
  @field icon!: GameSprite;
  @field number!: GameLabel;
  @field selection!: Node;
  @field passedMark!: Node;
  @field look!: Node;

  override onRefresh(): void {
    const { index, code, selected, hasPass } = this.data;
    const enemy = code ? entityOf({ code, level: 1 }) : undefined;
    this.icon.source = enemy?.icon ?? '';
    this.frame.source = QualityFrame[enemy?.quality ?? 0] ?? '';
    this.number.string = `${index + 1}`;
    this.selection.active = selected;
    this.passedMark.active = hasPass;
    NodeUtil.setGrey(this.look, hasPass);
  }
}
