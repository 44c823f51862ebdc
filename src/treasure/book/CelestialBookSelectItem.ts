import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { BtnColor } from '../../data/BtnColor';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { costOf } from '../../hero/growth/costOf';
import { HeroModule } from '../../hero/HeroModule';
import { HeroTable } from '../../hero/HeroTable';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { BookSkillItem } from './BookSkillItem';
import { ownSkills } from './bookRows';
import { CelestialBookTable } from './bookTables';
import { CelestialBookModule } from './CelestialBookModule';

export interface BookChoice {
  code: number;
  /** For whom the player chooses. */
  heroUuid: string;
  choose(code: number): void;
}

/** A book, who studies it, and what the player can do about that. */
@RegisterClass('CelestialBookSelectItem')
export class CelestialBookSelectItem extends BaseItem<BookChoice> {
  @field icon!: ItemIcon;
  @field horseName!: Label;
  @field heroName!: Label;
  @field skills!: LayoutListView<BookSkillItem>;
  @field btnUse!: ColorCostBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btnUse, TouchEventType.Click, () => this.data.choose(this.data.code));
  }

  override onRefresh(): void {
    const { code } = this.data;
    const book = CelestialBookModule.Ins.getBook(code);
    const { name = '', activateCost } = CelestialBookTable.get(code) ?? {};
    this.icon.data = { kind: EntityType.CelestialBook, code, uuid: book && `${code}` };
    this.horseName.string = name;
    this.showReader(book?.heroUuid);
    this.skills.items = ownSkills(code);
    const canActivate = CelestialBookModule.Ins.canActivate(code);
    for (const { node } of [this.icon, this.horseName]) NodeUtil.setGrey(node, !book);
    this.btnUse.cost = book ? undefined : costOf(listOf(activateCost));
    if (!book) this.btnUse.setData(canActivate ? offers.ready : offers.locked);
    else this.btnUse.setData(book.heroUuid === this.data.heroUuid ? offers.putDown : offers.study);
  }

  private showReader(heroUuid = ''): void {
    const code = HeroModule.Ins.getHero(heroUuid)?.code;
    this.heroName.string = code ? `(${HeroModule.Ins.heroName(code)}研习中)` : '';
    this.heroName.node.color = Color.fromHex(EntityConfigUtil.qualityColor(HeroTable.get(code ?? 0)?.quality ?? 0));
  }
}

const offers = {
  study: { label: '研习', color: BtnColor.GREEN },
  putDown: { label: '解除研习', color: BtnColor.YELLOW },
  ready: { label: '可激活', color: BtnColor.GREEN },
  locked: { label: '激活', color: BtnColor.GRAY },
} as const;
