import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { NumFormat } from '../../core/text/NumFormat';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { HeroSpine } from '../../hero/model/HeroSpine';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import type { TowerFloorRow } from './towerTables';

export interface TowerFloorData {
  itemKey: string;
  /** The colour of the tower. */
  look: string;
  /** A stretch of floors stands on a plinth, and ends in a terrace with the box of its last floor. */
  part: 'terrace' | 'storey' | 'plinth';
  row?: TowerFloorRow;
  isPassed?: boolean;
  box?: 'closed' | 'waiting' | 'opened';
  /** The player wants to know who waits there, or what is in the box. */
  onTap?(): void;
}

/** How the chest stands there. */
const chestActions = { closed: 'jingzhi', waiting: 'daiji', opened: 'loop' } as const;

/** A piece of a tower. */
@RegisterClass('TowerFloorCell')
export class TowerFloorCell extends BaseItem<TowerFloorData> {
  @field picture!: GameSprite;
  @field storey!: Node;
  @field floorName!: GameLabel;
  @field power!: GameLabel;
  @field model!: HeroSpine;
  @field passedMark!: Node;
  @field infoBtn!: ColorBtn;
  @field boxBtn!: ColorBtn;
  @field chest!: SpinePlayer;

  override onEnable(): void {
    super.onEnable();
    for (const button of [this.infoBtn, this.boxBtn]) {
      this.listen(button, TouchEventType.Click, () => this.data.onTap?.());
    }
  }

  override onRefresh(): void {
    const { look, part, row, isPassed = false, box } = this.data;
    this.picture.source = ResPath.uiPath(`tower/${part}_${look}${isPassed ? '_passed' : ''}`);
    this.storey.active = part === 'storey';
    this.boxBtn.node.active = box !== undefined;
    if (box) this.chest.play(chestActions[box], true);
    if (!row || part !== 'storey') return;
    this.floorName.string = row.name;
    this.power.string = NumFormat.formatNum(row.power, '战力：');
    this.passedMark.active = isPassed;
    this.infoBtn.isGrey = isPassed;
    this.model.node.active = !isPassed;
    this.model.code = (row.models ?? row.monster1)?.[0] ?? 0;
  }
}
