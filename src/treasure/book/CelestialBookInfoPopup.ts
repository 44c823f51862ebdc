import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { QualityName } from '../../data/Quality';
import { SkillTable } from '../../data/tables/SkillTable';
import { Color } from '../../engine/Color';
import { WearerHead } from '../../hero/gear/WearerHead';
import { HeroModule } from '../../hero/HeroModule';
import type { SkillRowCell } from '../../hero/skill/SkillRowCell';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { showDot } from '../../ui/common/reddot/showDot';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { attrRows, bookSkills } from './bookRows';
import { levelOfExp, starRow } from './bookRules';
import { type Attrs, CelestialBookLevelTable, CelestialBookTable } from './bookTables';
import { type OwnedBook, ownBook } from './CelestialBookEntity';
import { CelestialBookModule } from './CelestialBookModule';
import { CelestialBookModuleEventType } from './CelestialBookModuleEventType';
import { CelestialBookProxy } from './CelestialBookProxy';
import { sampleBooks } from './sampleBooks';

interface Args extends OwnedBook {
  /** For what a hero of the player's studies: it can be taken off, or made better. */
  canChange?: boolean;
}

/** Everything about a celestial book that somebody has. */
@RegisterClass('CelestialBookInfoPopup')
export class CelestialBookInfoPopup extends PopupView<Args> {
  private readonly icon = this.c('icon', ItemIcon);
  private readonly bookName = this.c('bookName', GameLabel);
  private readonly quality = this.c('quality', GameLabel);
  private readonly desc = this.c('desc', GameLabel);
  private readonly reader = this.c('reader', WearerHead);
  private readonly shared = this.c('shared', LayoutListView<HeroAttrItemComponent>);
  private readonly stars = this.c('stars', LayoutListView<HeroAttrItemComponent>);
  private readonly skills = this.c('skills', LayoutListView<SkillRowCell>);
  private readonly buttons = this.g('buttons');
  private readonly growBtn = this.c('growBtn', ColorBtn);
  private readonly takeOffBtn = this.c('takeOffBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(CelestialBookModule.Ins, CelestialBookModuleEventType.BooksChanged, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.growBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('CelestialBookView', ViewLayerType.Window, { selectCode: this.args.book.code });
      this.close();
    });
    this.listen(this.takeOffBtn, TouchEventType.Click, () => {
      CelestialBookProxy.Ins.wearBook({ code: 0, heroUuid: this.owned.book.heroUuid });
      this.close();
    });
  }

  /** The player's own as it is by now. */
  private get owned(): OwnedBook {
    const { args } = this;
    const book = args.canChange && CelestialBookModule.Ins.getBook(args.book.code);
    return book ? ownBook(book) : args;
  }

  override refresh(): void {
    const { canChange = false } = this.args;
    const { book, bookExp, hero } = this.owned;
    const { code, starLv, heroUuid } = book;
    const { name = '', desc = '', quality = 0 } = CelestialBookTable.get(code) ?? {};
    this.icon.data = { kind: EntityType.CelestialBook, code };
    this.bookName.string = name;
    this.bookName.node.color = Color.fromHex(EntityConfigUtil.qualityColor(quality));
    this.quality.string = `品质：${QualityName[quality]?.gradeName ?? ''}`;
    this.desc.string = desc;
    this.reader.hero = hero ?? HeroModule.Ins.getHero(heroUuid);
    const given = (attrs: Attrs | undefined) => attrRows(attrs).filter(({ value }) => value);
    this.shared.items = given(CelestialBookLevelTable.get(bookExp)?.attrs);
    this.stars.items = given(starRow(code, starLv)?.attrs);
    this.skills.items = bookSkills(code, starLv, levelOfExp(bookExp)).map(skill => ({
      ...skill,
      extraText: skill.unlock ? `Lv.${SkillTable.get(skill.code)?.level}` : skill.unlockTips,
    }));
    for (const { node, items } of [this.shared, this.stars, this.skills]) node.parent!.active = items.length > 0;
    this.buttons.active = canChange;
    this.takeOffBtn.node.active = heroUuid !== '';
    showDot(this.growBtn, canChange && CelestialBookModule.Ins.bookDot(book));
  }
}

sampleArgs(CelestialBookInfoPopup, () => {
  sampleBooks();
  return { ...ownBook(CelestialBookModule.Ins.getBook(105)!), canChange: true };
});
