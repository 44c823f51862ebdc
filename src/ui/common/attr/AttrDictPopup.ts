import { RegisterClass } from '../../../core/base/RegisterClass';
import { Dictionary } from '../../../core/collections/Dictionary';
import { field } from '../../../engine/fields';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { BaseItem } from '../../list/BaseItem';
import { ScrollListView } from '../../list/ScrollListView';
import { PopupView } from '../../view/PopupView';
import { sampleArgs } from '../../view/samples';
import type { GameLabel } from '../../widgets/GameLabel';

@RegisterClass('AttrDictRow')
export class AttrDictRow extends BaseItem<{ id: number; value: number }> {
  @field nameLabel!: GameLabel;
  @field valueLabel!: GameLabel;

  override onRefresh(): void {
    const { id, value } = this.data;
    this.nameLabel.string = EntityConfigUtil.attrName(id);
    this.valueLabel.string = `+${EntityConfigUtil.attrText(id, value)}`;
  }
}

/** What several things give together, by attribute. */
@RegisterClass('AttrDictPopup')
export class AttrDictPopup extends PopupView<{ attrDic: Dictionary<number, number> }> {
  private readonly list = this.c('attrs', ScrollListView<AttrDictRow>);

  override refresh(): void {
    const rows: AttrDictRow['data'][] = [];
    this.args.attrDic.foreach((id, value) => rows.push({ id, value }));
    this.list.items = rows;
  }
}

sampleArgs(AttrDictPopup, () => ({
  attrDic: new Dictionary<number, number>().add(1, 123400).add(2, 4567).add(501, 1250),
}));
