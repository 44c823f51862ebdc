import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';

export interface Chapter {
  island: number;
  name: string;
  isShown: boolean;
}

/** An island in the handbook's contents. A tap turns to its page. */
@RegisterClass('HandBookChapterItem')
export class HandBookChapterItem extends BaseItem<Chapter> {
  @field override touchable = true;
  @field nameLabel!: GameLabel;
  @field chosen!: Node;
  @field redDot!: Node;

  override onRefresh(): void {
    const { island, name, isShown } = this.data;
    const { handbook } = FishingModule.Ins;
    this.nameLabel.string = name;
    this.chosen.active = isShown;
    this.redDot.active = handbook.islandHasNewSpirit(island) || handbook.islandHasActivatable(island);
  }

  override onTouch(): void {
    FishingModule.Ins.emit(FishingModuleEventType.IslandSelected, this.data);
  }
}
