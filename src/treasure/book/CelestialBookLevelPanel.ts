import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import type { Thing } from '../../bag/item/ItemTable';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { costOf } from '../../hero/growth/costOf';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { activateBook } from './activateBook';
import type { BookSkillItem } from './BookSkillItem';
import { attrRows, ownSkills } from './bookRows';
import { progressOf, stepsCost } from './bookRules';
import { CelestialBookLevelTable, CelestialBookTable } from './bookTables';
import { CelestialBookModule } from './CelestialBookModule';
import { CelestialBookModuleEventType } from './CelestialBookModuleEventType';
import { CelestialBookProxy } from './CelestialBookProxy';
import { sampleBooks } from './sampleBooks';

/** 升级: what all books have in common, and what this one can do. One that the player doesn't have is activated here. */
@RegisterClass('CelestialBookLevelPanel')
export class CelestialBookLevelPanel extends View<{ code: number }> {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly bar = this.c('bar', ProgressBarEx);
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly skills = this.c('skills', LayoutListView<BookSkillItem>);
  private readonly button = this.c('button', ColorCostBtn);
  private readonly maxLabel = this.g('maxLabel');

  protected override onShow(): void {
    this.listen(this.button, TouchEventType.Click, this.buy);
    this.listen(CelestialBookModule.Ins, CelestialBookModuleEventType.BooksChanged, () => this.refresh());
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
  }

  override refresh(): void {
    const { code } = this.args;
    const { bookExp } = CelestialBookModule.Ins;
    const book = CelestialBookModule.Ins.getBook(code);
    const { done, times, stepExp } = progressOf(bookExp);
    this.bar.node.active = book !== undefined;
    this.bar.init(done * stepExp, times * stepExp);
    this.attrs.items = attrRows(CelestialBookLevelTable.get(bookExp)?.attrs);
    this.skills.items = ownSkills(code);
    const next = nextSteps();
    const cost = book ? next?.cost : listOf(CelestialBookTable.get(code)?.activateCost);
    this.button.node.active = Boolean(cost?.length);
    this.maxLabel.active = book !== undefined && !next;
    this.button.string = book ? `升级${next?.count}次` : '激活';
    this.button.cost = costOf(cost);
  }

  private buy(): void {
    const { code } = this.args;
    const next = nextSteps();
    if (!CelestialBookModule.Ins.getBook(code)) activateBook(code);
    else if (!next) return;
    else if (EntityFactory.Ins.checkCost(next.cost)) CelestialBookProxy.Ins.levelUpBook({ lv: next.count });
    else toast.show('道具不足');
  }
}

/** As many as the player can pay, but one at least, and none beyond the next level. Behind the last there is nothing. */
function nextSteps(): { count: number; cost: readonly Thing[] } | undefined {
  const { bookExp } = CelestialBookModule.Ins;
  const { done, times } = progressOf(bookExp);
  let step: ReturnType<typeof nextSteps>;
  for (let count = 1; count <= Math.max(1, times - done); count++) {
    const cost = EntityConfigUtil.mergeTriples([], stepsCost(bookExp, count)) as unknown as Thing[];
    if (!cost.length || (step && !EntityFactory.Ins.checkCost(cost))) break;
    step = { count, cost };
  }
  return step;
}

sampleArgs(CelestialBookLevelPanel, () => {
  sampleBooks();
  return { code: 105 };
});
