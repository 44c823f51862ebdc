/*
 * Shows how far a hero's potential is trained and lets its owner train it further. `refresh` draws
 * the attributes and bonuses from the table row of the present level, then `showActions` decides
 * which buttons fit the state. A click on a training button goes through `train` to the server,
 * and the answer comes back to `showGains`, which shows the gains for a few seconds. The hero and
 * the gains are kept in fields: the hero is replaced when the heroes change, and the gains are
 * dropped on opening, on hiding and when their time is up.
 */
import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { Dictionary } from '../../core/collections/Dictionary';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { TimerMgr } from '../../core/time/TimerMgr';
import { QualityFrame } from '../../data/Quality';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn, type Cost } from '../../ui/common/button/ColorCostBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { HeroProxy } from '../HeroProxy';
import { costOf } from './costOf';
import { HeroPotentialGradePopup } from './HeroPotentialGradePopup';
import type { HeroPotentialRow } from './HeroPotentialTable';
import { isTrained, potentialRow } from './heroRules';
import type { PotentialAttrItem } from './PotentialAttrItem';
import type { PotentialBonusItem } from './PotentialBonusItem';
import { sampleGrowth } from './sampleGrowth';
import { convertSpareItem, spareItem } from './spareItem';
import { UniversalMaterialPopup } from './UniversalMaterialPopup';

interface HeroPotentialArgs {
  hero: Hero;
  /** Somebody else's: only to look at. */
  noSelf?: boolean;
  /** The partner of the void hero whose window it is: only to look at, too. */
  fromVoid?: boolean;
}

/** In `HelpTable`. */
const HELP = 1709;
/** Trainings that the second button pays for at once. */
const MANY = 10;
/** Seconds that the gains of a training are shown. */
const GAINS_TIME = 3;

/** 潜能: a hero at its last star trains its attributes up to the caps of its level, and then reaches the next one. */
@RegisterClass('HeroPotentialPanel')
export class HeroPotentialPanel extends View<HeroPotentialArgs> {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly levelLabel = this.c('lab_lv', GameLabel);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly convertBtn = this.c('btnEx', ScaleButton);
  private readonly attrs = this.c('attrs', LayoutListView<PotentialAttrItem>);
  private readonly bonuses = this.c('bonuses', ScrollListView<PotentialBonusItem>);
  private readonly material = this.g('material');
  private readonly itemBg = this.c('itemBg', GameSprite);
  private readonly itemIcon = this.c('itemIcon', GameSprite);
  private readonly itemNum = this.c('itemNum', GameLabel);
  /**
   * In the order of the counts: the first button is for one training, the second for `MANY`.
   * `onShow` and `showActions` rely on that order.
   */
  private readonly trainBtns = [1, MANY].map(count => this.c(`train${count}Btn`, ColorCostBtn));
  private readonly levelBtn = this.c('btn_lv', ColorCostBtn);
  private readonly maxLabel = this.g('maxLabel');
  /**
   * Starts as the hero of the arguments and follows `HeroesChanged` from then on, so the methods
   * read this field and not `this.args.hero`.
   */
  private hero!: Hero;
  /** What the last training has brought, by attribute index. */
  private gains: ReadonlyMap<number, number> = new Map();
  /**
   * Timer that ends the display of the gains; 0 until the first training.
   */
  private gainsTimer = 0;

  override onOpen({ hero }: HeroPotentialArgs): void {
    this.hero = hero;
    // Gains are kept by attribute index without the hero, so those of the last hero would
    // otherwise show up on this one.
    this.forgetGains();
  }

  override refresh(): void {
    const { row, level } = this;
    this.levelLabel.string = `潜能Lv.${level}`;
    this.attrs.items = (row?.potentialAttrs ?? []).map(([kind, cap], i) => {
      // Progress is stored by place in `potentialAttrs`, counted from 1, not by attribute id: the
      // entry at index 2 has its value under key 3. One that was never trained counts as 0.
      const value = this.hero.potentialAttrs?.getByKey(i + 1) ?? 0;
      return { kind, cap, value, gain: this.gains.get(i + 1) };
    });
    this.bonuses.items = row?.bonusAttrs ?? [];
    this.showActions();
  }

  private get level(): number {
    // 0 or nothing stands for a hero that hasn't begun, which is at level 1.
    return this.hero.potentialLevel || 1;
  }

  private get row(): HeroPotentialRow | undefined {
    return potentialRow(this.hero.code, this.level);
  }

