import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { Color } from '../../engine/Color';
import { costOf } from '../../hero/growth/costOf';
import { striped } from '../../hero/growth/riseRows';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import type { UpArrowLabel } from '../../ui/common/attr/UpArrowLabel';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { BookSkillItem } from './BookSkillItem';
import { attrRows, newSkill, ownSkills, starRises } from './bookRows';
import { starRow } from './bookRules';
import { CelestialBookModule } from './CelestialBookModule';
import { CelestialBookModuleEventType } from './CelestialBookModuleEventType';
import { CelestialBookProxy } from './CelestialBookProxy';
import { sampleBooks } from './sampleBooks';

/** Where the attributes stand beside a skill; without one they have the middle. */
const BESIDE_SKILL = -130;

/** 升星: what the next star makes of a book; at the last one, all that the book gives. */
@RegisterClass('CelestialBookStarPanel')
export class CelestialBookStarPanel extends View<{ code: number }> {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly unMaxStarNode = this.g('unMaxStarNode');
  private readonly attrList = this.c('attrList', LayoutListView<UpArrowLabel>);
  private readonly skillPart = this.g('skillPart');
  private readonly actSkillLb = this.g('actSkillLb');
  private readonly skillArrow = this.g('skillArrow');
  private readonly preSkill = this.c('preSkill', BookSkillItem);
  private readonly nextSkill = this.c('nextSkill', BookSkillItem);
  private readonly costIcon = this.c('costIcon', ItemIcon);
  private readonly costItemName = this.c('costItemName', GameLabel);
  private readonly costItemBar = this.c('costItemBar', ProgressBarEx);
  private readonly upStarBtn = this.c('upStarBtn', ColorCostBtn);
  private readonly maxStarNode = this.g('maxStarNode');
  private readonly attrListMax = this.c('attrListMax', LayoutListView<HeroAttrItemComponent>);
  private readonly heroSkillMax = this.c('heroSkillMax', LayoutListView<BookSkillItem>);

  protected override onShow(): void {
    this.listen(this.upStarBtn, TouchEventType.Click, this.starUp);
    this.listen(CelestialBookModule.Ins, CelestialBookModuleEventType.BooksChanged, () => this.refresh());
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
  }

  /** A book that the player doesn't have shows its first star. */
  private get star(): number {
    return CelestialBookModule.Ins.getBook(this.args.code)?.starLv ?? 0;
  }

  private get cost() {
    return listOf(starRow(this.args.code, this.star)?.cost);
  }

  override refresh(): void {
    const hasNext = this.cost.length > 0;
    this.unMaxStarNode.active = hasNext;
    this.maxStarNode.active = !hasNext;
    if (hasNext) this.showNext();
    else this.showAll();
  }

  private showNext(): void {
    const { star, cost } = this;
    const { code } = this.args;
    this.attrList.items = striped(starRises(code, star));
    const { old, skill } = newSkill(code, star) ?? {};
    this.skillPart.active = skill !== undefined;
    this.attrList.node.x = skill ? BESIDE_SKILL : 0;
    this.nextSkill.data = { code: skill, showSkillType: false };
    this.preSkill.data = { code: old, showSkillType: false };
    for (const node of [this.preSkill.node, this.skillArrow]) node.active = old !== undefined;
    this.actSkillLb.active = !old;
    const [kind = 0, item = 0, need = 0] = cost[0]!;
    const entity = EntityFactory.Ins.createByType(kind, item);
    this.costIcon.loader = entity;
    this.costItemName.string = entity?.name ?? '';
    this.costItemName.node.color = Color.fromHex(EntityConfigUtil.qualityColor(entity?.quality ?? 0));
    this.costItemBar.init(entity?.hasNum ?? 0, need);
    this.upStarBtn.cost = costOf(cost);
  }

  private showAll(): void {
    const { code } = this.args;
    this.attrListMax.items = attrRows(starRow(code, this.star)?.attrs);
    this.heroSkillMax.items = ownSkills(code);
  }

  private starUp(): void {
    const { code } = this.args;
    const oldBook = CelestialBookModule.Ins.getBook(code);
    const celebrate = UIMgr.Ins.whileHere(() => {
      const newBook = CelestialBookModule.Ins.getBook(code);
      if (newBook) UIMgr.Ins.open('CelestialBookStarUpPopup', ViewLayerType.Window, { oldBook, newBook });
    });
    if (!oldBook) toast.show('未激活');
    else if (!EntityFactory.Ins.checkCost(this.cost)) toast.show('道具不足');
    else CelestialBookProxy.Ins.starUpBook({ code }, [celebrate]);
  }
}

sampleArgs(CelestialBookStarPanel, () => {
  sampleBooks();
  return { code: 105 };
});
