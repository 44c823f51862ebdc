import type { Thing } from '../../bag/item/ItemTable';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import type { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { showDot } from '../../ui/common/reddot/showDot';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { type AttrRiseItem, attrRise } from './AttrRiseItem';
import { costOf } from './costOf';
import { HeroGrowthRule as rule } from './HeroGrowthRule';
import { HeroStarSuccessPopup } from './HeroStarSuccessPopup';
import { HeroStarTable } from './HeroStarTable';
import { convertSpareItem, spareItem } from './spareItem';
import { UniversalMaterialPopup } from './UniversalMaterialPopup';
import { universalItem } from './universalItem';

/** Beside the material; at the last star the only card stands in the middle. */
const CARDS_X = -180;
const NONE = Color.fromHex('#ff666c');

/** What another star makes of a hero, and the material for it; at the last star, what the player can still do with that. */
export class StarPart extends NodePanel {
  private readonly cards = this.g('cards');
  private readonly curCard = this.c('curCard', ItemIcon);
  private readonly nextCard = this.c('nextCard', ItemIcon);
  private readonly cardArrow = this.g('cardArrow');
  private readonly attrs = this.c('attrs', LayoutListView<AttrRiseItem>);
  private readonly fullLabel = this.g('fullLabel');
  private readonly starBtn = this.c('starBtn', ColorCostBtn);

  private readonly material = this.g('material');
  private readonly materialIcon = this.c('materialIcon', ItemIcon);
  private readonly materialName = this.c('materialName', GameLabel);
  private readonly materialBar = this.c('materialBar', ProgressBarEx);
  private readonly addBtn = this.c('addBtn', ColorBtn);

  private readonly spare = this.g('spare');
  private readonly spareIcon = this.c('spareIcon', ItemIcon);
  private readonly spareName = this.c('spareName', GameLabel);
  private readonly spareNum = this.c('spareNum', GameLabel);
  private readonly convertBtn = this.c('convertBtn', ColorBtn);
  private hero!: Hero;

  override refresh(hero: Hero): void {
    this.hero = hero;
    const { code } = hero;
    const nextCode = rule.nextCode(code);
    const spare = spareItem(code);
    this.curCard.data = { kind: EntityType.Hero, code };
    this.nextCard.data = nextCode ? { kind: EntityType.Hero, code: nextCode } : undefined;
    for (const part of [this.nextCard.node, this.cardArrow, this.starBtn.node, this.material])
      part.active = nextCode > 0;
    this.spare.active = spare !== undefined;
    this.fullLabel.active = !nextCode && !spare;
    this.cards.x = nextCode ? CARDS_X : 0;
    this.showAttrs(nextCode);
    if (nextCode) this.showCost();
    else if (spare) this.showSpare(spare);
  }

  protected override onShow(): void {
    this.listen(this.starBtn, TouchEventType.Click, this.starUp);
    this.listen(this.addBtn, TouchEventType.Click, this.fillUp);
    this.listen(this.convertBtn, TouchEventType.Click, () => convertSpareItem(this.hero.code));
  }

  private showAttrs(nextCode: number): void {
    const bonuses = HeroStarTable.get(nextCode || this.hero.code)?.upAttrs ?? [];
    const rises = bonuses.map(([id, value]) => attrRise(this.hero, [id, value]));
    this.attrs.items = rises.map((rise, i) => ({ ...rise, showUpGroup: nextCode > 0, stripe: i % 2 === 0 }));
  }

  // ---------------------------------------------------------------- before the last star

  private get cost(): readonly Thing[] {
    return rule.starCost(this.hero.code);
  }

  private showCost(): void {
    const { cost, starBtn, addBtn } = this;
    const [kind = 0, code = 0, need = 0] = cost[0] ?? [];
    const item = EntityFactory.Ins.createByType(kind, code);
    const owned = item?.hasNum ?? 0;
    this.materialIcon.loader = item;
    showName(this.materialName, item);
    this.materialBar.maxValue = need;
    this.materialBar.curValue = owned;
    starBtn.cost = costOf(cost);
    starBtn.color = EntityFactory.Ins.checkCost(cost) ? BtnColor.GREEN : BtnColor.GRAY;
    showDot(starBtn, HeroModule.Ins.canGrow(this.hero));
    const universal = universalItem(this.hero.code)?.hasNum ?? 0;
    showDot(addBtn, owned < need && owned + universal >= need, 0.8);
  }

  private starUp(): void {
    const { hero: oldHero, cost } = this;
    const { uuid } = oldHero;
    if (HeroModule.Ins.checkActivityHold(uuid) || !EntityFactory.Ins.checkCost(cost, true)) return;
    const celebrate = () => {
      const newHero = HeroModule.Ins.getHero(uuid);
      if (newHero) UIMgr.Ins.open(HeroStarSuccessPopup, ViewLayerType.Window, { oldHero, newHero });
    };
    HeroProxy.Ins.starUp({ uuid }, [celebrate]);
  }

  private fillUp(): void {
    const { code } = this.hero;
    const item = universalItem(code);
    if (item?.hasNum) UIMgr.Ins.open(UniversalMaterialPopup, ViewLayerType.Window, { code });
    else toast.show(`${item?.name ?? '万能材料'}不足`);
  }

  // ---------------------------------------------------------------- at the last star

  private showSpare(item: ItemEntity): void {
    const { hasNum } = item;
    this.spareIcon.loader = item;
    showName(this.spareName, item);
    this.spareNum.string = String(hasNum);
    this.spareNum.node.color = hasNum ? Color.WHITE : NONE;
    this.convertBtn.color = hasNum ? BtnColor.GREEN : BtnColor.GRAY;
  }
}

function showName(label: GameLabel, item: ItemEntity | undefined): void {
  label.string = item?.name ?? '';
  label.node.color = Color.fromHex(EntityConfigUtil.qualityColor(item?.quality ?? 0));
}
