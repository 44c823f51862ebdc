import { RegisterClass } from '../../core/base/RegisterClass';
import { Dictionary } from '../../core/collections/Dictionary';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { QualityNameColor } from '../../data/Quality';
import { Color } from '../../engine/Color';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { AttrRow, HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { type NoteArgs, NotePopup } from '../../ui/view/NotePopup';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpiritTable } from '../fishingTables';
import { formatAge } from '../formatAge';
import { sampleSpirits } from '../sampleFishing';

interface Args extends NoteArgs {
  code: number;
  /** What it gives to a hero. */
  attrs?: Dictionary<number, number>;
  /** What a soul jar adds to that. */
  addAttr?: Dictionary<number, number>;
  age?: number;
  /** Of the oldest one that the player has ever caught; it is told in place of `age`. */
  bestAge?: number;
}

/** A note beside a spirit's icon: what it is, and what it gives. */
@RegisterClass('SpiritDetailPopup')
export class SpiritDetailPopup extends NotePopup<Args> {
  private readonly ground = this.c('ground', GameSprite);
  private readonly icon = this.c('spirit', ItemIcon);
  private readonly nameLabel = this.c('lb_name', GameLabel);
  private readonly kindLabel = this.c('lb_kind', GameLabel);
  private readonly ageLabel = this.c('lb_size', GameLabel);
  private readonly desc = this.c('lb_desc', GameLabel);
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  protected override onShow(): void {
    super.onShow();
    this.listen(this.confirmBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { code, attrs } = this.args;
    const row = SpiritTable.get(code);
    if (!row) {
      this.close();
      return;
    }
    const { name, quality, speciesText, desc } = row;
    this.ground.source = `ui/fishing/catch_${quality}`;
    this.icon.loader = EntityFactory.Ins.createByType(EntityType.Fish, code);
    this.nameLabel.string = name;
    this.nameLabel.node.color = Color.fromHex(QualityNameColor[quality] ?? '#ffffff');
    this.kindLabel.string = `种类：${speciesText}`;
    this.ageLabel.string = ageText(this.args);
    this.desc.string = desc;
    this.attrs.node.active = attrs !== undefined;
    this.attrs.items = attrRows(this.args);
    this.place();
  }
}

function ageText({ age, bestAge }: Args): string {
  if (bestAge !== undefined) return `历史最高记录：${formatAge(bestAge)}`;
  return age === undefined ? '' : `妖龄：${formatAge(age)}`;
}

function attrRows({ attrs, addAttr }: Args): AttrRow[] {
  const rows: AttrRow[] = [];
  attrs?.foreach((kind, value) => {
    rows.push({ kind, value, toFixed: 2, shortNum: true, extraValue: addAttr?.getByKey(kind), extraPrefix: '+' });
  });
  return rows;
}

sampleArgs(SpiritDetailPopup, () => {
  const { code, attrs, age } = sampleSpirits()[7]!;
  const addAttr = new Dictionary<number, number>().add(1, 640);
  return { code, attrs, addAttr, bestAge: age, posInfo: { x: 200, y: 420, width: 110, height: 110 } };
});
