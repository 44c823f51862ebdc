import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { costOf } from '../../hero/growth/costOf';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { FlyTipMgr } from '../../ui/common/item/FlyTipMgr';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { attrRows } from './bookRows';
import { CelestialBookRefineTable } from './bookTables';
import { CelestialBookModule } from './CelestialBookModule';
import { CelestialBookModuleEventType } from './CelestialBookModuleEventType';
import { CelestialBookProxy } from './CelestialBookProxy';
import { sampleBooks } from './sampleBooks';

/** 精炼: attributes that all books share, of which each level raises one. */
@RegisterClass('CelestialBookRefinePanel')
export class CelestialBookRefinePanel extends View<{ code: number }> {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly preview = this.g('preview');
  private readonly preDesc = this.c('preDesc', GameLabel);
  private readonly aftDesc = this.c('aftDesc', GameLabel);
  private readonly button = this.c('button', ColorCostBtn);
  private readonly maxLabel = this.g('maxLabel');

  protected override onShow(): void {
    this.listen(this.button, TouchEventType.Click, this.refine);
    this.listen(CelestialBookModule.Ins, CelestialBookModuleEventType.BooksChanged, () => this.refresh());
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
  }

  override refresh(): void {
    const { refineLevel } = CelestialBookModule.Ins;
    const { cost, attrs } = CelestialBookRefineTable.get(refineLevel) ?? {};
    const change = nextChange(refineLevel);
    this.attrs.items = attrRows(attrs);
    this.preview.active = change !== undefined;
    if (change) {
      this.preDesc.string = `${refineLevel}级　${change.before}`;
      this.aftDesc.string = `${refineLevel + 1}级　${change.after}`;
    }
    const [price] = listOf(cost);
    this.button.node.active = price !== undefined;
    this.maxLabel.active = !price;
    if (price) this.button.cost = costOf([price]);
  }

  private refine(): void {
    const { refineLevel } = CelestialBookModule.Ins;
    const { cost } = CelestialBookRefineTable.get(refineLevel) ?? {};
    if (!CelestialBookModule.Ins.getBook(this.args.code)) toast.show('未激活');
    else if (!EntityFactory.Ins.checkCost(listOf(cost))) toast.show('道具不足');
    else CelestialBookProxy.Ins.refineBook({ lv: 1 }, [() => this.showGain(nextChange(refineLevel))]);
  }

  /** It rises from its row. */
  private showGain(change: Change | undefined): void {
    const row = change && this.attrs.childAt(change.place);
    if (row?.activeInHierarchy) FlyTipMgr.Ins.flyGain(change!.id, change!.gain, row.toWorld(), 50, 0.7);
  }
}

interface Change {
  /** Among the attributes of the level. */
  place: number;
  id: number;
  gain: number;
  /** As the player reads it. */
  before: string;
  after: string;
}

/** What the next level makes better. */
function nextChange(level: number): Change | undefined {
  const [now, next] = [level, level + 1].map(each => listOf(CelestialBookRefineTable.get(each)?.attrs));
  const place = next!.findIndex(([, value], i) => value !== now![i]?.[1]);
  const [id, value] = next![place] ?? [];
  if (!id || !value) return undefined;
  const old = now![place]?.[1] ?? 0;
  const textOf = (each: number) => `${EntityConfigUtil.attrName(id)}+${EntityConfigUtil.attrText(id, each)}`;
  return { place, id, gain: value - old, before: textOf(old), after: textOf(value) };
}

sampleArgs(CelestialBookRefinePanel, () => {
  sampleBooks();
  return { code: 105 };
});
