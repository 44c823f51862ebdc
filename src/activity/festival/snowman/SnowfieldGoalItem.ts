import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import { GoodsState } from '../../../data/GoodsState';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { type ActRewardRow, ActRewardStateItem } from '../../view/ActRewardStateItem';

export interface SnowfieldGoalRow extends ActRewardRow {
  /** Of the snowman that the field asks for. */
  ext: { level: number };
}

@RegisterClass('SnowfieldGoalItem')
export class SnowfieldGoalItem extends ActRewardStateItem<SnowfieldGoalRow> {
  @field picture!: GameSprite;
  @field levelLb!: Label;

  override onRefresh(): void {
    super.onRefresh();
    const { ext, status } = this.data;
    this.picture.source = ResPath.extPath('snowman', `${ext.level}.png`);
    this.levelLb.string = `Lv.${ext.level}`;
    NodeUtil.setMaterialSwitch(this.node, status === GoodsState.RECEIVED);
  }

  protected override showButton(): void {
    super.showButton();
    if (this.data.status === GoodsState.CANGET) this.btn.color = BtnColor.BLUE;
  }
}
