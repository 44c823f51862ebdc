import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { Hero } from '../../../net/records/Hero';
import type { UpArrowLabel } from '../../../ui/common/attr/UpArrowLabel';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { NodePanel } from '../../../ui/view/NodePanel';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { type AttrRiseItem, attrRise } from '../../growth/AttrRiseItem';
import { costOf } from '../../growth/costOf';
import { riseOf, striped } from '../../growth/riseRows';
import { UniversalMaterialPopup } from '../../growth/UniversalMaterialPopup';
import { HeroTable } from '../../HeroTable';
import { castSums } from '../castSums';
import { SoulCastModule } from '../SoulCastModule';
import { SoulCastProxy } from '../SoulCastProxy';
import type { SoulCastRow } from '../SoulCastTable';

/** Beside the material; without it the button stands in the middle. */
const BUTTON_X = 206;

/** The step that a hero's casting has made ready: what it gives, and what it costs. */
export class CastStepPanel extends NodePanel {
  private readonly sums = this.c('sums', LayoutListView<UpArrowLabel>);
  private readonly factors = this.c('factors', LayoutListView<AttrRiseItem>);
  private readonly material = this.g('material');
  private readonly materialIcon = this.c('materialIcon', ItemIcon);
  private readonly materialName = this.c('materialName', GameLabel);
  private readonly barCost = this.c('barCost', ProgressBarEx);
  private readonly btnAdd = this.c('btnAdd', ColorBtn);
  private readonly btnFun = this.c('btnFun', ColorCostBtn);
  private hero!: Hero;
  private step!: SoulCastRow;

  protected override onShow(): void {
    this.listen(this.btnFun, TouchEventType.Click, this.cast);
    this.listen(this.btnAdd, TouchEventType.Click, () => {
      const { code } = this.hero;
      const [targetItem] = this.step.costs ?? [];
      UIMgr.Ins.open(UniversalMaterialPopup, ViewLayerType.Window, { code, targetItem, action: '铸魂' });
    });
  }

  override refresh(hero: Hero, step: SoulCastRow): void {
    this.hero = hero;
    this.step = step;
    this.showAttrs();
    this.showCost();
  }

  /** Breakthroughs multiply what the hero has; other steps add to what they have added before. */
  private showAttrs(): void {
    const { code } = this.hero;
    const { kind, attrs = [], transformLevel } = this.step;
    const before = castSums(code, transformLevel - 1);
    const value = EntityConfigUtil.attrValue;
    this.sums.node.active = !kind;
    this.factors.node.active = kind > 0;
    if (kind)
      this.factors.items = attrs.map(attr => ({ ...attrRise(this.hero, attr), showUpGroup: true, stripe: true }));
    else {
      const rows = attrs.map(([id, more]) => {
        const old = before.get(id) ?? 0;
        return riseOf(id, value(id, old, 0), value(id, old + more, 0));
      });
      this.sums.items = striped(rows);
    }
  }

  /** Also when the player has more or less of it. */
  showCost(): void {
    const { costs = [], kind } = this.step;
    const [cost] = costs;
    const [shard] = HeroTable.get(this.hero.code)?.fragment ?? [];
    const isShard = cost !== undefined && cost[1] === shard?.[1];
    this.material.active = isShard;
    this.btnFun.node.x = isShard ? BUTTON_X : 0;
    this.btnFun.cost = costOf(costs);
    this.btnFun.color = EntityFactory.Ins.checkCost(costs) ? BtnColor.YELLOW : BtnColor.GRAY;
    this.btnFun.string = kind ? '突 破' : '改 造';
    if (!isShard) return;
    const item = EntityFactory.Ins.createByType(cost[0], cost[1]);
    this.materialIcon.loader = item;
    this.materialName.string = item?.name ?? '';
    this.barCost.maxValue = cost[2];
    this.barCost.curValue = item?.hasNum ?? 0;
  }

  private cast(): void {
    const { uuid } = this.hero;
    const { costs = [], kind } = this.step;
    const stage = SoulCastModule.Ins.stageOf(uuid);
    if (EntityFactory.Ins.checkCost(costs)) SoulCastProxy.Ins.sendCast({ uuid }, [kind === 1, stage]);
    else toast.show('道具不足');
  }
}
