import { BaseComponent } from '../core/base/BaseComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import { ResPath } from '../core/res/ResPath';
import { QualityColor, QualityFrame } from '../data/Quality';
import { Color } from '../engine/Color';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import type { GameSprite } from '../ui/widgets/GameSprite';
import { FishingModule } from './FishingModule';
import { TackleTable } from './fishingTables';

/** One of the player's tackle pieces, by its code. */
@RegisterClass('TackleSlotItem')
export class TackleSlotItem extends BaseComponent {
  @field equipBg!: GameSprite;
  @field icon!: GameSprite;
  @field levelLabel?: Label;
  @field nameLabel?: Label;

  /** A piece that the player lacks changes nothing. */
  set data(code: number) {
    const row = TackleTable.get(code);
    const piece = FishingModule.Ins.tackle.pieces.find(each => each.code === code);
    if (!row || !piece) return;
    const { name: levelName = '', quality = 0 } = FishingModule.Ins.tackle.rowOf(piece) ?? {};
    this.equipBg.source = QualityFrame[quality] ?? '';
    this.icon.source = ResPath.iconPath(row.icon);
    if (this.levelLabel) this.levelLabel.string = levelName;
    if (!this.nameLabel) return;
    this.nameLabel.string = row.name;
    this.nameLabel.node.color = Color.fromHex(QualityColor[quality] ?? '#ffffff');
  }
}
