import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { QualityColor } from '../../data/Quality';
import { EquipPartTable } from '../../data/tables/equipTables';
import { Color } from '../../engine/Color';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { type NoteArgs, NotePopup } from '../../ui/view/NotePopup';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { attrRows } from '../attrRows';
import type { EquipEntity } from '../EquipEntity';
import { EquipModule } from '../EquipModule';
import { EquipRule } from '../EquipRule';
import { sampleEquips } from '../sampleEquips';

interface EquipTipArgs extends NoteArgs {
  /** Empty for a piece that nobody has. */
  uuid: string;
  code: number;
  /** The grade and the level that are shown. */
  secLevel: number;
  showLevel: number;
  /** Pieces of that grade that the hero will have besides. */
  forceAddSuitNum?: number;
}

const PARTS = 4;
const REACHED = '#DB5E37';
const NOT_REACHED = '#888975';

/** What a piece of equipment gives, alone and with others of its grade, in a note beside its icon. */
@RegisterClass('EquipTipPopup')
export class EquipTipPopup extends NotePopup<EquipTipArgs> {
  private readonly icon = this.c('equipIcon', ItemIcon);
  private readonly equipName = this.c('equipName', GameLabel);
  private readonly partLabel = this.c('part', GameLabel);
  private readonly level = this.c('pieceLevel', GameLabel);
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly suit = this.g('suit');
  private readonly suitNum = this.c('suitNum', GameLabel);
  private readonly suitAttrs = this.c('suitAttrs', LayoutListView<HeroAttrItemComponent>);

  override refresh(): void {
    const { uuid, code, secLevel, showLevel } = this.args;
    const entity = EntityFactory.Ins.create({ kind: EntityType.Equip, code, uuid }) as EquipEntity;
    entity.gradeOverride = secLevel;
    this.icon.loader = entity;
    this.equipName.string = entity.name;
    this.equipName.node.color = Color.fromHex(QualityColor[entity.quality] ?? '');
    this.partLabel.string = `部位：${EquipPartTable.get(code)?.name ?? ''}`;
    this.level.string = `等级：${showLevel}`;
    this.attrs.items = attrRows(EquipRule.getLevelRow(code, showLevel)?.attrs);
    this.showSuit();
    this.place();
  }

  private showSuit(): void {
    const { uuid, secLevel, forceAddSuitNum = 0 } = this.args;
    const heroUuid = EquipModule.Ins.getEquip(uuid)?.heroUuid;
    const count = (heroUuid ? EquipRule.suitCount(heroUuid, secLevel) : 0) + forceAddSuitNum;
    const tiers = EquipRule.suitMap().get(secLevel) ?? [];
    this.suit.active = count > 0 && tiers.length > 0;
    this.suitNum.string = `${count}/${PARTS}`;
    this.suitAttrs.items = tiers.flatMap(({ needNum, attrs }) =>
      attrRows(attrs, needNum <= count ? REACHED : NOT_REACHED),
    );
  }
}

sampleArgs(EquipTipPopup, () => {
  const { uuid, code, sectionLevel, level } = sampleEquips()[0]!;
  const posInfo = { x: 200, y: 420, width: 110, height: 110 };
  return { uuid, code, secLevel: sectionLevel, showLevel: level, posInfo };
});
