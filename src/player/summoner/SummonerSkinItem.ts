import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { Quality, QualityFrame, QualityName, QualityNameColor } from '../../data/Quality';
import type { SummonerSkinRow } from '../../data/tables/SummonerSkinTable';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { HeroModelTable } from '../../hero/HeroModelTable';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { SkinState } from './SkinState';
import type { WardrobeEntry } from './WardrobePanel';

/** A skin on its hanger: the whole figure in it. */
@RegisterClass('SummonerSkinItem')
export class SummonerSkinItem extends BaseItem<WardrobeEntry<SummonerSkinRow>> {
  @field itemBg!: GameSprite;
  @field icon!: GameSprite;
  @field nameLabel!: Label;
  @field gradeLabel!: Label;
  @field wornMark!: Node;
  @field selectMark!: Node;
  @field redImg!: Node;

  override onRefresh(): void {
    const { row, state, isChosen = false } = this.data;
    const { code, quality, defaultSkin } = row;
    const look = HeroModelTable.get(code);
    this.itemBg.source = QualityFrame[quality] ?? '';
    this.icon.source = ResPath.iconPath(look?.picture);
    this.nameLabel.string = look?.name ?? '';
    this.gradeLabel.string = defaultSkin ? '经典' : (QualityName[quality]?.gradeName ?? '');
    this.gradeLabel.node.color = Color.fromHex(QualityNameColor[defaultSkin ? Quality.White : quality] ?? '#ffffff');
    this.wornMark.active = state === SkinState.weared;
    this.selectMark.active = isChosen;
    this.redImg.active = state === SkinState.canActivate;
    for (const { node } of [this.itemBg, this.icon, this.gradeLabel]) {
      NodeUtil.setGrey(node, state === SkinState.locked);
      NodeUtil.setMaterialSwitch(node, state === SkinState.canActivate);
    }
  }
}
