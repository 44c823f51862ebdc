import { attrLines, noteLine } from '../bag/convert/attrLines';
import { GearRowItem } from '../bag/convert/GearRowItem';
import { RegisterClass } from '../core/base/RegisterClass';
import { listOf } from '../core/base/readJson';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { NumFormat } from '../core/text/NumFormat';
import { EntityType } from '../data/EntityType';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import type { ToyRecord } from '../net/records/ToyRecord';
import { UIMgr } from '../ui/view/UIMgr';
import { ToyTable } from './toyTables';

/** The window about the treasure opens with this. */
export interface ToyChoice {
  toyInfo: ToyRecord;
  targetHero: string;
  isNotShowBaptize: boolean;
  /** The line-up in which the hero shall wear it. */
  teamId?: number;
}

/** A treasure that a hero could wear. A tap tells everything about it. */
@RegisterClass('ToyChoiceItem')
export class ToyChoiceItem extends GearRowItem<ToyChoice> {
  @field numLabel!: Label;

  override onRefresh(): void {
    const { toyInfo } = this.data;
    const { code, num, level, randomAttrs } = toyInfo;
    const lines = attrLines(listOf(ToyTable.get(code)?.baseAttrs));
    if (randomAttrs?.length) lines.push(noteLine('洗炼属性', `${randomAttrs.length}条`));
    if (level > 1) lines.push(noteLine('铸魂', `Lv.${level}`));
    this.showGear(EntityType.Toy, toyInfo, lines);
    this.numLabel.string = NumFormat.formatNum(num, '拥有：');
  }

  override onEnable(): void {
    super.onEnable();
    this.icon.touchEnabled = false;
  }

  override onTouch(): void {
    UIMgr.Ins.open('ToyDetailPopup', ViewLayerType.Window, this.data);
  }
}
