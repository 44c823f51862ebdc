import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { TalismanMilestoneRow } from './TalismanMilestoneTable';
import { TalismanModule } from './TalismanModule';
import { TalismanModuleEventType } from './TalismanModuleEventType';

interface TalismanBoxData {
  cfg: TalismanMilestoneRow;
  index: number;
  selected: boolean;
}

/** A milestone as a box. */
@RegisterClass('TalismanBoxCell')
export class TalismanBoxCell extends BaseItem<TalismanBoxData> {
  @field picture!: GameSprite;
  @field countLabel!: Label;
  @field ready!: Node;
  @field chosen!: Node;
  override touchable = true;

  override onRefresh(): void {
    const { cfg, selected } = this.data;
    const points = cfg.consume?.entites.first();
    const have = points?.hasNum ?? 0;
    this.picture.source = points?.icon ?? '';
    this.countLabel.string = `x${have}`;
    this.ready.active = have >= (points?.num ?? 0);
    this.chosen.active = selected;
  }

  override onTouch(): void {
    TalismanModule.Ins.emit(TalismanModuleEventType.BoxClicked, this.data.index);
  }
}
