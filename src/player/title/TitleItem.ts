import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { QualityFrame } from '../../data/Quality';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { SkinState } from '../summoner/SkinState';
import type { WardrobeEntry } from '../summoner/WardrobePanel';
import type { TitleRow } from './TitleTable';

/** A title among those to choose from. */
@RegisterClass('TitleItem')
export class TitleItem extends BaseItem<WardrobeEntry<TitleRow>> {
  @field itemBg!: GameSprite;
  @field icon!: GameSprite;
  @field nameLabel!: Label;
  /** It is worn. */
  @field dress!: Node;
  @field choose!: Node;
  @field redImg!: Node;

  override onRefresh(): void {
    const { row, state, isChosen = false } = this.data;
    const { name, quality, titleIcon } = row;
    this.itemBg.source = QualityFrame[quality] ?? '';
    this.icon.source = ResPath.iconPath(titleIcon);
    this.nameLabel.string = name;
    this.dress.active = state === SkinState.weared;
    this.choose.active = isChosen;
    this.redImg.active = state === SkinState.canActivate;
    for (const { node } of [this.itemBg, this.icon]) NodeUtil.setGrey(node, state === SkinState.locked);
    NodeUtil.setMaterialSwitch(this.icon.node, state === SkinState.canActivate);
  }
}