  protected override onShow(): void {
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: HELP });
    });
    this.listen(this.convertBtn, TouchEventType.Click, () => convertSpareItem(this.hero.code));
    // The cost is read at the click, not when the listener is added, because `showActions` sets it
    // anew on each refresh.
    for (const button of this.trainBtns) {
      this.listen(button, TouchEventType.Click, () =>
        this.train(button === this.trainBtns[0] ? 1 : MANY, button.cost!),
      );
    }
    this.listen(this.levelBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HeroPotentialGradePopup, ViewLayerType.Window, this.hero);
    });
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, () => {
      // The event may come with a new record for the same hero. If the player's heroes don't
      // include it, such as somebody else's, the one already shown stays.
      this.hero = HeroModule.Ins.getHero(this.hero.uuid) ?? this.hero;
      this.refresh();
    });
    // A change of the bag affects what is owned but not the attributes, so the lists needn't be
    // rebuilt.
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.showActions());
    // Also stops the timer, which would otherwise refresh a hidden panel.
    this.untilHidden(() => this.forgetGains());
  }

  /** Training, then the next level, or nothing more: whatever the player can do for the hero. */
  private showActions(): void {
    const { row } = this;
    const { noSelf, fromVoid } = this.args;
    const { code } = this.hero;
    // The last level is the one with no row after it.
    const hasNext = potentialRow(code, this.level + 1) !== undefined;
    // For the owner exactly one of three states holds: not full shows the training buttons, full
    // with a next level shows `levelBtn`, and full without one shows `maxLabel`. For anybody else,
    // or without a row, all of them are hidden.
    const isMine = row !== undefined && !noSelf && !fromVoid;
    const isFull = row !== undefined && isTrained(row, this.hero.potentialAttrs);
    const [once, many] = this.trainBtns;
    const cost = costOf(row?.trainCost);
    once!.cost = cost;
    // The price of the whole batch: if one training takes 3, this button asks for 30. `train` then
    // checks and passes on this total without multiplying again.
    many!.cost = cost && { ...cost, num: (cost.num ?? 0) * MANY };
    for (const { node } of this.trainBtns) node.active = isMine && !isFull;
    this.levelBtn.cost = costOf(row?.levelUpCost);
    this.levelBtn.node.active = isMine && isFull && hasNext;
    this.maxLabel.active = isMine && isFull && !hasNext;
    this.material.active = isMine;
    // Without a cost there is no item, and the lines below fall back to quality 0, no icon and a
    // count of 0.
    const item = cost && EntityFactory.Ins.createByType(cost.kind, cost.code);
    this.itemBg.source = QualityFrame[item?.quality ?? 0] ?? '';
    this.itemIcon.source = item?.icon ?? '';
    this.itemNum.string = `x${NumFormat.formatNum(item?.hasNum ?? 0)}`;
    this.convertBtn.node.active = !noSelf && spareItem(code) !== undefined;
  }

  // ---------------------------------------------------------------- training

  private train(count: number, { kind, code, num = 0 }: Cost): void {
    const { uuid, code: heroCode } = this.hero;
    // Kind, code and number in the order that `checkCost` expects; `num` already covers all
    // `count` trainings.
    const targetItem = [kind, code, num] as const;
    // A shortage comes first: it leads to the window for universal material, and only a player who
    // can pay gets as far as the activity hold.
    if (!EntityFactory.Ins.checkCost([targetItem])) {
      UIMgr.Ins.open(UniversalMaterialPopup, ViewLayerType.Window, { code: heroCode, targetItem, action: '培养' });
    } else if (!HeroModule.Ins.checkActivityHold(uuid)) {
      // The callback keeps the uuid of the hero that was trained, as `this.hero` may be another
      // one by then.
      HeroProxy.Ins.trainPotential({ uuid, count }, [() => this.showGains(uuid)]);
    }
  }

  /** By the time of the answer the player may look at another hero. */
  private showGains(uuid: string): void {
    if (!this.isShown || uuid !== this.hero.uuid) return;
    // The earlier timer has to go first. If a second answer came 2 seconds after the first, that
    // timer would wipe the new gains after 1 second instead of 3.
    this.forgetGains();
    // A copy, so that clearing or refilling the module's map doesn't change what is on show.
    this.gains = new Map(HeroModule.Ins.potentialGains);
    this.refresh();
    this.gainsTimer = TimerMgr.Ins.once(GAINS_TIME, () => {
      // The second refresh is needed because the rows got their gains as plain values; emptying
      // the map alone would leave them on screen.
      this.forgetGains();
      this.refresh();
    });
  }

  private forgetGains(): void {
    TimerMgr.Ins.remove(this.gainsTimer);
    this.gains = new Map();
  }
}

sampleArgs(HeroPotentialPanel, () => {
  // The keys are places in `potentialAttrs`, from 1, not attribute ids.
  const potentialAttrs = new Dictionary<number, number>().add(1, 12000).add(2, 96000).add(3, 1800);
  return { hero: sampleGrowth('401', { potentialAttrs }).newHero };
});
