import { RegisterClass } from '../../core/base/RegisterClass';
import { Dictionary } from '../../core/collections/Dictionary';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { LackTipType } from '../../data/LackTipType';
import { costOf } from '../../hero/growth/costOf';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { AttrDictPopup } from '../../ui/common/attr/AttrDictPopup';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { DestinyPathList } from './DestinyPathList';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { type AskedBy, SummonerProxy } from './SummonerProxy';
import { SummonerRankRules as rule } from './SummonerRankRules';
import { SummonerSkillKey } from './SummonerSkillKey';
import { sampleSummoner } from './sampleSummoner';
import { SummonerSkillTable } from './summonerTables';

/** 天命: the path of all that the player's own figure can learn, step by step. */
@RegisterClass('SummonerAttrPopup')
export class SummonerAttrPopup extends View {
  override isFullScreen = true;
  private readonly path = this.c('path', DestinyPathList);
  /** Over a step that has just been learnt. */
  private readonly effect = this.c('effect', SpinePlayer);
  private readonly costs = this.c('costs', CostList);
  private readonly activeBtn = this.c('activeBtn', ColorCostBtn);
  private readonly allAttrBtn = this.c('allAttrBtn', ColorBtn);
  private readonly setSkillBtn = this.c('setSkillBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** While the effect plays. */
  private busy = false;

  override refresh(): void {
    this.endEffect();
    const things = SummonerSkillTable.get(1)?.consume ?? [];
    this.costs.setData({ data: things.map(([kind, code]) => [kind, code]) });
    this.showSteps();
    this.path.scrollToIndex(this.currentIndex, 0);
  }

  protected override onShow(): void {
    this.listen(this.activeBtn, TouchEventType.Click, this.learn);
    this.listen(this.allAttrBtn, TouchEventType.Click, this.showAttrs);
    this.listen(this.setSkillBtn, TouchEventType.Click, () => UIMgr.Ins.open('SkillEquipPopup', ViewLayerType.Window));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SkillStepUnlocked, this.onLearnt);
    this.untilHidden(() => this.endEffect());
  }

  private get skillStep(): number {
    return SummonerModule.Ins.info?.skillStep ?? 0;
  }

  /** Of the step that comes next; at the end that is the last one. */
  private get currentIndex(): number {
    return rule.isSkillMax() ? this.skillStep - 1 : this.skillStep;
  }

  private get cost() {
    return SummonerSkillTable.get(rule.nextStep())?.consume ?? [];
  }

  private showSteps(): void {
    const steps = SummonerSkillTable.store.getValues().toArray();
    const next = rule.nextStep();
    this.path.data = steps.map(cfg => ({ cfg, actived: cfg.code < next, selected: cfg.code === next }));
    this.activeBtn.node.active = !rule.isSkillMax();
    this.activeBtn.cost = costOf(this.cost);
    this.setSkillBtn.node.active = rule.hasUnlockedSkill();
  }

  /** Of all steps that are learnt. */
  private showAttrs(): void {
    const steps = SummonerSkillTable.store.getValues().toArray();
    const learnt = steps.filter(({ code }) => code <= this.skillStep).map(({ attrAdd }) => attrAdd ?? []);
    const attrDic = new Dictionary<number, number>();
    for (const [id, value] of EntityConfigUtil.mergeAttrs(...learnt)) attrDic.add(id, value);
    if (attrDic.length) UIMgr.Ins.open(AttrDictPopup, ViewLayerType.Window, { attrDic });
    else toast.show('暂无已激活属性');
  }

  // ---------------------------------------------------------------- learning

  private learn(): void {
    if (this.busy || !EntityFactory.Ins.checkCost(this.cost, true, LackTipType.Panel)) return;
    SummonerProxy.Ins.unlockSkillStep([{ source: SummonerSkillKey.Unlock }, rule.nextStep()]);
  }

  private onLearnt(_: SummonerModule, [, by, step]: [answer: object, by: AskedBy, step: number]): void {
    if (by.source !== SummonerSkillKey.Unlock) return;
    const index = step - 1;
    const { path, effect } = this;
    if (!path.isIndexShown(index)) path.scrollToIndex(index, 0);
    const { x, y } = path.positionOf(index);
    effect.node.setPosition(x, y);
    effect.node.setScale(rule.skillCodeOf(step) ? 1 : 0.5);
    effect.node.active = true;
    this.busy = true;
    effect.playOnce('idle', () => {
      this.endEffect();
      this.showSteps();
      this.followPath();
    });
  }

  /** The path only leads down, though it winds. */
  private followPath(): void {
    const { path, currentIndex: index } = this;
    const isBelow = index === 0 || path.positionOf(index).y < path.positionOf(index - 1).y;
    if (isBelow) path.scrollToIndex(index);
  }

  private endEffect(): void {
    this.busy = false;
    this.effect.setCompletionListener(undefined);
    this.effect.node.active = false;
  }
}

sampleArgs(SummonerAttrPopup, () => sampleSummoner());
